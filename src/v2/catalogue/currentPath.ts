import { getContentGroupById } from '@/api/contentGroup';
import { markPathSelected, updateCurrentPath } from '@/api/profile';
import type { PlaybackStates } from '@/contexts/ProfileContext';
import { fastStore } from '@/device/storage';
import { log } from '@/utils/log';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { applyPathProgress, buildPathFromCollection } from './paths';
import { realPathToMock } from './realPathAdapters';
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
    updateCurrentPath(profileId, path.contentGroupId);
}

/** A path that is not among the recommended ones. */
export async function loadPathById(
  contentGroupId: string,
  finishedLessonIds: readonly string[],
  playbackStates: PlaybackStates,
): Promise<PathCardModel | undefined> {
  try {
    const collection = await getContentGroupById(contentGroupId);
    const path = collection && (await buildPathFromCollection(collection));
    return path && realPathToMock(applyPathProgress([path], finishedLessonIds, playbackStates)[0]);
  } catch (error) {
    log('[loadPathById]', error);
    return undefined;
  }
}

/** The member's first own choice of a path counts towards their level. */
export async function markExplicitPathPick(profileId?: string, pathSelectedAt?: number) {
  if (profileId && !pathSelectedAt && (await markPathSelected(profileId))) requestLevelRefresh();
}
