import { getJournalCalendarOverview } from '@/api/journal';
import type { JournalCalendarDay } from '@/api/journal/types';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { getLocalDayKey } from '@/utils/dateFormat';
import { daysInMonth, readCalendarDay } from './days';

const asText = (year: number, month: number, day: number) => getLocalDayKey(new Date(year, month, day, 12));

/** What the member wrote in a month, by the day of the month. */
export function useRealActivityMonth(year: number, month: number) {
  const owner = `${year}-${month}`;
  const { data, state, retry } = useLoad(
    owner,
    getJournalCalendarOverview,
    asText(year, month, 1),
    asText(year, month, daysInMonth(year, month)),
  );
  const records = useLastData(data, owner);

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
