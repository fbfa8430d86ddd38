import type { JournalQuestion } from './types';

/** A question's text as it is shown. */
export const promptOf = ({ presentationText, text }: Pick<JournalQuestion, 'presentationText' | 'text'>) =>
  presentationText || text;

/** What stands in one of its lines. */
export const answerOf = ({ answers }: Pick<JournalQuestion, 'answers'>, responseKey: string) =>
  answers?.find((answer) => answer.responseKey === responseKey)?.data ?? '';
