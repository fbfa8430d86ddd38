/*
 * Checks sparklinePoints on a varied and a flat series; 40 gives 82 - 3 / 36 × 66 = 76.5.
 */
import { sparklinePoints } from './sparkline';

it.each([
  [
    [40, 70, 55],
    [12, 170, 328],
    [76.5, 21.5, 49],
  ],
  [
    [50, 50],
    [12, 328],
    [49, 49],
  ],
])('places %j', (series, x, y) => {
  const points = sparklinePoints(series);
  expect(points.map((point) => point.x)).toEqual(x);
  expect(points.map((point) => point.y)).toEqual(y);
});
