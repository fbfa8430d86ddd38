/*
 * Supplies the seed records that are shared by all members: missions, handoff tokens, the lesson
 * ranking and the base numbers of the diagnostic. The distributions are computed as bell curves
 * instead of being listed, and `commonRecords` puts everything under its path.
 */
import { PILLAR_TYPES } from '../../src/defines';
import type { DiagnosticBase, HandoffToken, MissionRecord, RankingRecord } from '../records';
import type { Fields } from '../store';

import type { Days } from './days';

const missions: Record<string, MissionRecord> = {
  'mission-minutes': {
    sortIndex: 0,
    title: 'Spend 20 minutes on yourself',
    targetType: 'minutesLearned',
    metric: 'minutes',
    targetValue: 20,
  },
  'mission-start': {
    sortIndex: 1,
    title: 'Start a session',
    targetType: 'sessions',
    metric: 'started',
    targetValue: 1,
  },
  'mission-finish': {
    sortIndex: 2,
    title: 'Finish two sessions',
    targetType: 'sessions',
    metric: 'finished',
    targetValue: 2,
  },
};

const buckets = 20;

/** Counts in the form of a hill, whose top lies at `middle` (0 to 100). */
function hump(total: number, middle: number, width: number) {
  // Each bucket is weighed at its centre: bucket 0 covers 0 to 5 and is measured at 2.5.
  const weights = Array.from({ length: buckets }, (_, index) =>
    Math.exp(-(((index + 0.5) * (100 / buckets) - middle) ** 2) / (2 * width * width)),
  );
  const sum = weights.reduce((all, weight) => all + weight, 0);
  // Rounding down loses a few people, so the next line adds them to the bucket that holds
  // `middle`. For 57 that is bucket 11, from 55 to 60. The counts therefore sum to exactly
  // `total`.
  const counts = weights.map((weight) => Math.floor((weight / sum) * total));
  counts[Math.floor((middle / 100) * buckets)] += total - counts.reduce((all, count) => all + count, 0);
  return counts;
}

/** Together with Nora, 12,040 members. */
function everybody(): DiagnosticBase {
  const takenCount = 12_039;
  // Matched by position with `PILLAR_TYPES`, so a new order there moves the numbers to other
  // pillars. They are set by hand and serve as the top of each curve, not calculated from the
  // buckets.
  const medians = [55, 57, 60, 54, 59];
  return {
    takenCount,
    bucketSize: 100 / buckets,
    overall: hump(takenCount, 57, 13),
    overallMedian: 57,
    pillars: Object.fromEntries(
      PILLAR_TYPES.map((pillar, index) => [
        pillar,
        { buckets: hump(takenCount, medians[index], 15 + (index % 3) * 2), median: medians[index] },
      ]),
    ),
  };
}

const ranking: RankingRecord = {
  lessonIds: [
    ...['missing-tape', 'voted', 'river', 'stairs', 'five-ways'],
    ...['doors-1', 'decisions-1', 'enough-1', 'fridays-1', 'kitchen-1', 'listening-1', 'drafts-1'],
  ].map((short) => `lesson-${short}`),
};

/**
 * One token for each state. The used one has the same expiry as the fresh one, so only `usedAt`
 * tells them apart.
 */
const handoffs = (days: Days): Record<string, HandoffToken> => ({
  'handoff-fresh': { userId: 'member-new', expiresAt: days.at(30) },
  'handoff-used': { userId: 'member-new', expiresAt: days.at(30), usedAt: days.at(-1, 9) },
  'handoff-expired': { userId: 'member-new', expiresAt: days.at(-1) },
});

/** What belongs to everybody, and to no area of its own. */
export function commonRecords(days: Days): Record<string, Fields> {
  return {
    ...Object.fromEntries(Object.entries(missions).map(([key, mission]) => [`missions/${key}`, mission])),
    ...Object.fromEntries(
      Object.entries(handoffs(days)).map(([key, token]) => [`handoffTokens/${key}`, token]),
    ),
    'settings/ranking': ranking,
    'settings/diagnosticBase': everybody(),
  };
}
