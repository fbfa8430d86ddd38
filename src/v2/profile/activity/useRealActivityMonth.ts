/*
 * Asks for the journal overview from the first to the last day of a month and files the records
 * under their day number.
 */
import { getJournalCalendarOverview } from '@/api/journal';
import type { JournalCalendarDay } from '@/api/journal/types';
import { useLoad } from '@/hooks/useLoad';
import { getLocalDayKey } from '@/utils/dateFormat';
import { daysInMonth, readCalendarDay } from './days';

/**
 * Noon, so that a clock change at midnight can't move the text to another day.
 */
const asText = (year: number, month: number, day: number) => getLocalDayKey(new Date(year, month, day, 12));

/** What the member wrote in a month, by the day of the month. */
export function useRealActivityMonth(year: number, month: number) {
  const {
    data: records,
    state,
    retry,
  } = useLoad(
    `${year}-${month}`,
    getJournalCalendarOverview,
    asText(year, month, 1),
    asText(year, month, daysInMonth(year, month)),
  );

  const datesByDay = new Map<number, JournalCalendarDay>();
  records?.forEach((record) => {
    const date = readCalendarDay(record.date);
    // A record of another month or with an unreadable date is skipped, since its day number alone
    // would put it on a wrong day.
    if (date?.year === year && date.month === month) datesByDay.set(date.day, record);
  });
  return {
    datesByDay,
    isLoading: state === 'loading',
    hasError: state === 'failed',
    retry,
  };
}
