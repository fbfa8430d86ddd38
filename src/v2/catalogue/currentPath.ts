import { getContentGroupById } from '@/api/contentGroup';
import { markPathSelected, updateCurrentPath } from '@/api/profile';
import { reader } from '@/api/reader';
import { fastStore } from '@/device/storage';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { tryToBuildPath, type UserPath } from './paths';
import type { PathCardModel } from './types';

/** The path that the member works on, for as long as the application runs. `stored`: what the profile said then. */
let remembered: { profileId: string; path: PathCardModel; stored?: string } | undefined;

// Earlier releases kept it on the device, for whoever signed in next.
try {
  fastStore('currentPath').clear();
} catch {
  // A leftover that can't be emptied harms nobody.
}

/** `stored`: the profile's path, as it is known now. One that was chosen elsewhere since takes this one's place. */
export function getRememberedPath(profileId?: string, stored?: string): PathCardModel | null {
  if (!profileId || remembered?.profileId !== profileId) return null;
  if (stored === remembered.path.contentGroupId) remembered.stored = stored;
  else if (stored !== remembered.stored) remembered = undefined;
  return remembered?.path ?? null;
}

export function rememberPath(profileId: string | undefined, path: PathCardModel, stored?: string) {
  if (!profileId) return;
  const before = remembered?.profileId === profileId ? remembered.path.contentGroupId : undefined;
  remembered = { profileId, path, stored };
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
  { lastAs: 'chosen-path' },
);

/** The member's first own choice of a path counts towards their level. */
export async function markExplicitPathPick(profileId?: string, pathSelectedAt?: number) {
  if (profileId && !pathSelectedAt && (await markPathSelected(profileId))) requestLevelRefresh();
}
