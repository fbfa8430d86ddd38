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

const linesOf = (question?: JournalQuestion) =>
  (question?.responses ?? [])
    .map(({ key }) => question?.answers?.find(({ responseKey }) => responseKey === key)?.data ?? '')
    .filter((line) => line.trim());

/** Nothing when no answer has a text. The free text may stand anywhere between the lists. */
export function buildThrowbackEntry(
  date: Date,
  journalQuestions: readonly JournalQuestion[],
): ThrowbackEntry | undefined {
  const free = journalQuestions.find(({ responses }) => responses.some(({ type }) => type === 'freeText'));
  const [thankful, todo, learned] = journalQuestions.filter((question) => question !== free).map(linesOf);
  const first = free?.responses[0]?.key;
  const mind = free?.answers?.find(({ responseKey }) => responseKey === first)?.data ?? '';
  if (!thankful?.length && !todo?.length && !learned?.length && !mind.trim()) return undefined;
  return {
    date: parseDateToStringWithFormat(date, format.shortMonthDayYear),
    thankful: thankful ?? [],
    todo: todo ?? [],
    learned: learned ?? [],
    mind,
  };
}
