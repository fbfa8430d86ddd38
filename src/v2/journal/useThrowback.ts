import { use, useEffect, useState } from 'react';

import { journalRecord } from '@/api/journal/journalRecord';
import { withWritten } from '@/api/journal/withWritten';
import { ProfileContext } from '@/contexts/ProfileContext';
import { dayOfLastYear } from '@/hooks/dayOfLastYear';
import { useStore } from '@/utils/createStore';
import { getStartOfLocalDay, sameDayOfLastYear } from '@/utils/dateFormat';
import { buildThrowbackEntry } from '@/v2/lib/throwback';

/** So long the day's questions wait for the entry of last year, which stands above them. */
const WAIT_MS = 300;

/**
 * What the member wrote on the same day one year before. If it comes late, it stands below the questions: nothing may
 * push them away once they are there.
 */
export function useThrowback(date: Date) {
  const day = getStartOfLocalDay(date);
  const memberId = use(ProfileContext).currentProfile?.id ?? '';
  const written = useStore(journalRecord.store, (all) => all);
  const { data, state } = dayOfLastYear.useDay(date);
  const before = sameDayOfLastYear(date);
  const isLoading = state === 'loading';
  const [lateOn, setLateOn] = useState<number>();
  useEffect(() => {
    if (!isLoading) return undefined;
    const timer = setTimeout(() => setLateOn(day), WAIT_MS);
    return () => clearTimeout(timer);
  }, [day, isLoading]);
  const isLate = lateOn === day;
  return {
    entry: data && buildThrowbackEntry(before, withWritten(written, memberId, before, data).journalQuestions),
    isAwaited: isLoading && !isLate,
    /** It stands below the questions. */
    isLate,
  };
}
