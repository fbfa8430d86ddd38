/** Lists of counts: how many members scored in each of equally wide parts of 0 to 100. */
type Buckets = readonly number[];

const clamp = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** Heights from 0 to 1, each the mean of itself and its neighbours. */
export function smoothBuckets(counts: Buckets): number[] {
  const most = Math.max(0, ...counts);
  if (!most) return counts.map(() => 0);
  const heights = counts.map((count) => count / most);
  return heights.map(
    (height, index) => ((heights[index - 1] ?? height) + height + (heights[index + 1] ?? height)) / 3,
  );
}

/** How many of a hundred takers lie below the score, never 0 or 100. Null when nobody was counted. */
export function aheadOfPercent(counts: Buckets, score: number): number | null {
  const total = counts.reduce((sum, count) => sum + count, 0);
  if (total <= 0) return null;
  const place = (clamp(score, 0, 100) * counts.length) / 100;
  const own = Math.min(Math.floor(place), counts.length - 1);
  const below = counts.slice(0, own).reduce((sum, count) => sum + count, 0);
  return clamp(Math.round(((below + counts[own] * (place - own)) / total) * 100), 1, 99);
}

/** The distribution as a curve through the middle of each part: its height at every whole score, 0 to 100. */
export function densitySamples(counts: Buckets): number[] {
  const width = 100 / counts.length;
  const x = [0, ...counts.map((_, index) => (index + 0.5) * width), 100];
  const y = [0, ...smoothBuckets(counts), 0];
  const top = Math.max(...y) || 1;
  const slope = (knot: number) => {
    const [before, after] = [Math.max(knot - 1, 0), Math.min(knot + 1, x.length - 1)];
    return (y[after] - y[before]) / (x[after] - x[before]);
  };
  let k = 0;
  return Array.from({ length: 101 }, (_, score) => {
    while (k < x.length - 2 && score > x[k + 1]) k += 1;
    const span = x[k + 1] - x[k];
    const t = span ? (score - x[k]) / span : 0;
    const height =
      (2 * t ** 3 - 3 * t ** 2 + 1) * y[k] +
      (t ** 3 - 2 * t ** 2 + t) * slope(k) * span +
      (-2 * t ** 3 + 3 * t ** 2) * y[k + 1] +
      (t ** 3 - t ** 2) * slope(k + 1) * span;
    return clamp(height, 0, top);
  });
}
