import { use, useEffect, useEffectEvent } from 'react';

import { getRecentNotes, getRecentReflections } from '@/api/journal';
import { getProfileProgress } from '@/api/profileProgress';
import type { ProfileProgress } from '@/api/profileProgress/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { createShared } from '@/hooks/createShared';
import { useLoad, type Load } from '@/hooks/useLoad';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { isProjectError } from '@/utils/errors';
import { LEVEL_REFRESH_EVENT, SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';

const AGAIN_AFTER_MS = 3000;
/** Events come in bursts, and the backend needs a moment to count. */
const REFRESH_AFTER_MS = 2500;
const RECENT = 3;

/** By profile id. The sidebar, the streak drawer and the profile share it. */
const progressOf = createShared<ProfileProgress>({
  async read() {
    let progress = await getProfileProgress.orError();
    if (isProjectError(progress)) {
      await new Promise((resolve) => setTimeout(resolve, AGAIN_AFTER_MS));
      progress = await getProfileProgress.orError();
    }
    return isProjectError(progress) ? progress : { data: progress };
  },
  last: () => getProfileProgress.last?.(),
  isEmpty: () => false,
});

/** Reads the figures again after whatever may have changed them. */
function useProgressRefresh(profileId?: string) {
  const load = () => {
    if (profileId) void progressOf.load(profileId);
  };
  const refresh = useEffectEvent(load);
  useOnNewDay(load);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const refreshSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(() => refresh(), REFRESH_AFTER_MS);
    };
    const releases = [SESSION_FINISHED_EVENT.listen(refreshSoon), LEVEL_REFRESH_EVENT.listen(refreshSoon)];
    return () => {
      clearTimeout(timer);
      releases.forEach((release) => release());
    };
  }, [profileId]);
}

const loadOf = ({ state, retry }: Load<unknown>) => ({
  isLoading: state === 'loading',
  hasFailed: state === 'failed',
  retry,
});

/** The member's figures, latest notes and reflections, and who they are. */
export function useRealProfileProgress() {
  const { currentProfile: profile, getUserDetails } = use(ProfileContext);
  const { data: progress, hasFailed, retry } = progressOf.useShared(profile?.id);
  useProgressRefresh(profile?.id);
  const notes = useLoad(profile?.id, getRecentNotes, RECENT);
  const reflections = useLoad(profile?.id, getRecentReflections, RECENT);

  return {
    progress,
    /** There are figures, or none can be had now. */
    hasLoaded: !!progress || hasFailed,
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
