import { getContentGroupById } from '@/api/contentGroup';
import { markPathSelected, updateCurrentPath } from '@/api/profile';
import { reader } from '@/api/reader';
import { fastStore } from '@/device/storage';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { tryToBuildPath, type UserPath } from './paths';
import type { PathCardModel } from './types';

/** The path that the member works on, for as long as the application runs. */
let remembered: { profileId: string; path: PathCardModel } | undefined;

// Earlier releases kept it on the device, for whoever signed in next.
try {
  fastStore('currentPath').clear();
} catch {
  // A leftover that can't be emptied harms nobody.
}

export const getRememberedPath = (profileId?: string): PathCardModel | null =>
  profileId && remembered?.profileId === profileId ? remembered.path : null;

export const getRememberedPathId = (profileId?: string, fallbackId?: string) =>
  profileId ? getRememberedPath(profileId)?.contentGroupId || fallbackId || undefined : undefined;

export function rememberPath(profileId: string | undefined, path: PathCardModel) {
  if (!profileId) return;
  const before = getRememberedPathId(profileId);
  remembered = { profileId, path };
  if (path.contentGroupId && path.contentGroupId !== before)
    void updateCurrentPath(profileId, path.contentGroupId);
}

/** The path of a collection. Nothing: it is gone, which is not the same as one that could not be read. */
export async function loadPathById(contentGroupId: string): Promise<UserPath | ProjectError | undefined> {
  const collection = await getContentGroupById.orError(contentGroupId);
  const path = !collection || isProjectError(collection) ? collection : await tryToBuildPath(collection);
  // What members may no longer see won't come back by asking again.
  return isProjectError(path) && path.kind === 'refused' ? undefined : path;
}

/** Paths outside the recommended ones that the member chose. Once read, they are there without a connection too. */
export const getChosenPath = reader(
  '[PATHS] The chosen path failed',
  undefined,
  async (contentGroupId: string) => {
    const path = await loadPathById(contentGroupId);
    return isProjectError(path) ? path : { path };
  },
);

/** The member's first own choice of a path counts towards their level. */
export async function markExplicitPathPick(profileId?: string, pathSelectedAt?: number) {
  if (profileId && !pathSelectedAt && (await markPathSelected(profileId))) requestLevelRefresh();
}
