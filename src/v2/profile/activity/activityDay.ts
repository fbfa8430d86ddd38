/*
 * Turns the answer for one day into the form that the activity list and search work with. It adds
 * the day's label, puts the notes together, flattens each reflection question and drops texts that
 * are blank. Nothing is fetched here, and the data passed in stays unchanged.
 */
import { promptOf } from '@/api/journal/questions';
import type { JournalQuestion, JournalTabData } from '@/api/journal/types';
import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { buildThrowbackEntry, type ThrowbackEntry } from '@/v2/lib/throwback';
import { formatDayLabel, noonOf, type CalendarDay } from './days';

export type ActivityReflection = {
  question: string;
  answer: string;
  quote?: string;
  quoteAuthor?: string;
};

/** All that belongs to one day. */
export type ActivityDay = CalendarDay & {
  label: string;
  lesson?: Lesson;
  journal?: ThrowbackEntry;
  notes: Note[];
  reflections: ActivityReflection[];
};

/**
 * Only the first answer counts. A missing one becomes an empty string, which the filter in
 * toActivityDay then removes.
 */
const reflectionOf = (question: JournalQuestion) => ({
  question: promptOf(question),
  answer: question.answers?.[0]?.data ?? '',
  quote: question.extraData.quoteText,
  quoteAuthor: question.extraData.quoteAuthor,
});

export function toActivityDay(date: CalendarDay, data: JournalTabData): ActivityDay {
  const noon = noonOf(date);
  // The note on the session leads the others. A new array is built, so the notes in the answer are
  // not touched.
  const notes = data.dailyLessonNote ? [data.dailyLessonNote, ...data.notes] : data.notes;
  // Trimming serves the test alone: a text of two blanks is dropped, while one with blanks around
  // its words keeps them.
  return {
    ...date,
    label: formatDayLabel(noon),
    lesson: data.dailyLesson,
    journal: buildThrowbackEntry(noon, data.journalQuestions),
    notes: notes.filter(({ text }) => text.trim()),
    reflections: data.reflectionQuestions.map(reflectionOf).filter(({ answer }) => answer.trim()),
  };
}
