import type { PillarType } from '@/defines';

/** By pillar, each from 0 to 1. */
export type RealDiagnosticScores = Record<PillarType, number>;

export type DiagnosticSubmission = {
  scores: RealDiagnosticScores;
  submittedAt: number;
  /** Among all takers at that time. */
  percentile?: number;
};

/** How many takers scored in each of the equal parts of 0 to 100. */
export type PillarDistribution = { buckets: number[]; median: number };

export type DiagnosticDistribution = {
  bucketSize: number;
  overall: number[];
  overallMedian: number;
  pillars: Record<PillarType, PillarDistribution> | null;
  computedAt?: unknown;
};

export type DiagnosticStats = { takenCount: number | null; distribution: DiagnosticDistribution | null };
