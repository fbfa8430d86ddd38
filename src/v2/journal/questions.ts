import { answerOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { lineStateKey } from '@/hooks/createDayEdits';

type Texts = Readonly<Record<string, string>>;

/** The free text may stand anywhere between the lists. The second list is the one of things to do. */
export function splitQuestions(questions: readonly JournalQuestion[]) {
  const free = questions.find(({ responses }) => responses.some(({ type }) => type === 'freeText'));
  const lists = questions.filter((question) => question !== free);
  return { free, lists, todo: lists[1] as JournalQuestion | undefined };
}

export const lineOf = (question: JournalQuestion, responseKey: string) => ({
  questionKey: question.key,
  responseKey,
});

/** What was typed since the day was opened, else what was written before. */
export function textOf(question: JournalQuestion, responseKey: string, texts: Texts) {
  const typed = texts[lineStateKey(lineOf(question, responseKey))];
  return typed ?? answerOf(question, responseKey);
}

export const isFilled = (question: JournalQuestion, texts: Texts) =>
  question.responses.length > 0 && question.responses.every(({ key }) => textOf(question, key, texts).trim());

/** Every line of every list has its words. */
export const areAllFilled = (lists: readonly JournalQuestion[], texts: Texts) =>
  lists.length > 0 && lists.every((question) => isFilled(question, texts));
