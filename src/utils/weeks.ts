import { clock } from './clock';
import { addDaysToDate, DAY_MS, getLastMonday, getStartOfLocalDay } from './dateFormat';

/** Monday, 00:00 on the device. */
export const getWeekStart = (time: number) => getStartOfLocalDay(getLastMonday(new Date(time)));

/**
 * Below zero: the first week is the earlier one. Devices in different zones begin a week at different moments, but
 * less than a day apart.
 */
export const compareWeeks = (start: number, otherStart: number) =>
  Math.abs(start - otherStart) < DAY_MS ? 0 : start - otherStart;

/**
 * Goes on by eight days and back to Monday, since `weekStart` may come from another time zone. It counts by the
 * calendar: a week in which the clocks change is an hour longer or shorter.
 */
export const getNextWeekStart = (weekStart: number) => getWeekStart(addDaysToDate(weekStart, 8).getTime());

/** The week was begun while the device's clock was set wrong. */
export const isAheadOfClock = (weekStart: number) => weekStart > clock.now() + DAY_MS;
