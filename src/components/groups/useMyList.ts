/*
 * Tells whether a group is in the current profile's savedItems, and gives a toggle that writes the
 * changed list.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ToastContext } from '@/contexts/ToastContext';

export function useMyList({ id }: ContentGroup) {
  const { currentProfile, currentProfileRef, updateProfileSavedItems } = use(ProfileContext);
  const { showToast } = use(ToastContext);
  const isSaved = !!currentProfile?.savedItems?.includes(id);
  async function toggle() {
    // The id is taken out first, so adding it cannot store it twice.
    const others = (currentProfileRef.current?.savedItems ?? []).filter((other) => other !== id);
    // isSaved still holds the value from before the press, so true means the id was removed. A
    // truthy result skips the toast.
    if (await updateProfileSavedItems(isSaved ? others : [...others, id])) return;
    showToast(isSaved ? 'Removed from my list' : 'Added to my list');
  }
  return { isSaved, toggle: () => void toggle() };
}
