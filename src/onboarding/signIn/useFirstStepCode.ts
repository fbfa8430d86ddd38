import { use, useEffect } from 'react';

import { RemoteConfigContext, type OnboardingEntryScreen } from '@/contexts/RemoteConfigContext';

const flows: Record<OnboardingEntryScreen, () => Promise<unknown>> = {
  NewOnboardingV40Step1: () => import('@/onboarding/v40/steps'),
  NewOnboardingV35Step1: () => import('@/onboarding/v35/steps'),
  NewOnboardingStep1: () => import('@/onboarding/v30/steps'),
  OnboardingSteps: () => import('@/onboarding/first/OnboardingSteps'),
};

/** The first step comes right after the sign-up: its code is fetched while the form is filled in. */
export function useFirstStepCode() {
  const entry = use(RemoteConfigContext).getOnboardingEntryScreen();
  useEffect(() => {
    // Whatever fails here is fetched again when it is needed.
    flows[entry]().catch(() => {});
  }, [entry]);
}
