import { getContentGroupById } from '@/api/contentGroup';
import type { Profile } from '@/api/profile/types';
import { getKeloHomeUserPathsByVersion, resolveVersionKey } from '@/api/userPaths';
import { FALLBACK_VERSION_KEY } from '@/api/userPaths/constants';
import type { PathSetVersion } from '@/api/userPaths/types';
import { createShared, type SharedAnswer } from '@/hooks/createShared';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { fetchPathStats, tryToBuildPath, withStats, type UserPath } from './paths';

export const versionKeyForProfile = (profile?: Profile): PathSetVersion | undefined =>
  profile && (resolveVersionKey(profile.onboarding) ?? FALLBACK_VERSION_KEY);

async function readPaths(version: string): Promise<SharedAnswer<UserPath[]> | ProjectError> {
  const set = await getKeloHomeUserPathsByVersion(version as PathSetVersion);
  const entries = [...(set?.paths ?? [])].sort((one, other) => one.order - other.order);
  const built = await Promise.all(
    entries.map(async ({ collectionId, title }) => {
      const collection = await getContentGroupById.orError(collectionId);
      return !collection || isProjectError(collection) ? collection : tryToBuildPath(collection, title);
    }),
  );
  const paths = built.filter((path): path is UserPath => !!path && !isProjectError(path));
  const failure = built.find(isProjectError);
  // One that could not be read now must not vanish from a list that holds it.
  if (failure && (!paths.length || recommendedPaths.get(version)?.length)) return failure;
  const later = fetchPathStats(paths).then((stats) => (held: UserPath[]) => {
    // A collection that is listed twice has one set of figures.
    const places = held.map(({ contentGroupId }) =>
      paths.findIndex((path) => path.contentGroupId === contentGroupId),
    );
    return held.map((path, index) => withStats(path, stats[places[index]]));
  });
  return { data: paths, later: [later] };
}

/** The recommended paths of each version, for whoever is signed in. */
export const recommendedPaths = createShared<UserPath[]>({
  read: readPaths,
  isEmpty: (paths) => !paths.length,
  carry: (next, held) =>
    next.map((path) =>
      withStats(
        path,
        held.find(({ contentGroupId }) => contentGroupId === path.contentGroupId),
      ),
    ),
});

export async function loadPathsForVersion(version: PathSetVersion): Promise<UserPath[]> {
  const held = recommendedPaths.get(version);
  return held?.length ? held : ((await recommendedPaths.load(version)) ?? []);
}

/** Fills the Paths tab before it is opened. */
export function prefetchRealPaths(profile?: Profile) {
  const version = versionKeyForProfile(profile);
  if (version) void loadPathsForVersion(version);
}
