/** A short count: 1500 gives "1.5k". There is no larger unit. */
export function fmtK(value: number) {
  if (!Number.isFinite(value) || value < 1000) return String(value);
  return `${value >= 10_000 ? Math.round(value / 1000) : Math.round(value / 100) / 10}k`;
}
