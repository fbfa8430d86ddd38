import type { WeeklyReps } from '@/api/profile/types';
import { addDaysToDate, getLastMonday, getStartOfLocalDay } from '@/utils/dateFormat';

/** Monday, 00:00 on the device. */
export const getWeekStart = (time: number) => getStartOfLocalDay(getLastMonday(new Date(time)));

/** By the calendar: a week with a change of the clocks has no seven times 24 hours. */
export const getNextWeekStart = (weekStart: number) => getWeekStart(addDaysToDate(weekStart, 7).getTime());

export const isOfWeek = (reps: WeeklyReps | undefined, weekStart: number): reps is WeeklyReps =>
  !!reps && reps.weekStartTimestamp >= weekStart;

export type ClosedWeek = WeeklyReps & { goalReached: boolean; target: number };

/** The weeks that ended since the stored one began: that one, then an empty one for each week without a rep. */
export function closeWeeks(reps: WeeklyReps, currentWeekStart: number, target: number): ClosedWeek[] {
  const { count, weekStartTimestamp, completedLessonIds = [] } = reps;
  const weeks = [{ weekStartTimestamp, count, completedLessonIds, goalReached: count >= target, target }];
  for (
    let start = getNextWeekStart(weekStartTimestamp);
    start < currentWeekStart;
    start = getNextWeekStart(start)
  )
    weeks.push({ weekStartTimestamp: start, count: 0, completedLessonIds: [], goalReached: false, target });
  return weeks;
}
