import type { JournalCalendarDay, JournalQuestion, JournalTabData } from '@/api/journal/types';
import type { Note } from '@/api/notes/types';
import type { JournalCalendarOverview, JournalChange } from '@/contexts/JournalingContext';
import { checkIsSameDay } from '@/utils/dateFormat';

type Answers = NonNullable<JournalChange['modifiedQuestionsAnswers']>;
export type Marks = Partial<Omit<JournalCalendarDay, 'date'>>;

/** Lays new answers over a list of questions; those without one stay the same records. */
export const processNewJournalQuestions = (questions: readonly JournalQuestion[], answers: Answers) =>
  questions.map((question): JournalQuestion => {
    const given = answers[question.key];
    if (!given) return question;
    const others = (question.answers ?? []).filter(({ responseKey }) => !(responseKey in given));
    const changed = Object.entries(given).map(([responseKey, data]) => ({ responseKey, data }));
    return { ...question, answers: [...others, ...changed] };
  });

/** A day holds the notes begun on it, newest first, and apart from them the one on its session. */
function mergeNote(day: JournalTabData, date: Date, note: Note) {
  const isHeld = day.notes.some(({ id }) => id === note.id);
  if (isHeld) day.notes = day.notes.map((held) => (held.id === note.id ? note : held));
  else if (!checkIsSameDay(note.createdAtDate, date)) return;
  else if (note.linkedContentId === day.dailyLesson?.id) day.dailyLessonNote = note;
  else day.notes = [note, ...day.notes];
}

/** Changes the record's lists and keeps the record: whoever holds it is not told of a newly loaded day. */
export function mergeChange(
  day: JournalTabData,
  { date, modifiedQuestionsAnswers, modifiedNote }: JournalChange,
) {
  if (modifiedQuestionsAnswers) {
    day.journalQuestions = processNewJournalQuestions(day.journalQuestions, modifiedQuestionsAnswers);
    day.reflectionQuestions = processNewJournalQuestions(day.reflectionQuestions, modifiedQuestionsAnswers);
  }
  if (modifiedNote) mergeNote(day, date, modifiedNote);
}

const isAnswered = (questions: readonly JournalQuestion[]) =>
  questions.some(({ answers }) => answers?.some(({ data }) => data));

/**
 * The day's marks that follow from saved answers. Only those of the kind that was saved: the day's record does not
 * hold every reflection and note of the day.
 */
export function marksOf(day: JournalTabData, answers: Answers): Marks {
  const keys = Object.keys(answers);
  const isOf = (questions: readonly JournalQuestion[]) => questions.some(({ key }) => keys.includes(key));
  const listed = keys.filter((key) => !day.journalQuestions.some((question) => question.key === key));
  const hasText = listed.some((key) => Object.values(answers[key]).some((data) => data));
  return {
    ...(isOf(day.journalQuestions) && { hasJournal: isAnswered(day.journalQuestions) }),
    ...(isOf(day.reflectionQuestions) && { hasReflection: isAnswered(day.reflectionQuestions) }),
    ...(hasText && { hasReflection: true }),
  };
}

/** A day that the overview doesn't hold yet is added. */
export function getUpdatedCalendarOverviewWithNewData(
  overview: JournalCalendarOverview,
  date: string,
  marks: Marks,
): JournalCalendarOverview {
  if (!Object.keys(marks).length) return overview;
  const known = overview.content.find((day) => day.date === date);
  const day = { hasJournal: false, hasReflection: false, hasNote: false, ...known, date, ...marks };
  return {
    ...overview,
    content: known
      ? overview.content.map((each) => (each === known ? day : each))
      : [...overview.content, day],
  };
}
