import { keptLines } from './keptLines';

it.each([
  ['all of it', 'One\nTwo', [1, 2], undefined],
  ['the beginning of a paragraph', 'One\nTwo', [2, 2], 3],
  ['a whole paragraph, before another', 'One\nTwo\nThree', [1, 2, 1], 3],
  ['no empty line at the end', 'One\n\nTwo', [2, 1, 1], 2],
  ['none of several', 'One\n\n \nTwo', [1, 1, 1, 1], 1],
])('cut to three lines, a text keeps %s', (_, text, counts, expected) => {
  expect(keptLines(text.split('\n'), counts, 3)).toBe(expected);
});
