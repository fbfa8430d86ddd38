import { useEffect, useEffectEvent } from 'react';

import { getJournalCalendarOverview } from '@/api/journal';
import type { JournalCalendarDay } from '@/api/journal/types';
import { NOTES_SAVED_EVENT } from '@/api/notes/notesEvents';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { getLocalDayKey } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { daysInMonth, readCalendarDay } from './days';

const asText = (year: number, month: number, day: number) => getLocalDayKey(new Date(year, month, day, 12));

/** What the member wrote in a month, by the day of the month. */
export function useRealActivityMonth(year: number, month: number) {
  const owner = `${year}-${month}`;
  // The journal's own reading gives an empty month for one that can't be read.
  const { data, state, retry, refresh } = useLoad(owner, async () => {
    const days = await getJournalCalendarOverview.orError(
      asText(year, month, 1),
      asText(year, month, daysInMonth(year, month)),
    );
    return days ?? getProjectErrorForCode();
  });
  const records = useLastData(data, owner);
  const noteSaved = useEffectEvent(refresh);
  useEffect(() => NOTES_SAVED_EVENT.listen(() => noteSaved()), []);

  const datesByDay = new Map<number, JournalCalendarDay>();
  records?.forEach((record) => {
    const date = readCalendarDay(record.date);
    if (date?.year === year && date.month === month) datesByDay.set(date.day, record);
  });
  return {
    datesByDay,
    isLoading: !records && state === 'loading',
    hasError: !records && state === 'failed',
    retry,
  };
}
