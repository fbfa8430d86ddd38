import { use } from 'react';

import { changed } from '@/api/changes';
import { getRecentNotes, getRecentReflections } from '@/api/journal';
import { getProfileProgress } from '@/api/profileProgress';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad, type Load } from '@/hooks/useLoad';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { LEVEL_REFRESH_EVENT, SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';

/** Events come in bursts, and the backend needs a moment to count. */
const COUNTED_AFTER_MS = 2500;
const RECENT = 3;

let timer: ReturnType<typeof setTimeout>;
function countSoon() {
  clearTimeout(timer);
  timer = setTimeout(() => changed('progress'), COUNTED_AFTER_MS);
}
SESSION_FINISHED_EVENT.listen(countSoon);
LEVEL_REFRESH_EVENT.listen(countSoon);

const loadOf = ({ state, retry }: Load<unknown>) => ({
  isLoading: state === 'loading',
  hasFailed: state === 'failed',
  retry,
});

/** The member's figures, latest notes and reflections, and who they are. */
export function useRealProfileProgress() {
  const { currentProfile: profile, getUserDetails } = use(ProfileContext);
  const { data: progress, state, retry, refresh } = useLoad(profile?.id, getProfileProgress);
  useOnNewDay(refresh);
  const notes = useLoad(profile?.id, getRecentNotes, RECENT);
  const reflections = useLoad(profile?.id, getRecentReflections, RECENT);

  return {
    progress,
    /** There are figures, or none can be had now. */
    hasLoaded: state !== 'loading',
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
