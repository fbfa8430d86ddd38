/*
 * Checks the cutting of marked texts, with bold runs written between asterisks.
 */
import { getTextPartsAndBoldStatus } from './boldRuns';

const runs = (text: string) =>
  getTextPartsAndBoldStatus(text).map((part) => (part.bold ? `*${part.text}*` : part.text));

// Empty strings stand where a marker touches an end or another marker, which keeps bold parts at
// odd places.
it.each([
  ['Welcome <bold>back</bold>', ['Welcome ', '*back*', '']],
  ['<bold>Who inspires</bold> you the most?', ['', '*Who inspires*', ' you the most?']],
  ['<bold>a</bold><bold>b</bold>', ['', '*a*', '', '*b*', '']],
  ['An <bold>open end', ['An <bold>open end']],
  ['<bold>two\nlines</bold>', ['<bold>two\nlines</bold>']],
])('cuts %p', (text, expected) => {
  expect(runs(text)).toEqual(expected);
});
