import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';

/** The backend's record, kept whole. */
export type JournalResponse = {
  key: string;
  type: string;
  placeholder?: string | null;
  description?: string | null;
  /** This version of the application doesn't know the type. */
  hasInvalidStructure?: boolean;
};

export type JournalAnswer = { responseKey: string; data: string };

export type JournalQuestion = {
  key: string;
  type: string;
  text: string;
  presentationText?: string | null;
  extraData: { quoteText?: string; quoteAuthor?: string };
  responses: JournalResponse[];
  /** Absent when the member has not answered. */
  answers?: JournalAnswer[];
};

/** One day of the journal. The note on the day's lesson is not among the notes. */
export type JournalTabData = {
  journalQuestions: JournalQuestion[];
  reflectionQuestions: JournalQuestion[];
  notes: Note[];
  dailyLesson?: Lesson;
  /** For lists of all that was written on the day. */
  dailyLessonNote?: Note;
};

/** Which marks a day has in the calendar. */
export type JournalCalendarDay = {
  /** "yyyy-MM-dd" */
  date: string;
  hasJournal: boolean;
  hasReflection: boolean;
  hasNote: boolean;
  hasSession?: boolean;
};

/** A question's answers as a day's document holds them; null takes one back. */
export type DayAnswers = Record<string, Record<string, { data: string | null }>>;

/** A reflection that is offered beyond the day's own. */
export type ReflectionListItem = {
  key: string;
  text: string;
  presentationText?: string | null;
  extraData?: { quoteText?: string; quoteAuthor?: string } | null;
  responses: { key: string }[];
  savedAnswer?: string | null;
  replyCount?: number;
};

/** What the member answered on an earlier day, as lists and the search show it. */
export type ReflectionEntry = {
  questionKey: string;
  /** Begins "yyyy-MM-dd". */
  date: string;
  question: string;
  answer: string;
  quote?: string;
  quoteAuthor?: string;
};
