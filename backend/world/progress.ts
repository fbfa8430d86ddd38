/** Missions, week and streak: figures of one source, so that no two screens disagree. */
import type { ActivityRecord, MissionRecord } from '../records';
import type { Store } from '../store';

import { addDays, mondayOf } from './days';

/**
 * Rounds down: 119 seconds are 1 minute, so a mission of 2 minutes is still open then.
 */
const minutes = (seconds: number) => Math.floor(seconds / 60);

function measured({ seconds, sessionsStarted, finished }: ActivityRecord, metric: MissionRecord['metric']) {
  if (metric === 'minutes') return minutes(seconds);
  return metric === 'started' ? sessionsStarted : finished.length;
}

const missionsOf = (store: Store) =>
  store
    .list<MissionRecord>('missions')
    .map(({ id, data }) => ({ ...data, id }))
    .sort((a, b) => a.sortIndex - b.sortIndex);

/**
 * Progress stops at the target: 12 minutes towards 10 are given as 10. missionsDone counts on this
 * same list, so a mission is done exactly when its progress has reached the target.
 */
export function missionsOn(store: Store, day: ActivityRecord) {
  return missionsOf(store).map(({ id, title, targetType, metric, targetValue }) => ({
    id,
    title,
    targetType,
    progress: Math.min(measured(day, metric), targetValue),
    targetValue,
  }));
}

export const missionsDone = (store: Store, days: readonly ActivityRecord[]) =>
  days.reduce(
    (total, day) => total + missionsOn(store, day).filter((each) => each.progress >= each.targetValue).length,
    0,
  );

export const secondsOf = (days: readonly ActivityRecord[]) =>
  days.reduce((total, day) => total + day.seconds, 0);

/**
 * Seconds are added up before they are rounded: two days of 90 seconds make 3 minutes, while
 * rounding each day first would make 2.
 */
export const totalsOf = (days: readonly ActivityRecord[]) => ({
  sessionsStarted: days.reduce((total, day) => total + day.sessionsStarted, 0),
  minutesListened: minutes(secondsOf(days)),
  contributions: days.reduce((total, day) => total + day.contributions.length, 0),
});

export const weekOf = (today: string) =>
  Array.from({ length: 7 }, (_, index) => addDays(mondayOf(today), index));

/** Days in a row, up to today or yesterday, and the most that ever were. */
export function streaks(daysWithSession: readonly string[], today: string) {
  // A day given twice must go, or it would not follow its own double and would break the run.
  const days = [...new Set(daysWithSession)].sort();
  let longest = 0;
  let run = 0;
  for (const [index, day] of days.entries()) {
    // Days 3, 4, 6, 7, 8 give runs of 1, 2, 1, 2, 3. The first day has none before it and starts
    // at 1.
    run = index && addDays(days[index - 1], 1) === day ? run + 1 : 1;
    longest = Math.max(longest, run);
  }
  // After the loop, run belongs to the last day. Days are compared as text, so they must be
  // written year first.
  const last = days.at(-1);
  return { longest, current: last && last >= addDays(today, -1) ? run : 0 };
}
