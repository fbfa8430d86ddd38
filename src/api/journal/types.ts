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
};
