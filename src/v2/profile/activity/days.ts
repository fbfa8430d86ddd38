import { parseDateToStringWithFormat } from '@/utils/dateFormat';

/** The month counts from 0. */
export type CalendarDay = { year: number; month: number; day: number };

export const dayKeyOf = (year: number, month: number, day: number) => `${year}-${month}-${day}`;

/** "THU · AUG 13" */
export const formatDayLabel = (date: Date) => parseDateToStringWithFormat(date, 'EEE · MMM d').toUpperCase();

export const calendarDayOf = (date: Date): CalendarDay => ({
  year: date.getFullYear(),
  month: date.getMonth(),
  day: date.getDate(),
});

/** Noon, because where the clocks change at midnight some days have no midnight. */
export const noonOf = ({ year, month, day }: CalendarDay) => new Date(year, month, day, 12);

/**
 * The moment by which the backend is asked for a day. Noon in UTC lies in that day nearly everywhere, also if the
 * member travels. Where the day is over by then, far in the east, it is the last moment of the day.
 */
export const momentOf = ({ year, month, day }: CalendarDay) =>
  new Date(Math.min(Date.UTC(year, month, day, 12), new Date(year, month, day + 1).getTime() - 1));

export const daysInMonth = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

/** "2028-02-09" as a day; nothing for a text that begins in another way. */
export function readCalendarDay(date: string): CalendarDay | undefined {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(date)?.map(Number) ?? [];
  return year === undefined ? undefined : { year, month: month - 1, day };
}
