import type { ContentGroup } from '@/api/contentGroup/types';
import { BUILD_VERSION } from '@/constants';
import { DAY_MS } from '@/utils/dateFormat';

/** From this build on mentors are announced before their courses are out, and so long before. */
const FIRST_TO_ANNOUNCE = 376;
const ANNOUNCED_FOR_MS = 7 * DAY_MS;

/** Who stands where in the loop: the chosen category first, or else whoever is about to come, then who is new. */
export function loopOrder(
  groups: readonly ContentGroup[],
  categoryId: string | undefined,
  now: number,
  build = Number(BUILD_VERSION),
): ContentGroup[] {
  const releaseOf = ({ authorInfo }: ContentGroup) => authorInfo?.releaseDate || 0;
  const shown = groups.filter((group) => {
    const release = releaseOf(group);
    return !release || (build >= FIRST_TO_ANNOUNCE && release < now + ANNOUNCED_FOR_MS);
  });
  const rankOf = (group: ContentGroup) => {
    if (categoryId) return group.authorInfo?.categoryId === categoryId ? 0 : 1;
    if (releaseOf(group) > now) return 0;
    return group.authorInfo?.isNew ? 1 : 2;
  };
  const isAnnounced = (group: ContentGroup) => !categoryId && releaseOf(group) > now;
  return shown.sort(
    (one, other) => rankOf(one) - rankOf(other) || (isAnnounced(one) ? releaseOf(other) - releaseOf(one) : 0),
  );
}
