import { DIAG_PILLARS, type DiagnosticScores } from './pillars';
import { DIAG_Q } from './statements';

/** What an unanswered statement counts as. */
const MIDDLE = 5;

/** `answers` follow `DIAG_Q`, each from 1 to 10 or empty. */
export function computeScores(answers: readonly (number | null | undefined)[]): DiagnosticScores {
  const scores = DIAG_PILLARS.map(({ key }) => {
    const given = DIAG_Q.flatMap(({ p }, index) => (p === key ? [answers[index] ?? MIDDLE] : []));
    return [key, given.reduce((sum, answer) => sum + answer, 0) / given.length / 10];
  });
  return Object.fromEntries(scores) as DiagnosticScores;
}

export const diagEntries = (scores: DiagnosticScores) => DIAG_PILLARS.map((p) => ({ p, v: scores[p.key] }));

/** From 0 to 100. */
export function diagOverall(scores: DiagnosticScores) {
  const sum = diagEntries(scores).reduce((total, { v }) => total + v, 0);
  // Sums of tenths fall a trace short of the half that should be rounded up.
  return Math.round(Number(((sum / DIAG_PILLARS.length) * 100).toFixed(9)));
}

const bands = [
  [80, 'Thriving'],
  [65, 'Strong'],
  [50, 'Developing'],
  [35, 'At risk'],
] as const;

export const diagBand = (overall: number) =>
  bands.find(([from]) => overall >= from)?.[1] ?? 'Needs attention';

/** 1st, 2nd, 3rd, 11th. */
export function ordinal(n: number) {
  const isTeen = n % 100 >= 11 && n % 100 <= 13;
  return `${n}${(!isTeen && ['', 'st', 'nd', 'rd'][n % 10]) || 'th'}`;
}
