import type { JournalQuestion } from '@/api/journal/types';

export const EMPTY_REFLECTION_CARD_ANSWER = 'Begin writing...';
export const EMPTY_JOURNAL_FREE_TEXT_CARD_ANSWER = 'Any feeling, thought or ideas...';

export const isAnswered = ({ answers }: JournalQuestion) => !!answers?.some(({ data }) => data);

/** How much of a day is written, as it is reported when a question is opened. */
export const progressOf = (questions: readonly JournalQuestion[]) => ({
  progress: questions.filter(isAnswered).length,
  progressTotal: questions.length,
});
