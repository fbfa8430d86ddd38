/*
 * Connects the onboarding model to React and publishes its operations, choice lists and selected
 * goal through context. The model is made once per mount and its store drives the rendering, so a
 * new pillar brings its own goals along. The store holds built-in lists from the start, and
 * loadChoices runs when a profile id appears or changes.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { OnboardingContext, type OnboardingContextValue } from '@/contexts/OnboardingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { STORAGE_KEYS } from '@/defines';
import { fastStore, ProjectStorage } from '@/device/storage';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { createOnboarding } from './createOnboarding';
import { ONBOARDING_MAX_STEPS, ONBOARDING_MOTIVATED_STEP_TYPE, ONBOARDING_STEPS_DATA } from './defines';

export function OnboardingProvider({ children }: PropsWithChildren) {
  const { currentProfile, currentProfileRef } = use(ProfileContext);
  const { getOnboardingVersionText } = use(RemoteConfigContext);
  // The model keeps the object of the mount. The profile is read from the ref at the time of the
  // call, so a submission sees the member of that moment.
  const helpers = {
    answers: fastStore('onboarding'),
    profile: useStable(() => currentProfileRef.current),
    sendEvent: useStable(use(AnalyticsContext).sendEvent),
    refreshData: useStable(use(TabsDataContext).refreshData),
    showToast: useStable(use(ToastContext).showToast),
  };
  const [{ store, operations, loadChoices }] = useState(() => createOnboarding(helpers));
  const { famousPeople, pillars, goals, pillar, selectedGoal } = useStore(store, (state) => state);

  // React calls the function once for the initial state, so the version written to storage stays
  // that of the mount.
  const [version] = useState(getOnboardingVersionText);
  useEffect(() => {
    if (version) void ProjectStorage.setItem(STORAGE_KEYS.onboardingVersion, version);
  }, [version]);

  const profileId = currentProfile?.id;
  // The effect depends on the id alone, so other changes to the profile do not load the lists
  // again.
  useEffect(() => {
    if (profileId) void loadChoices(profileId);
  }, [loadChoices, profileId]);

  // Without a pillar, or with one that has no group of goals, pillarGoals is an empty list.
  const value: OnboardingContextValue = {
    ...operations,
    famousPeople: famousPeople.responses,
    pillars: pillars.responses,
    pillarGoals: (pillar && goals[pillar]?.responses) || [],
    onboardingStepsData: ONBOARDING_STEPS_DATA,
    maxSteps: ONBOARDING_MAX_STEPS,
    lastStepType: ONBOARDING_MOTIVATED_STEP_TYPE,
    selectedGoal,
  };
  return <OnboardingContext value={value}>{children}</OnboardingContext>;
}
