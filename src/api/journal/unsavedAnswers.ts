import { typedTexts, type Typed } from '@/api/typedTexts';

/** One line of a day's answers. */
export type AnswerPlace = {
  questionType: string;
  dayId: string;
  questionKey: string;
  responseKey: string;
};

/** An answer that the backend doesn't have. */
export type UnsavedAnswer = AnswerPlace & Typed;

type Earlier = { data?: string | null; isLong?: boolean } & UnsavedAnswer;

/** Stands between two texts that were written in the same place. Some fields have only one line. */
export const betweenTexts = (isLong?: boolean) => (isLong ? '\n' : ' / ');

export const unsavedAnswers = typedTexts<AnswerPlace>(
  'answers',
  ({ questionType, dayId, questionKey, responseKey }) =>
    [questionType === 'journal', dayId, questionKey, responseKey].join('/'),
  ({ data, isLong, between = betweenTexts(isLong), ...answer }: Earlier) => ({
    ...answer,
    text: answer.text ?? data ?? '',
    before: answer.before ?? '',
    between,
  }),
);
