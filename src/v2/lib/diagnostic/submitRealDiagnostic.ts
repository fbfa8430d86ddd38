import { submitPillarDiagnostic } from '@/api/diagnostic';
import { toRealScores, type DiagnosticScores } from './pillars';

/** False: not sent yet. The result stays on the device and goes out later; say so to the member. */
export const submitRealDiagnostic = (scores: DiagnosticScores) =>
  submitPillarDiagnostic(toRealScores(scores));
