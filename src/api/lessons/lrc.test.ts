/*
 * Pins down which transcript lines are read, and which line counts as spoken at a position.
 */
import { getActiveLrcIndex, parseLrc } from './lrc';

test('only lines that begin with a time are read, in the order of their times', () => {
  // `[00:12.12]` is padded to 120 ms and so equals `[00:12.120]`; the two keep their order in the
  // text.
  const transcript = [
    '[ar: Somebody]',
    '[00:12.5] One digit is no fraction',
    '[01:02.250]Later\r',
    '',
    '[00:12.12]  Early [00:13.00] inside ',
    '[00:12.120] At the same time',
    '[00:20.00]   ',
    'Said before [00:01.00] the time',
    '[0:75.00] Seconds may run on',
  ].join('\n');
  expect(parseLrc(transcript)).toEqual([
    { timeMs: 12_120, text: 'Early [00:13.00] inside' },
    { timeMs: 12_120, text: 'At the same time' },
    { timeMs: 62_250, text: 'Later' },
    { timeMs: 75_000, text: 'Seconds may run on' },
  ]);
});

// At 2500 the second of the two lines at 2000 wins, hence 2. NaN reaches no line's time, hence -1.
test.each([
  [999, -1],
  [1000, 0],
  [2500, 2],
  [1e9, 3],
  [NaN, -1],
])('at %d ms line %d is spoken', (position, index) => {
  const lines = [1000, 2000, 2000, 3000].map((timeMs) => ({ timeMs, text: 'x' }));
  expect(getActiveLrcIndex(lines, position)).toBe(index);
});
