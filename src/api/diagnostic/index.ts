import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseDiagnosticStats } from './parser';
import type { DiagnosticStats, DiagnosticSubmission, RealDiagnosticScores } from './types';

/** Gives something when the backend took the scores. */
export const submitPillarDiagnostic = reader(
  '[API] submitPillarDiagnostic error',
  undefined,
  async (scores: RealDiagnosticScores): Promise<unknown> => {
    const answer = await executeCloudFunction('submitPillarDiagnostic', { scores });
    return isProjectError(answer) ? answer : answer?.data;
  },
);

/** Newest first. */
export const getPillarDiagnosticHistory = reader(
  '[API] getPillarDiagnosticHistory error',
  [],
  async (limit?: number): Promise<DiagnosticSubmission[] | ProjectError> => {
    const answer = await executeCloudFunction('getPillarDiagnosticHistory', limit ? { limit } : {});
    if (isProjectError(answer)) return answer;
    return Array.isArray(answer?.data) ? answer.data : [];
  },
);

export const getPillarDiagnosticStats = reader(
  '[API] getPillarDiagnosticStats error',
  { takenCount: null, distribution: null },
  async (): Promise<DiagnosticStats | ProjectError> => {
    const answer = await executeCloudFunction('getPillarDiagnosticStats');
    return isProjectError(answer) ? answer : parseDiagnosticStats(answer?.data);
  },
);

export const getPillarDiagnosticTakenCount = async () => (await getPillarDiagnosticStats()).takenCount;
