import { use, useState } from 'react';

import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getFavoritesData } from '@/api/profile/favorites';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { groupItem } from './myList';

type Saved = { groups: ContentGroup[]; isWhole: boolean };

/** One by one, the newest first: for when the backend's own list says nothing. */
async function readGroups(groupIds: readonly string[]): Promise<Saved | ProjectError> {
  const answers = await Promise.all([...groupIds].reverse().map((id) => getContentGroupById.orError(id)));
  const groups = answers.filter((group): group is ContentGroup => !!group && !isProjectError(group));
  const failure = answers.find(isProjectError);
  return failure && !groups.length ? failure : { groups, isWhole: !failure };
}

/** The collections and bundles that the member saved. */
export function useRealMyList() {
  const { currentProfile, currentProfileRef, updateProfileSavedItems } = use(ProfileContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { id: profileId, savedItems: savedIds = [], savedItemsSavedAt } = currentProfile ?? {};
  const [removedIds, setRemovedIds] = useState<readonly string[]>([]);

  const key = savedIds.length ? JSON.stringify([profileId, savedIds, savedItemsSavedAt]) : undefined;
  const { data, state, retry } = useLoad(key, async () => {
    const sections = await getFavoritesData(saveSignedUrls);
    const list: ContentGroup[] = sections.find(({ type }) => type === 'savedContentGroups')?.list ?? [];
    return list.length ? { groups: list, isWhole: true } : readGroups(savedIds);
  });
  // Half an answer takes nothing from what is known.
  const groups = (useLastData(data?.isWhole ? data : undefined, profileId) ?? data)?.groups;

  // The backend's list may still hold what was just removed.
  const isShown = ({ id }: ContentGroup) => id && (savedIds.includes(id) || !removedIds.includes(id));
  const shown = new Map(
    (savedIds.length ? (groups ?? []) : []).filter(isShown).map((group) => [group.id, group]),
  );
  const isMissing = key !== undefined && !groups;
  return {
    isLoading: isMissing && state === 'loading',
    hasFailed: (state === 'failed' || data?.isWhole === false) && savedIds.some((id) => !shown.has(id)),
    retry,
    items: [...shown.values()].map((group) => groupItem(group, savedIds, savedItemsSavedAt)),
    async removeFromList(contentGroupId: string) {
      setRemovedIds((held) => [...held, contentGroupId]);
      // The latest profile: the next one may go before the screen is drawn anew.
      const saved = currentProfileRef.current?.savedItems ?? [];
      return !(await updateProfileSavedItems(saved.filter((id) => id !== contentGroupId)));
    },
  };
}
