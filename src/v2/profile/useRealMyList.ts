import { use } from 'react';

import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { ownRecords } from '@/api/ownRecords';
import { getFavoritesData } from '@/api/profile/favorites';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useRecords } from '@/hooks/useRecords';
import { isProjectError } from '@/utils/errors';
import { groupItem } from './myList';

/** One call lists all that the member has saved. If that list is empty, each group is read by itself. */
const getOwnGroups = ownRecords('own-groups', async (ids, receiveUrls?: SignedUrlReceiver) => {
  const sections = await getFavoritesData(receiveUrls);
  const list: ContentGroup[] = sections.find(({ type }) => type === 'savedContentGroups')?.list ?? [];
  if (list.length) return list.filter(({ id }) => id);
  const answers = await Promise.all(ids.map((id) => getContentGroupById.orError(id)));
  const groups = answers.filter((group): group is ContentGroup => !!group && !isProjectError(group));
  return groups.length ? groups : (answers.find(isProjectError) ?? []);
});

/** The collections and bundles that the member saved. */
export function useRealMyList() {
  const { currentProfile, currentProfileRef, updateProfileSavedItems } = use(ProfileContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { savedItems: savedIds = [], savedItemsSavedAt } = currentProfile ?? {};
  const { records: groups, ...load } = useRecords(getOwnGroups, savedIds, saveSignedUrls);
  return {
    ...load,
    items: savedIds
      .flatMap((id) => groups.get(id) ?? [])
      .map((group) => groupItem(group, savedIds, savedItemsSavedAt)),
    async removeFromList(contentGroupId: string) {
      // Read from the ref: the member may remove another group before the screen is drawn anew.
      const saved = currentProfileRef.current?.savedItems ?? [];
      return !(await updateProfileSavedItems(saved.filter((id) => id !== contentGroupId)));
    },
  };
}
