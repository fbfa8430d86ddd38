/*
 * Sends a member's pillar scores and reads back the history and the statistics of all takers.
 * Submitting goes through the unsent calls, so scores can wait on the device and be shown from
 * there in the form of a submission. Once they are taken, 'checkIns' is announced, the subject
 * that both readers depend on.
 */
import { executeCloudFunction } from '@/api';
import { changed } from '@/api/changes';
import { reader } from '@/api/reader';
import { CALL_TAKEN_EVENT, callForSure, parseUnsentCall, unsentCallText } from '@/api/unsentCalls';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseDiagnosticStats, parseSubmissions } from './parser';
import type { DiagnosticStats, DiagnosticSubmission, RealDiagnosticScores } from './types';

const SUBMIT = 'submitPillarDiagnostic';
// Registered when the module loads. It hangs on the event rather than on the submit call, because
// waiting scores may be taken much later.
CALL_TAKEN_EVENT.listen((name) => name === SUBMIT && changed('checkIns'));

/** True: the backend has the scores. Until then they wait on the device; newer ones take their place. */
export const submitPillarDiagnostic = (scores: RealDiagnosticScores) => callForSure(SUBMIT, { scores });

export const unsentDiagnosticText = (memberId: string) => unsentCallText(memberId, SUBMIT);

export function parseUnsentDiagnostic(text?: string): DiagnosticSubmission | undefined {
  // The empty object stands in when nothing is waiting, so that both members are simply undefined.
  const { payload, madeAt } = parseUnsentCall(text) ?? {};
  return payload && madeAt
    ? { scores: payload.scores as RealDiagnosticScores, submittedAt: madeAt }
    : undefined;
}

/** Newest first. */
export const getPillarDiagnosticHistory = reader(
  '[API] getPillarDiagnosticHistory error',
  [],
  async (limit?: number): Promise<DiagnosticSubmission[] | ProjectError> => {
    // Without a limit, or with 0, the member is left out and the backend decides how many to send.
    const answer = await executeCloudFunction('getPillarDiagnosticHistory', limit ? { limit } : {});
    return isProjectError(answer) ? answer : parseSubmissions(answer?.data);
  },
  { lastAs: 'diagnostics', of: ['checkIns'] },
);

/** How all members did. Asked until it is known, however many cards show it. */
export const getPillarDiagnosticStats = reader(
  '[API] getPillarDiagnosticStats error',
  { takenCount: null, distribution: null },
  async (): Promise<DiagnosticStats | ProjectError> => {
    const answer = await executeCloudFunction('getPillarDiagnosticStats');
    return isProjectError(answer) ? answer : parseDiagnosticStats(answer?.data);
  },
  { keptFor: Infinity, isWhole: ({ takenCount }) => takenCount !== null, of: ['checkIns'] },
);
