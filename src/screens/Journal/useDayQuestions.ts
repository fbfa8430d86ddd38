import { use } from 'react';

import { journalRecord } from '@/api/journal/journalRecord';
import { withWritten } from '@/api/journal/withWritten';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLastData } from '@/hooks/useLastData';
import { useToday } from '@/hooks/useToday';
import { useStore } from '@/utils/createStore';
import { checkIsSameDay, getStartOfLocalDay } from '@/utils/dateFormat';

/** What is asked on a day, reflections first. Nothing until the device holds that day's journal. */
export function useDayQuestions(date: Date) {
  const memberId = use(ProfileContext).currentProfile?.id ?? '';
  const { homeJournalData, journalTabData, journalTabDataDate } = use(JournalingContext);
  const isToday = getStartOfLocalDay(date) === useToday();
  const selected = checkIsSameDay(date, journalTabDataDate) ? journalTabData : undefined;
  // The journal may move on to another day, at midnight for one, while a member still writes in this one.
  const day = useLastData((isToday && homeJournalData) || selected);
  const written = useStore(journalRecord.store, (state) => state);
  if (!day) return [];
  const { reflectionQuestions, journalQuestions } = withWritten(written, memberId, date, day);
  return [...reflectionQuestions, ...journalQuestions];
}
