import { use } from 'react';

import { JournalingContext } from '@/contexts/JournalingContext';
import { useToday } from '@/hooks/useToday';
import { checkIsSameDay, getStartOfLocalDay } from '@/utils/dateFormat';

/** What is asked on a day, reflections first. Nothing while the device holds another day's journal. */
export function useDayQuestions(date: Date) {
  const { homeJournalData, journalTabData, journalTabDataDate } = use(JournalingContext);
  const isToday = getStartOfLocalDay(date) === useToday();
  const selected = checkIsSameDay(date, journalTabDataDate) ? journalTabData : undefined;
  const journal = (isToday && homeJournalData) || selected;
  return journal && [...journal.reflectionQuestions, ...journal.journalQuestions];
}
