import { getContentGroupById } from '@/api/contentGroup';
import { markPathSelected } from '@/api/profile';
import { reader } from '@/api/reader';
import { fastStore } from '@/device/storage';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { tryToBuildPath, type UserPath } from './paths';
import type { PathCardModel } from './types';

/** The path that the member chose last in this run: the Paths tab shows it without reading it. */
let remembered: PathCardModel | undefined;

// Earlier releases kept the path on the device, where the next member who signed in got it as well.
try {
  fastStore('currentPath').clear();
} catch {
  // A leftover that can't be emptied harms nobody.
}

/** Nothing when the member's path is another one by now. */
export const getRememberedPath = (contentGroupId?: string) =>
  remembered?.contentGroupId === contentGroupId ? (remembered ?? null) : null;

export function rememberPath(path: PathCardModel) {
  remembered = path;
}

/** The path of a collection. Undefined when it is gone, which is not the same as one that could not be read. */
export async function loadPathById(contentGroupId: string): Promise<UserPath | ProjectError | undefined> {
  const collection = await getContentGroupById.orError(contentGroupId);
  const path = !collection || isProjectError(collection) ? collection : await tryToBuildPath(collection);
  // Refused: members may no longer see this path. It counts as gone, because asking again wouldn't help.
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
