/** Halves round up, which the number's own formatting doesn't do: 1,150 is "1.2K". */
const tenths = (value: number) => (Math.round(value * 10) / 10).toFixed(1);

/** "999", "1.5K", "2.0M". */
export function formatCount(count: number) {
  if (count >= 1_000_000) return `${tenths(count / 1_000_000)}M`;
  return count >= 1000 ? `${tenths(count / 1000)}K` : String(count);
}

/** A dash while nothing is counted. */
export const formatPlays = (plays?: number) => (typeof plays === 'number' ? formatCount(plays) : '—');
