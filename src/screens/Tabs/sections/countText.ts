/** "999", "2k", "1.3M". */
export function countText(count = 0) {
  // `toFixed` alone doesn't round every half up.
  if (count >= 1_000_000) return `${(Math.round(count / 100_000) / 10).toFixed(1)}M`;
  return count >= 1000 ? `${Math.round(count / 1000)}k` : String(count);
}
