import { answerOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';

/** One day of the journal, to be read only. */
export type ThrowbackEntry = {
  /** "Mar 3, 2025" */
  date: string;
  thankful: string[];
  todo: string[];
  learned: string[];
  mind: string;
};

const linesOf = (question: JournalQuestion) =>
  question.responses.map(({ key }) => answerOf(question, key)).filter((line) => line.trim());

/** Nothing when no answer has a text. The free text may stand anywhere between the lists. */
export function buildThrowbackEntry(
  date: Date,
  journalQuestions: readonly JournalQuestion[],
): ThrowbackEntry | undefined {
  const free = journalQuestions.find(({ responses }) => responses.some(({ type }) => type === 'freeText'));
  const [thankful, todo, learned] = journalQuestions.filter((question) => question !== free).map(linesOf);
  const mind = free ? answerOf(free, free.responses[0].key) : '';
  if (!thankful?.length && !todo?.length && !learned?.length && !mind.trim()) return undefined;
  return {
    date: parseDateToStringWithFormat(date, format.shortMonthDayYear),
    thankful: thankful ?? [],
    todo: todo ?? [],
    learned: learned ?? [],
    mind,
  };
}
