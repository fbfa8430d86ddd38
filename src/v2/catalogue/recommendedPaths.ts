import { change, held } from '@/api/answers';
import { getContentGroupById } from '@/api/contentGroup';
import type { Profile } from '@/api/profile/types';
import { reader } from '@/api/reader';
import { getKeloHomeUserPathsByVersion, resolveVersionKey } from '@/api/userPaths';
import { FALLBACK_VERSION_KEY } from '@/api/userPaths/constants';
import type { PathSetVersion } from '@/api/userPaths/types';
import { prefetchPictures } from '@/device/pictures/Picture';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { fetchPathStats, tryToBuildPath, withStats, type UserPath } from './paths';

/** Lessons of a path on a phone's first screen. */
const IN_SIGHT = 6;

export const versionKeyForProfile = (profile?: Profile): PathSetVersion | undefined =>
  profile && (resolveVersionKey(profile.onboarding) ?? FALLBACK_VERSION_KEY);

async function readPaths(version: PathSetVersion): Promise<UserPath[] | ProjectError> {
  const set = await getKeloHomeUserPathsByVersion(version);
  const entries = [...(set?.paths ?? [])].sort((one, other) => one.order - other.order);
  const built = await Promise.all(
    entries.map(async ({ collectionId, title }) => {
      const collection = await getContentGroupById.orError(collectionId);
      return !collection || isProjectError(collection) ? collection : tryToBuildPath(collection, title);
    }),
  );
  const paths = built.filter((path): path is UserPath => !!path && !isProjectError(path));
  const known = held(getRecommendedPaths, version) ?? [];
  // A failure without a kind is a broken record: another try would not help.
  const failure = built.filter(isProjectError).find(({ kind }) => kind);
  // A path that could not be read this time must not vanish from a list that has it: the failure leaves that list as it
  // is.
  if (failure && (!paths.length || known.length)) return failure;
  void countPlays(version, paths);
  return paths.map((path) =>
    withStats(
      path,
      known.find(({ contentGroupId }) => contentGroupId === path.contentGroupId),
    ),
  );
}

async function countPlays(version: PathSetVersion, paths: readonly UserPath[]) {
  const stats = await fetchPathStats(paths);
  // A collection may be listed twice. Both entries get the figures of the first one.
  const placeOf = (id: string) => paths.findIndex(({ contentGroupId }) => contentGroupId === id);
  change(getRecommendedPaths, [version], (shown) =>
    shown.map((path) => withStats(path, stats[placeOf(path.contentGroupId)])),
  );
}

/** The recommended paths of each version, for whoever is signed in. */
export const getRecommendedPaths = reader('[PATHS] The recommended paths failed', [], readPaths, {
  keptFor: 0,
  isWhole: (paths) => paths.length > 0,
  lastAs: 'recommended-paths',
});

export async function loadPathsForVersion(version: PathSetVersion): Promise<UserPath[]> {
  const known = held(getRecommendedPaths, version);
  return known?.length ? known : getRecommendedPaths(version);
}

/** Fills the Paths tab before it is opened, with the pictures that it opens on. */
export async function prefetchRealPaths(profile?: Profile) {
  const version = versionKeyForProfile(profile);
  if (!version) return;
  const paths = await loadPathsForVersion(version);
  const chosen = profile?.currentPathId;
  const path = chosen ? paths.find(({ contentGroupId }) => contentGroupId === chosen) : paths[0];
  const lessons = path?.lessons.slice(0, IN_SIGHT) ?? [];
  await prefetchPictures(lessons.map(({ thumbImageUrl, imageUrl }) => thumbImageUrl || imageUrl));
}
