import { use } from 'react';

import { changed } from '@/api/changes';
import { getRecentNotes, getRecentReflections } from '@/api/journal';
import { getProfileProgress } from '@/api/profileProgress';
import type { ProfileProgress } from '@/api/profileProgress/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad, type Load } from '@/hooks/useLoad';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { useToday } from '@/hooks/useToday';
import { getWeekStart } from '@/utils/weeks';
import { LEVEL_REFRESH_EVENT, SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';

/**
 * The figures are read so long after the last event: events come in bursts, and the backend needs a moment to count.
 */
const COUNTED_AFTER_MS = 2500;
const RECENT = 3;

let timer: ReturnType<typeof setTimeout>;
function countSoon() {
  clearTimeout(timer);
  timer = setTimeout(() => changed('progress'), COUNTED_AFTER_MS);
}
SESSION_FINISHED_EVENT.listen(countSoon);
LEVEL_REFRESH_EVENT.listen(countSoon);

/**
 * Without a connection an older answer is shown. Its missions count only on their day, and its weekly figures only in
 * their week.
 */
function progressOn(today: number, progress?: ProfileProgress): ProfileProgress | undefined {
  if (!progress || progress.day === today) return progress;
  const isThisWeek = getWeekStart(progress.day) === getWeekStart(today);
  return {
    ...progress,
    missions: [],
    weekly: isThisWeek ? progress.weekly : undefined,
    weekActivity: isThisWeek ? progress.weekActivity : undefined,
  };
}

const loadOf = ({ state, retry }: Load<unknown>) => ({
  isLoading: state === 'loading',
  hasFailed: state === 'failed',
  retry,
});

/** The member's figures, latest notes and reflections, and who they are. */
export function useRealProfileProgress() {
  const { currentProfile: profile, getUserDetails } = use(ProfileContext);
  const { data, reading, retry } = useLoad(profile?.id, getProfileProgress);
  useOnNewDay(retry);
  const today = useToday();
  const notes = useLoad(profile?.id, getRecentNotes, RECENT);
  const reflections = useLoad(profile?.id, getRecentReflections, RECENT);

  return {
    progress: progressOn(today, data),
    /** The figures are today's, or none can be had now. */
    hasLoaded: reading !== 'loading',
    retryProgress: retry,
    recentNotes: { ...loadOf(notes), items: (notes.data ?? []).filter(({ text }) => text.trim()) },
    recentReflections: { ...loadOf(reflections), items: reflections.data ?? [] },
    joinedDate: profile?.createdAtDate,
    fullName: profile && `${profile.firstName} ${profile.lastName}`.trim(),
    email: getUserDetails()?.email,
    longestStreak: profile?.stats?.longestStreak,
    dailyStreak: profile?.stats?.dailyStreak,
  };
}
