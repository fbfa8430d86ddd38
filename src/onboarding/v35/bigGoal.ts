/*
 * Supplies the amounts, months and years for choosing a big goal and converts the chosen month to
 * and from text. The present comes from `clock` through `today`, so defaults, limits and checks
 * share one source of time. Comparisons work on whole months and ignore the day.
 */
import { clock } from '@/utils/clock';
import { format, formatDateStringWithFormat, parseEverythingToDate } from '@/utils/dateFormat';

export const BIG_GOAL_AMOUNTS = [
  '$1M',
  '$2M',
  '$5M',
  '$10M',
  '$25M',
  '$50M',
  '$100M',
  '$250M',
  '$500M',
  '$1B',
] as const;

/**
 * The lower stages and a missing stage have no entry and fall back to $1M.
 */
const DEFAULT_AMOUNTS: Partial<Record<string, string>> = { between_1m_10m: '$10M', beyond_10m: '$100M' };

export const getDefaultAmount = (wealthStage?: string | null) => DEFAULT_AMOUNTS[wealthStage ?? ''] ?? '$1M';

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/** Months count from 0. */
export type MonthYear = { month: number; year: number };

/**
 * A running month number makes dates comparable across years: December 2026 is 2026 * 12 + 11 =
 * 24323, and January 2027 is 24324.
 */
const monthsOf = ({ month, year }: MonthYear) => year * 12 + month;

const today = () => new Date(clock.now());
const monthYearOf = (date: Date): MonthYear => ({ month: date.getMonth(), year: date.getFullYear() });

export function getDefaultMonthYear(): MonthYear {
  const { month, year } = monthYearOf(today());
  return { month, year: year + 2 };
}

/** Not before this month. */
export function notBeforeNow(chosen: MonthYear): MonthYear {
  const now = monthYearOf(today());
  return monthsOf(chosen) < monthsOf(now) ? now : chosen;
}

/** Today's day of that month, or its last one. */
export function deadlineText({ month, year }: MonthYear) {
  // Day 0 of the next month is the last day of this one. On January 31 a choice of February 2027
  // gives 28, so the date does not spill over into March.
  const lastDay = new Date(year, month + 1, 0).getDate();
  const date = new Date(year, month, Math.min(today().getDate(), lastDay));
  return formatDateStringWithFormat(date, format.shortMonthDayYear) ?? '';
}

/** A deadline that was kept; one that has passed counts as none. */
export function parseStoredMonthYear(text?: string): MonthYear | undefined {
  const date = text ? parseEverythingToDate<Date>(text, format.shortMonthDayYear) : undefined;
  if (!(date instanceof Date) || Number.isNaN(date.getTime())) return undefined;
  const stored = monthYearOf(date);
  // The current month still counts, even when the stored day in it has gone by.
  return monthsOf(stored) < monthsOf(monthYearOf(today())) ? undefined : stored;
}

export const yearOptions = () => Array.from({ length: 15 }, (_, index) => today().getFullYear() + index);
