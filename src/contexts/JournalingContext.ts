import { createContext } from 'react';

import type { JournalCalendarDay, JournalTabData } from '@/api/journal/types';
import type { UnsavedAnswer } from '@/api/journal/unsavedAnswers';
import type { Note } from '@/api/notes/types';
import { clock } from '@/utils/clock';
import type { ProjectError } from '@/utils/errors';
import { later, nothing } from './defaults';

export type JournalCalendarOverview = {
  updatedAt: Date;
  /** "yyyy-MM-dd", as `endDate` and the days. */
  startDate: string;
  endDate: string;
  content: JournalCalendarDay[];
};

export type JournalAnswerInput = {
  questionType: string;
  questionKey: string;
  responseKey: string;
  /** Empty: the answer is taken back. */
  data?: string;
  /** What stood in the field before. */
  shown: string;
  /** Its text may have several lines. */
  isLong?: boolean;
  date: Date;
  /** The screen that saves. */
  comingFrom?: string;
};

export type JournalingContextValue = {
  /** Any moment of the day that the journal shows. */
  currentJournalingDate: Date;
  setCurrentJournalingDate: (date: Date) => void;
  /**
   * Keeps the selected day open after midnight, because somebody is writing in it. Returns a function that ends that.
   * Without it a journal that was left open on today shows the new day.
   */
  stayOnDay: () => () => void;
  /** The data last loaded for a day, with what was saved since. */
  journalTabData?: JournalTabData;
  /** The day that `journalTabData` belongs to; another one than the selected while that is still loading. */
  journalTabDataDate?: Date;
  /** Today's journal as the home data brought it. */
  homeJournalData?: JournalTabData;
  calendarOverview?: JournalCalendarOverview;
  isSwitchingBetweenDatesAndDataIsLoading: boolean;
  fetchJournalCalendarOverviewForDates: (
    startDate?: string,
    endDate?: string,
  ) => Promise<JournalCalendarOverview | undefined>;
  /** Shows a saved note on its day. */
  showNote: (note: Note) => void;
  /**
   * Shows one answer everywhere, and writes it. Stored, or kept on the device until there is a connection, it gives
   * nothing. A refused one gives its error: the member has been told, and the next save tries it again, as does the
   * next start.
   */
  saveJournalingAnswers: (answer: JournalAnswerInput) => Promise<ProjectError | undefined>;
  /** Keeps what is being typed on the device, until it is saved. */
  keepJournalingAnswer: (answer: JournalAnswerInput) => void;
  /** What the member wrote and the backend did not take. It stands among the day's answers, and is not saved. */
  refusedAnswers: readonly UnsavedAnswer[];
  retryRefusedAnswers: () => void;
  /** The selected day could not be read. What the device knows of it is shown. */
  hasFailed: boolean;
  /** Reads the selected day again. */
  retry: () => void;
};

export const journalingDefaults: JournalingContextValue = {
  currentJournalingDate: clock.date(),
  setCurrentJournalingDate: nothing,
  stayOnDay: () => nothing,
  journalTabData: undefined,
  journalTabDataDate: undefined,
  homeJournalData: undefined,
  calendarOverview: undefined,
  isSwitchingBetweenDatesAndDataIsLoading: false,
  fetchJournalCalendarOverviewForDates: later,
  showNote: nothing,
  saveJournalingAnswers: later,
  keepJournalingAnswer: nothing,
  refusedAnswers: [],
  retryRefusedAnswers: nothing,
  hasFailed: false,
  retry: nothing,
};

export const JournalingContext = createContext(journalingDefaults);
