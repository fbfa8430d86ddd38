/** Everybody's diagnostic results: the base figures with those of the members added. */
import type { DiagnosticBase, DiagnosticRecord } from '../records';
import type { Store } from '../store';

/**
 * A new pillar added here flows into the mean, the empty base and the per-pillar figures, and
 * every stored base must then hold buckets for it.
 */
export const pillars = ['financial', 'emotional', 'intellectual', 'physical', 'relationship'] as const;

export type Scores = DiagnosticRecord['scores'];

/** 0 to 100. */
export const overall = (scores: Scores) =>
  Math.round((pillars.reduce((sum, pillar) => sum + scores[pillar], 0) / pillars.length) * 100);

/**
 * Newest first is relied on elsewhere: the level ladder takes the first entry as the latest
 * result.
 */
export const submissionsOf = (store: Store, uid: string) =>
  store
    .list<DiagnosticRecord>('diagnostics')
    .filter(({ data }) => data.userId === uid)
    .map(({ data }) => data)
    .sort((a, b) => b.submittedAt - a.submittedAt);

/**
 * Estimates the median from a histogram: it finds the bucket where the running count reaches half
 * of all takers and interpolates inside it. With counts 2 and 4 and size 5, half is 3; the second
 * bucket gives (1 + 1/4) * 5 = 6.25, so 6.
 */
function median(buckets: readonly number[], size: number) {
  const half = buckets.reduce((sum, count) => sum + count, 0) / 2;
  let below = 0;
  for (const [index, count] of buckets.entries()) {
    // The test on count skips empty buckets, which would otherwise divide by zero when half is 0.
    if (below + count >= half && count) return Math.round((index + (half - below) / count) * size);
    below += count;
  }
  // Reached when the buckets hold nobody; the middle of the scale stands in.
  return 50;
}

const empty: DiagnosticBase = {
  takenCount: 0,
  bucketSize: 5,
  overall: Array(20).fill(0),
  overallMedian: 50,
  pillars: Object.fromEntries(pillars.map((pillar) => [pillar, { buckets: Array(20).fill(0), median: 50 }])),
};

export function everybodysResults(store: Store) {
  const base = store.get<DiagnosticBase>('settings/diagnosticBase') ?? empty;
  // A member counts once, with the newest result.
  const newest = new Map<string, DiagnosticRecord>();
  // The fallback of -1 lets a first result in even at time 0. Of two results with the same time,
  // the one listed first stays.
  for (const { data } of store.list<DiagnosticRecord>('diagnostics'))
    if (data.submittedAt > (newest.get(data.userId)?.submittedAt ?? -1)) newest.set(data.userId, data);
  const results = [...newest.values()];

  const { bucketSize } = base;
  const filled = (buckets: readonly number[], values: number[]) => {
    // Counting happens on a copy, because the buckets may belong to the shared empty base.
    const counts = [...buckets];
    // A value of 100 with size 5 would land at index 20, one past the end, so it goes into the
    // last bucket, 19.
    for (const value of values) counts[Math.min(Math.floor(value / bucketSize), counts.length - 1)] += 1;
    return counts;
  };
  const all = filled(
    base.overall,
    results.map(({ scores }) => overall(scores)),
  );
  const byPillar = pillars.map((pillar) => {
    // Scores are fractions of 1, the buckets cover 0 to 100.
    const buckets = filled(
      base.pillars[pillar].buckets,
      results.map(({ scores }) => scores[pillar] * 100),
    );
    return [pillar, { buckets, median: median(buckets, bucketSize) }];
  });
  return {
    takenCount: base.takenCount + results.length,
    bucketSize,
    overall: all,
    overallMedian: median(all, bucketSize),
    pillars: Object.fromEntries(byPillar) as DiagnosticBase['pillars'],
  };
}

/** How many of a hundred takers lie below this result. */
export function percentileOf(store: Store, scores: Scores) {
  const { overall: buckets, bucketSize } = everybodysResults(store);
  // The place may lie within a bucket. A result of 62 with size 5 gives 12.4: buckets 0 to 11
  // count in full, bucket 12 counts with 0.4 of its takers, later ones not at all.
  const place = overall(scores) / bucketSize;
  const below = buckets.reduce(
    (sum, count, index) => sum + count * Math.min(1, Math.max(0, place - index)),
    0,
  );
  const total = buckets.reduce((sum, count) => sum + count, 0);
  // Held between 1 and 99, so nobody is told that they are below or above everyone; without takers
  // it is 50.
  return total ? Math.min(99, Math.max(1, Math.round((below / total) * 100))) : 50;
}
