import { memberStore } from '@/services/memberStores';
import { DIAG_Q } from './statements';

/** From 1 to 10, or null while the statement is open. */
export type DiagnosticAnswer = number | null;

/** By member, the answers of a survey that isn't finished, as JSON. */
const store = memberStore('diagnostic-answers');

const isAnswer = (value: unknown) =>
  value === null || (Number.isInteger(value) && (value as number) >= 1 && (value as number) <= 10);

/** One entry a statement. What can't be read is an empty survey. */
export function parseSurveyAnswers(text?: string): DiagnosticAnswer[] {
  try {
    const answers = JSON.parse(text ?? 'null');
    if (answers?.length === DIAG_Q.length && answers.every(isAnswer)) return answers;
  } catch {
    // Falls through to the empty survey.
  }
  return DIAG_Q.map(() => null);
}

export const surveyAnswersText = (memberId: string) => store.getString(memberId);
export const watchSurveyAnswers = (listener: () => void) => store.subscribe(listener);
export const keepSurveyAnswers = (memberId: string, answers: readonly DiagnosticAnswer[]) =>
  store.set(memberId, JSON.stringify(answers));
export const forgetSurveyAnswers = (memberId: string) => store.delete(memberId);
