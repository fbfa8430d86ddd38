import type { JournalQuestion } from '@/api/journal/types';
import { textOf, type LineTexts } from '@/hooks/createDayEdits';

/** The free text may stand anywhere between the lists. The second list is the one of things to do. */
export function splitQuestions(questions: readonly JournalQuestion[]) {
  const free = questions.find(({ responses }) => responses.some(({ type }) => type === 'freeText'));
  const lists = questions.filter((question) => question !== free);
  return { free, lists, todo: lists[1] as JournalQuestion | undefined };
}

export const isFilled = (question: JournalQuestion, texts: LineTexts) =>
  question.responses.length > 0 && question.responses.every(({ key }) => textOf(question, key, texts).trim());

/** Every line of every list has its words. */
export const areAllFilled = (lists: readonly JournalQuestion[], texts: LineTexts) =>
  lists.length > 0 && lists.every((question) => isFilled(question, texts));
