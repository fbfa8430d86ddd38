/*
 * Gathers the recommended paths of all versions and the paths of all outcomes into one list
 * without repeats, and lays the member's progress over it. The goals are read first, as they
 * decide which outcomes to ask for; the other reads share one limiter of three. The merged list
 * holds nothing of the member's, so new playback states need no new read.
 */
import { use } from 'react';

import { held } from '@/api/answers';
import { reader } from '@/api/reader';
import { WEALTH_STAGE_TO_VERSION } from '@/api/userPaths/constants';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { createLimiter } from '@/utils/createLimiter';
import { getOutcomes } from './outcomeGoals';
import { getOutcomePaths } from './outcomePaths';
import { applyPathProgress, type UserPath } from './paths';
import { getRecommendedPaths, loadPathsForVersion } from './recommendedPaths';

async function readCatalogue() {
  const goals = await getOutcomes();
  const limited = createLimiter(3);
  const versions = [...new Set(Object.values(WEALTH_STAGE_TO_VERSION))];
  const lists = await Promise.all([
    ...versions.map((version) => limited(() => loadPathsForVersion(version))),
    ...goals.map((goal) => limited(async () => (await getOutcomePaths(goal))?.paths ?? [])),
  ]);
  // A failed read can look like an empty list, so the lists alone do not tell whether something is
  // lacking. What the readers hold does.
  const isWhole =
    held(getOutcomes) !== undefined &&
    versions.every((version) => held(getRecommendedPaths, version)) &&
    goals.every((goal) => held(getOutcomePaths, goal));
  const paths = new Map<string, UserPath>();
  // The first copy wins, so a recommended path keeps the title that its version gave it.
  for (const path of lists.flat()) if (!paths.has(path.contentGroupId)) paths.set(path.contentGroupId, path);
  return { paths: [...paths.values()], isWhole };
}

const getAllPaths = reader('[PATHS] The catalogue failed', undefined, readCatalogue, {
  keptFor: Infinity,
  isWhole: ({ paths, isWhole }) => isWhole && paths.length > 0,
});

/** Every path that there is: those recommended to anybody, then those of each outcome. */
export function useAllPathsCatalogue({ enabled = true }: { enabled?: boolean } = {}) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  // While the load has no data to give, a catalogue that is already held is shown.
  const { data = held(getAllPaths), state, retry } = useLoad(enabled || undefined, getAllPaths);
  const known = data?.paths ?? [];
  return {
    paths: applyPathProgress(known, currentProfile?.finishedLessons ?? [], playbackStates),
    isLoading: !known.length && state === 'loading',
    /** Some of them could not be read. */
    hasFailed: !!data && !data.isWhole,
    retry,
  };
}
