export type TitleLine =
  { kind: 'simple'; text: string } | { kind: 'priority' | 'goal'; text: string; subText: string };

/** The count stops at each of them until it is answered. */
export type AnalysisQuestions = readonly { triggerAt: number; question: string }[];

/** `open`: the question that is waiting for its answer. */
export type Progress = { count: number; open?: number };

/** One more percent, unless a question is open or everything is done. */
export function advance(progress: Progress, questions: AnalysisQuestions): Progress {
  if (progress.open !== undefined || progress.count >= 100) return progress;
  const count = progress.count + 1;
  const open = questions.findIndex(({ triggerAt }) => triggerAt === count);
  return open < 0 ? { count } : { count, open };
}
