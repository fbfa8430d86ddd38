import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

const usualTexts = { added: 'Added to my list', removed: 'Removed from my list' };

/**
 * Whether a path, course or bundle is on the member's list, and the button that changes it. The older screens hand
 * `toggle` the group and where it is shown: a saving is then reported. A refused change is put back, and said, by
 * the profile.
 */
export function useSavedGroup(id: string | undefined, texts = usualTexts) {
  const { currentProfile, currentProfileRef, updateProfileSavedItems } = use(ProfileContext);
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  const { showToast } = use(ToastContext);
  const { sendEvent } = use(AnalyticsContext);

  async function toggle(shown?: { group: ContentGroup; context?: string }) {
    // Read from the ref: a second tap may come before the screen is drawn with the first one's change.
    const profile = currentProfileRef.current;
    if (!id || !profile) return;
    const saved = profile.savedItems ?? [];
    const isAdded = !saved.includes(id);
    const next = isAdded ? [...saved, id] : saved.filter((each) => each !== id);
    if (await updateProfileSavedItems(next)) return;

    showToast(isAdded ? texts.added : texts.removed);
    if (!isAdded) return;
    requestLevelRefresh();
    if (shown)
      void sendEvent(
        EVENTS.save_group({
          contentGroupType: shown.group.type,
          contentGroupTitle: shown.group.title,
          contentGroupId: id,
          context: shown.context || 'unknown',
          inALearningPath: contentGroupIsInAnyLearningPath(shown.group),
        }),
      );
  }

  return { isSaved: !!id && !!currentProfile?.savedItems?.includes(id), toggle };
}
