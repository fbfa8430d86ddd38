/**
 * Shortens counts by the first unit they reach, so the units must stay ordered from largest to
 * smallest.
 */
const units = [
  { from: 1e9, letter: 'b' },
  { from: 1e6, letter: 'm' },
  { from: 1e3, letter: 'k' },
];

/** A count, shortened: 999, 1.3k, 2m. */
export function formatNumber(count?: number | null) {
  // Null, zero, NaN and infinity all read as 0.
  if (!count || !Number.isFinite(count)) return '0';
  // 1340 becomes 1.34, then 1.3k; `Number` drops the zero of "2.0".
  const unit = units.find(({ from }) => count >= from);
  return unit ? `${Number((count / unit.from).toFixed(1))}${unit.letter}` : String(count);
}
