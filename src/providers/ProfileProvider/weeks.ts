import type { ClosedWeek, WeeklyReps } from '@/api/profile/types';
import { compareWeeks, getNextWeekStart, isAheadOfClock } from '@/utils/weeks';

export const isOfWeek = (reps: WeeklyReps | undefined, weekStart: number): reps is WeeklyReps =>
  !!reps && !isAheadOfClock(reps.weekStartTimestamp) && compareWeeks(reps.weekStartTimestamp, weekStart) >= 0;

/** The weeks that ended since the stored one began: that one, then an empty one for each week without a rep. */
export function closeWeeks(reps: WeeklyReps, currentWeekStart: number, target: number): ClosedWeek[] {
  const { count, weekStartTimestamp, completedLessonIds = [] } = reps;
  if (isAheadOfClock(weekStartTimestamp)) return [];
  const weeks = [{ weekStartTimestamp, count, completedLessonIds, goalReached: count >= target, target }];
  for (
    let start = getNextWeekStart(weekStartTimestamp);
    start < currentWeekStart;
    start = getNextWeekStart(start)
  )
    weeks.push({ weekStartTimestamp: start, count: 0, completedLessonIds: [], goalReached: false, target });
  return weeks;
}
