import type { DiagnosticAnswer } from '@/v2/lib/diagnostic/surveyAnswers';

/** The next statement without an answer, from the top again after the last one; -1 when all have theirs. */
export function nextOpen(answers: readonly DiagnosticAnswer[], after: number) {
  const next = answers.indexOf(null, after + 1);
  return next < 0 ? answers.indexOf(null) : next;
}
