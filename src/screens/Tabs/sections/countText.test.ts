/*
 * Pins the rounding around the steps to thousands and to millions.
 */
import { countText } from './countText';

test.each([
  [999, '999'],
  [1000, '1k'],
  [1500, '2k'],
  [999_999, '1000k'],
  [1_000_000, '1.0M'],
  [1_250_000, '1.3M'],
])('%i is shown as %s', (count, text) => {
  expect(countText(count)).toBe(text);
});
