/*
 * Holds the state and the steps of the review request. A check opens the modal and records the
 * prompt in the profile at once, so declining counts towards the limit just as accepting does.
 * From there handleReview goes on to the store, or handleClose ends it, and each reports its own
 * event.
 */
import { use, useState } from 'react';

import { updateProfileAppStoreReview } from '@/api/profile';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { STORE_PAGES } from '@/defines';
import { storeReview } from '@/device/review';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { warn } from '@/utils/log';
import { shouldShowAppStoreReviewModal } from './shouldShowAppStoreReviewModal';

/**
 * Asks for a review in the store. `AppStoreReviewModal` first asks whether the member wants to write one, because the
 * systems show the store's own prompt only a few times a year.
 */
export function useAppStoreReview() {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { sendEvent } = use(AnalyticsContext);
  const [showReviewModal, setShowReviewModal] = useState(false);

  async function checkAndShowReviewModal() {
    if (!currentProfile || !shouldShowAppStoreReviewModal(currentProfile)) return;
    setShowReviewModal(true);
    // With 2 prompts on record this stores 3, and the rule, which needs fewer than 3, refuses from
    // then on. The next check reads currentProfile again, which is why the profile is refreshed
    // after the write.
    const count = (currentProfile.appStoreReview?.count ?? 0) + 1;
    await updateProfileAppStoreReview(currentProfile.id, { count, lastPromptAt: clock.date() });
    await refreshProfile();
    void sendEvent(EVENTS.review_pre_prompt_view({ count }));
  }

  // The modal is closed before the store is asked, so the two don't overlap. Where the store's
  // prompt isn't available, its page opens instead; an error from either way is logged and goes no
  // further.
  async function handleReview() {
    void sendEvent(EVENTS.review_pre_prompt_accepted());
    setShowReviewModal(false);
    try {
      if (await storeReview.isAvailable()) {
        void sendEvent(EVENTS.native_review_prompt_triggered());
        await storeReview.ask();
      } else {
        await storeReview.openPage(STORE_PAGES);
      }
    } catch (error) {
      warn('Review flow failed:', error);
    }
  }

  function handleClose() {
    void sendEvent(EVENTS.review_pre_prompt_dismissed());
    setShowReviewModal(false);
  }

  return { showReviewModal, checkAndShowReviewModal, handleReview, handleClose };
}
