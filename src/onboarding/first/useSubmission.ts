import { use } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { OnboardingContext, type OnboardingAnswers } from '@/contexts/OnboardingContext';
import { ToastContext } from '@/contexts/ToastContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { FIREBASE_EVENTS } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';

/** Hands the answers in. False, and a message, when they were not taken: they stay on the device. */
export function useSubmission() {
  const { onSubmitOnboardingData } = use(OnboardingContext);
  const { sendFirebaseEvent } = use(AnalyticsContext);
  const { showToast } = use(ToastContext);

  return async (answers: OnboardingAnswers) => {
    const isTaken = await onSubmitOnboardingData(answers).catch((error: unknown) => {
      log('[ONBOARDING]', 'Error during onboarding completion:', error);
      return false;
    });
    if (!isTaken) {
      showToast('Something went wrong. Please try again.');
      return false;
    }
    void sendFirebaseEvent(FIREBASE_EVENTS.onboarding_completed());
    // This note lets the home open the checklist once by itself.
    void ProjectStorage.setItem(STORAGE_KEYS.firstHomeVisitAfterOnboardingActiveSubscription, 'false');
    return true;
  };
}
