/*
 * Checks the diagnostic answers of the backend before they are shown. Submissions are read as a
 * list by rules, while the statistics are read member by member, with null for what is unusable.
 */
import { PILLAR_TYPES } from '@/defines';
import { recordsReader } from '@/utils/parsing';
import { isRecord, rule, schemaRules } from '@/utils/validation';
import type {
  DiagnosticDistribution,
  DiagnosticStats,
  DiagnosticSubmission,
  PillarDistribution,
} from './types';

const isNumber = (value: unknown): value is number => typeof value === 'number';
/**
 * An empty list counts as no buckets, and Number.isFinite refuses numeric text as well as
 * Infinity.
 */
const isBuckets = (value: unknown): value is number[] =>
  Array.isArray(value) && value.length > 0 && value.every(Number.isFinite);
const isPillar = (value?: Partial<PillarDistribution>) =>
  isBuckets(value?.buckets) && isNumber(value?.median);

/**
 * Overall counts and their median are essential, so without them the result is null. The pillars
 * stand or fall together: one incomplete pillar makes them null, but the overall part remains.
 */
export function parseDistribution(raw: any): DiagnosticDistribution | null {
  if (!isBuckets(raw?.overall) || !isNumber(raw.overallMedian)) return null;
  const { overall, overallMedian, bucketSize, pillars, computedAt } = raw;
  return {
    bucketSize: isNumber(bucketSize) ? bucketSize : 5,
    overall,
    overallMedian,
    pillars: PILLAR_TYPES.every((pillar) => isPillar(pillars?.[pillar])) ? pillars : null,
    computedAt,
  };
}

const scores = rule(
  'a score for each pillar',
  (value) => isRecord(value) && PILLAR_TYPES.every((pillar) => Number.isFinite(value[pillar])),
);

export const parseSubmissions = recordsReader<DiagnosticSubmission>(
  { scores, submittedAt: schemaRules.numberRequired },
  { percentile: schemaRules.numberRequired },
);

export const parseDiagnosticStats = (raw: any): DiagnosticStats => ({
  takenCount: isNumber(raw?.takenCount) ? raw.takenCount : null,
  distribution: parseDistribution(raw?.distribution),
});
