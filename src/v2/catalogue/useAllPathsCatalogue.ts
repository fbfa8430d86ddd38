import { use } from 'react';

import { WEALTH_STAGE_TO_VERSION } from '@/api/userPaths/constants';
import { ProfileContext } from '@/contexts/ProfileContext';
import { createShared } from '@/hooks/createShared';
import { createLimiter } from '@/utils/createLimiter';
import { ALL_OUTCOMES, loadOutcomeGoals, outcomeGoals } from './outcomeGoals';
import { loadOutcomePaths, outcomePaths } from './outcomePaths';
import { applyPathProgress, type UserPath } from './paths';
import { loadPathsForVersion, recommendedPaths } from './recommendedPaths';

const ALL = 'all';

async function readCatalogue() {
  const goals = await loadOutcomeGoals();
  const limited = createLimiter(3);
  const versions = [...new Set(Object.values(WEALTH_STAGE_TO_VERSION))];
  const lists = await Promise.all([
    ...versions.map((version) => limited(() => loadPathsForVersion(version))),
    ...goals.map((goal) => limited(() => loadOutcomePaths(goal))),
  ]);
  // What could not be read is asked for again at the next showing.
  const isWhole =
    outcomeGoals.get(ALL_OUTCOMES) !== undefined &&
    versions.every((version) => recommendedPaths.get(version)) &&
    goals.every(({ id }) => outcomePaths.get(id));
  const paths = new Map<string, UserPath>();
  for (const path of lists.flat()) if (!paths.has(path.contentGroupId)) paths.set(path.contentGroupId, path);
  return { data: { paths: [...paths.values()], isWhole } };
}

const catalogue = createShared<{ paths: UserPath[]; isWhole: boolean }>({
  read: readCatalogue,
  isEmpty: ({ paths }) => !paths.length,
  freshFor: ({ isWhole }) => (isWhole ? Infinity : 0),
});

/** Every path that there is: those recommended to anybody, then those of each outcome. */
export function useAllPathsCatalogue({ enabled = true }: { enabled?: boolean } = {}) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { data, isLoading, retry } = catalogue.useShared(enabled ? ALL : undefined);
  const held = (data ?? catalogue.get(ALL))?.paths ?? [];
  return {
    paths: applyPathProgress(held, currentProfile?.finishedLessons ?? [], playbackStates),
    isLoading: held.length ? false : !enabled || isLoading,
    /** Some of them could not be read. */
    hasFailed: !!data && !data.isWhole,
    retry,
  };
}
