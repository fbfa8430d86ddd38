import { use, useState } from 'react';

import { getContentGroupStats } from '@/api/catalogueStats';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { getChosenPath, getRememberedPath, rememberPath } from '@/v2/catalogue/currentPath';
import { applyPathProgress, lessonProgress } from '@/v2/catalogue/paths';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import type { PathCardModel } from '@/v2/catalogue/types';
import { useRealPaths } from '@/v2/catalogue/useRealPaths';

/** The path that the member works on: the one last chosen or played, else the first that is recommended. */
export function useCurrentPath() {
  const { currentProfile, playbackStates, updateCurrentPath } = use(ProfileContext);
  const storedId = currentProfile?.currentPathId;
  const finished = currentProfile?.finishedLessons ?? [];
  const { paths, isLoading, hasFailed, retry } = useRealPaths();
  const [path, setPath] = useState(() => getRememberedPath(storedId));
  const [seenId, setSeenId] = useState(storedId);
  if (seenId !== storedId) {
    setSeenId(storedId);
    // The profile names another path now. It was chosen on another device, or the choice made here was refused.
    if (storedId !== path?.contentGroupId) setPath(getRememberedPath(storedId));
  }

  const listed = paths.find(({ contentGroupId }) => contentGroupId === storedId);
  const isElsewhere = !path && !!storedId && !listed && !isLoading;
  const { data: chosen, ...search } = useLoad(
    isElsewhere ? storedId : undefined,
    getChosenPath,
    storedId ?? '',
  );
  // A path that could not be read is still the member's choice: no other takes its place.
  const isUnknown = isElsewhere && !chosen;

  // Once found it stays: a list that is read anew must not change the page under the member's eyes.
  if (!path && !isLoading && !isUnknown) {
    const [own] = applyPathProgress(chosen?.path ? [chosen.path] : [], finished, playbackStates);
    const found = own ?? listed ?? paths[0];
    if (found) setPath(realPathToMock(found));
  }

  // For a recommended path the list brings the number of followers, for any other it is read here.
  const recommended = paths.find(({ contentGroupId }) => contentGroupId === path?.contentGroupId);
  const { data: counted, state } = useLoad(
    path && !recommended ? path.contentGroupId : undefined,
    getContentGroupStats,
    path?.realLessons.map(({ id }) => id) ?? [],
  );
  const { memberCount, joinedThisWeek } = recommended ?? counted ?? {};

  return {
    path,
    progress: lessonProgress(path?.realLessons ?? [], finished, playbackStates),
    /** Undefined while it is on its way. */
    memberCount: memberCount ?? (recommended || state === 'loading' ? undefined : 0),
    joinedThisWeek,
    load: isUnknown
      ? {
          what: 'your path',
          isLoading: search.state === 'loading',
          hasFailed: search.state === 'failed',
          retry: search.retry,
        }
      : { what: 'your paths', isLoading, hasFailed, retry },
    choose(next: PathCardModel) {
      rememberPath(next);
      setPath(next);
      void updateCurrentPath(next.contentGroupId);
    },
  };
}

export type CurrentPath = ReturnType<typeof useCurrentPath>;
