import type { DailyMission, ProgressTotals } from '@/api/profileProgress/types';
import { clock } from '@/utils/clock';
import { daysSinceRegister, format, formatDateStringWithFormat, HOUR_MS } from '@/utils/dateFormat';

const NONE = '–';

/** "3h left" until the missions begin anew. */
export function hoursLeftInDayLabel() {
  const midnight = clock.date().setHours(24, 0, 0, 0);
  return `${Math.max(1, Math.ceil((midnight - clock.now()) / HOUR_MS))}h left`;
}

/** Whoever joined today is there for one day. */
export const joinedTexts = (joined?: Date) => ({
  date: formatDateStringWithFormat(joined, format.shortMonthDayYear) ?? NONE,
  days: joined ? Math.max(1, daysSinceRegister(joined) ?? 1).toLocaleString() : NONE,
});

/** From 0 to 100. A mission without a target has nothing left to do. */
export const missionPercentage = ({ progress, targetValue }: DailyMission) =>
  targetValue > 0 ? Math.min(100, Math.round((progress / targetValue) * 100)) : 100;

const textOf = (value: unknown, write: (figure: number) => string = String) =>
  typeof value === 'number' && Number.isFinite(value) ? write(value) : NONE;

export function growthFigures(totals: ProgressTotals | undefined, isInHours: boolean) {
  const writeTime = (minutes: number) => (isInHours ? `${(minutes / 60).toFixed(1)}h` : `${minutes}m`);
  return {
    sessions: textOf(totals?.sessionsStarted),
    time: textOf(totals?.minutesListened, writeTime),
    contributions: textOf(totals?.contributions),
  };
}
