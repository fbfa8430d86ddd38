/*
 * Checks the limits of a stroke's duration and how the delays add up.
 */
import { startDelays, strokeDuration } from './strokeTiming';

// 10 × 0.006 is 0.06, raised to 0.1; 50 gives 0.3; 1000 gives 6, cut to 0.42.
test.each([
  [10, 0.1],
  [50, 0.3],
  [1000, 0.42],
])('a line %d long draws in %d s', (length, seconds) => {
  expect(strokeDuration(length)).toBeCloseTo(seconds);
});

test('the shapes of an icon draw one after another', () => {
  const delays = startDelays([10, 50, 1000].map((length) => ({ d: '', length })));
  expect(delays).toEqual([0, expect.closeTo(0.1), expect.closeTo(0.4)]);
});
