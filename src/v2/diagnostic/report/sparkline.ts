import type { Point } from '@/v2/growth/pointsText';

/** The places of scores on a box of 340 × 92, none of them on its edge. */
export function sparklinePoints(series: readonly number[]): Point[] {
  const lowest = Math.min(...series) - 3;
  const span = Math.max(1, Math.max(...series) + 3 - lowest);
  return series.map((value, index) => ({
    x: 12 + (index * 316) / Math.max(1, series.length - 1),
    y: 82 - ((value - lowest) / span) * 66,
  }));
}
