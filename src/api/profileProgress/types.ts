export type DailyMission = {
  id: string;
  title: string;
  /** "minutesLearned" is counted in minutes, everything else in sessions. */
  targetType: string;
  progress: number;
  targetValue: number;
};

export type ProgressTotals = { sessionsStarted: number; minutesListened: number; contributions: number };

export type ProfileProgress = {
  /** Midnight of the day for which missions and week were told. */
  day: number;
  missions: DailyMission[];
  dailyMissionsCompletedCount: number;
  weekly?: ProgressTotals;
  allTime: ProgressTotals;
  /** Seven days, Monday first. */
  weekActivity?: { hasSession: boolean }[];
};
