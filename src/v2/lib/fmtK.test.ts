/*
 * Pins the rounding edges of fmtK: 1049 is still "1k", 1050 already "1.1k".
 */
import { fmtK } from './fmtK';

test.each([
  [0, '0'],
  [12.5, '12.5'],
  [999, '999'],
  [1000, '1k'],
  [1049, '1k'],
  [1050, '1.1k'],
  [9949, '9.9k'],
  [9950, '10k'],
  [10_499, '10k'],
  [10_500, '11k'],
  [1_500_000, '1500k'],
])('%d is shown as %s', (value, shown) => {
  expect(fmtK(value)).toBe(shown);
});
