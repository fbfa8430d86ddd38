/*
 * Checks how a finger's place becomes a fraction of the bar, and which whole seconds stand under
 * it.
 */
import { fractionAt, shownTimes } from './seeking';

test.each([
  [50, 200, 0.25],
  [-20, 200, 0],
  [900, 200, 1],
  [50, 0, 0],
])('a finger at %d on a bar of %d is at %d', (x, width, fraction) =>
  expect(fractionAt(x, width)).toBe(fraction),
);

test('while somebody drags, the times tell of the finger', () => {
  expect(shownTimes(12.8, 75.4)).toEqual({ elapsed: 12, total: 75, remaining: 63 });
  // Half of 75.4 is 37.7, cut to 37; the 38 remaining come from the whole seconds, 75 - 37.
  expect(shownTimes(12.8, 75.4, 0.5)).toEqual({ elapsed: 37, total: 75, remaining: 38 });
  expect(shownTimes(76, 75.4)).toEqual({ elapsed: 76, total: 75, remaining: 0 });
  expect(shownTimes(0, 0, 0.5)).toEqual({ elapsed: 0, total: 0, remaining: 0 });
});
