/**
 * Dates and durations, the only place that knows `date-fns`. Days, weeks (Monday to Sunday) and months are the
 * device's own, unless a name says UTC.
 */
import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { format as formatDate } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameMonth } from 'date-fns/isSameMonth';
import { enUS } from 'date-fns/locale/en-US';
import { parse } from 'date-fns/parse';
import type { Locale } from 'date-fns';

import { clock } from './clock';

/** A date, milliseconds since the epoch, or a date text. */
export type DateLike = Date | number | string;

export const MINUTE_MS = 60_000;
export const HOUR_MS = 3_600_000;
export const DAY_MS = 86_400_000;

export const format = {
  dayOfMonthNumber: 'd',
  isoDayOfWeek: 'iii',
  shortDay: 'EEEEE',
  monthDayYear: 'MMMM d, yyyy',
  shortMonthDayYear: 'MMM d, yyyy',
  monthYear: 'MMMM y',
  shortMonthAndYear: 'MMM yy',
  weekDayMonthDay: 'EEEE, MMM d',
  weekDayMonthDayYear: 'EEEE, MMM d, yyyy',
  shortWeekDayLongMonthShortYear: 'E, MMMM yy',
  yearMonthday: 'yyyy, MMM d',
  monthDay: 'MMM d',
  weekDay: 'EEE',
  month: 'MMMM',
  monthDayYearTime: 'PPpp',
  weekDayMonthDayYearTime: 'E LLL d, yyyy h:mma',
  hourMinutesAmPm: 'h:mm aaa',
  hourMinutesAmPmCapitalized: 'h:mm aa',
  hourMinutes: 'h:mm',
  hourMinutesSeconds: 'hh:mm:ss',
  hourAmPm: 'h aaa',
  hour: 'h',
  minutesSeconds: 'mm:ss',
  dayMonthYear: 'd MMM yyyy',
  readableDayMonthYear: 'd-MMM-yyyy',
  readableFullDayMonthYear: 'dd-MMM-yyyy',
  nonReadableYearMonthDay: 'yyyy-MM-dd',
  period: 'aaa',
  weekDayMonthDayOfMonth: 'E, MMMM do',
  monthDayOrdinal: 'MMMM do',
} as const;

// Formatting. A value that is no valid moment throws.

export const parseDateToStringWithFormat = (value: DateLike, pattern: string, locale: Locale = enUS) =>
  formatDate(new Date(value), pattern, { locale });

export const formatDateStringWithFormat = (value: Date | number | null | undefined, pattern: string) =>
  value ? formatDate(value, pattern, { locale: enUS }) : undefined;

/** Day and short month, as in "5 Jan". */
export const parseDateFromISOString = (date: DateLike) => parseDateToStringWithFormat(date, 'd LLL');

/** The calendar day where the device is, as 2025-05-07. */
export const getLocalDayKey = (date: DateLike = clock.now()) =>
  parseDateToStringWithFormat(date, format.nonReadableYearMonthDay);

// Reading

/** Texts need a pattern. Whatever is neither number nor text, a date for one, comes back unchanged. */
export function parseEverythingToDate<T>(value: T | number | string | null | undefined, pattern?: string) {
  if (!value) return undefined;
  if (typeof value === 'number') return new Date(value);
  if (typeof value !== 'string') return value as Exclude<T, number | string>;
  return pattern ? parse(value, pattern, new Date(clock.date().setHours(0, 0, 0, 0))) : undefined;
}

const MONTHS = ['JAN', 'FEB', 'MAR', 'APR', 'MAY', 'JUN', 'JUL', 'AUG', 'SEP', 'OCT', 'NOV', 'DEC'];

/** "JAN" gives "01". Only capitals are known. */
export function getMonthNumberFromName(name: string) {
  const index = MONTHS.indexOf(name);
  return index < 0 ? undefined : String(index + 1).padStart(2, '0');
}

const WEEK = ['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN'];

/** 0 is Monday here, not Sunday. */
export const getDayNameFromDayIndexInWeek = (index: number) => WEEK[index] ?? '';

// Calendar

/** The same day of the next month, or that month's last one. */
export const addMonth = <T extends Date | null | undefined>(date: T) =>
  date ? (addMonths(date, 1) as T) : date;
export const subMonth = <T extends Date | null | undefined>(date: T) =>
  date ? (addMonths(date, -1) as T) : date;

/** Of 29 February it is the 28th. */
export const sameDayOfLastYear = (date: Date) => addMonths(date, -12);

/** Whole calendar days, at the same time of day also where the clocks change. */
export const addDaysToDate = (value: DateLike, days: number) => addDays(new Date(value), days);

const daysSinceMonday = (date: Date) => (date.getDay() + 6) % 7;

export const getLastMonday = (date: Date) => addDays(date, -daysSinceMonday(date));
/** The seven days around a day, from Monday. */
export const weekOf = (date: Date) =>
  Array.from({ length: 7 }, (_, index) => addDays(date, index - daysSinceMonday(date)));
export const getNextSunday = (date: Date) => addDays(date, 6 - daysSinceMonday(date));
export const getLastDayOfMonth = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();

export const checkIsSameDay = (first?: Date | number | null, second?: Date | number | null) =>
  first != null && second != null && isSameDay(first, second);
export const checkIsSameMonth = (first?: Date | number | null, second?: Date | number | null) =>
  first != null && second != null && isSameMonth(first, second);

export const getStartOfLocalDay = (value: DateLike) => new Date(value).setHours(0, 0, 0, 0);
export const getStartOfToday = () => getStartOfLocalDay(clock.now());
/** In milliseconds. Days of changing clocks are an hour longer or shorter. */
export const untilMidnight = () => getStartOfLocalDay(getStartOfToday() + 1.5 * DAY_MS) - clock.now();
export const getPastMidnightUTC = (value: DateLike) => new Date(value).setUTCHours(0, 0, 0, 0);

/** Calendar days from one moment's day to the other's. A day of 23 or 25 hours counts as one. */
export const getDifferenceInDays = (later: DateLike, earlier: DateLike) =>
  Math.round((getStartOfLocalDay(later) - getStartOfLocalDay(earlier)) / DAY_MS);

// Differences

/** Whole days of 24 hours from the date until now. */
export const daysSinceRegister = (date?: Date | null) =>
  date ? Math.floor((clock.now() - date.getTime()) / DAY_MS) : undefined;

export const getDifferenceInSeconds = (first: DateLike, second: DateLike) =>
  Math.trunc((new Date(first).getTime() - new Date(second).getTime()) / 1000);

// Durations, in seconds

const twoDigits = (value: number) => String(Math.max(0, Math.floor(value))).padStart(2, '0');

/** Minutes and seconds, "60:00" for an hour. */
export function parseTimeFromNumber(seconds?: number | null) {
  const length = seconds || 0;
  return `${twoDigits(length / 60)}:${twoDigits(length % 60)}`;
}

/** The same without a leading zero, "1:05", for short videos. */
export const formatTime = (seconds: number) =>
  Number.isFinite(seconds) && seconds >= 0
    ? `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`
    : '0:00';

export const getMinutesFromSeconds = (seconds: unknown) =>
  typeof seconds === 'number' ? Math.floor(seconds / 60) : undefined;

/** The rounded length of a lesson, as in "12 Min". */
export const parseAverageTimeFromNumber = (seconds: number) =>
  `${Math.floor(seconds / 60) + (seconds % 60 > 30 ? 1 : 0)} Min`;

export const formatTimeLeftLabel = (seconds?: number | null) =>
  typeof seconds === 'number' && seconds >= 60
    ? `~${Math.floor(seconds / 60)} min left`
    : 'Less than a min left';
