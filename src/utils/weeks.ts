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

/** By the calendar, and from a start in any zone: a week with a change of the clocks has no seven times 24 hours. */
export const getNextWeekStart = (weekStart: number) => getWeekStart(addDaysToDate(weekStart, 8).getTime());

/** It was begun by a clock that was set wrong. */
export const isAheadOfClock = (weekStart: number) => weekStart > clock.now() + DAY_MS;
