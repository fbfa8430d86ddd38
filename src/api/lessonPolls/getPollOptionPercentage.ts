/** The share of one answer. Each is rounded by itself: together they need not make a hundred. */
export const getPollOptionPercentage = (counts: readonly number[], index: number, total: number) =>
  total > 0 ? Math.round(((counts[index] ?? 0) / total) * 100) : 0;
