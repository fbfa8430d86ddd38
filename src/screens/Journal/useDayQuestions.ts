import { use } from 'react';

import { JournalingContext } from '@/contexts/JournalingContext';
import { clock } from '@/utils/clock';
import { checkIsSameDay } from '@/utils/dateFormat';

/** What is asked on a day, reflections first. Nothing while the device holds another day's journal. */
export function useDayQuestions(date: Date) {
  const { homeJournalData, journalTabData, journalTabDataDate, revision } = use(JournalingContext);
  // The lists change inside their records.
  void revision;
  const isToday = checkIsSameDay(date, clock.date());
  const selected = checkIsSameDay(date, journalTabDataDate) ? journalTabData : undefined;
  const journal = (isToday && homeJournalData) || selected;
  return journal && [...journal.reflectionQuestions, ...journal.journalQuestions];
}
