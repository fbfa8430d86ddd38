import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNavigation } from '@react-navigation/native';

import type { Profile } from '@/api/profile/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { ToastContext } from '@/contexts/ToastContext';
import { stay } from '@/navigation/whereabouts';
import type { OnboardingParams } from '@/navigation/routes';
import { EVENTS, type OnboardingStepInputs } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';
import { storeAnswer } from './storeAnswer';

export type OnboardingStep = {
  route: keyof OnboardingParams;
  /** As reports name it; without one the step isn't reported. */
  screenName?: string;
  /** Before the step's lines in the log. */
  tag: string;
  /** Notes in the profile which version of the onboarding was begun. */
  isFirst?: boolean;
};

/**
 * What every step of every flow does. When it opens, the profile remembers it as the place to resume at, and a report
 * goes out. `goOn` runs the way forward: a refused answer or anything else that fails is told, and the step stays.
 */
export function useOnboardingStep({ route, screenName, tag, isFirst }: OnboardingStep) {
  const navigation = useNavigation();
  const { currentProfile } = use(ProfileContext);
  const { getOnboardingVersionText } = use(RemoteConfigContext);
  const { sendEvent } = use(AnalyticsContext);
  const { showToast, clearToasts } = use(ToastContext);
  const [isBusy, setBusy] = useState(false);
  const isGoing = useRef(false);
  const { id, targetCampaign } = currentProfile ?? {};

  const report = (details: Omit<OnboardingStepInputs, 'screenName'>) => {
    if (screenName)
      void sendEvent(EVENTS.onboarding_step({ screenName, signUpCampaign: targetCampaign, ...details }));
  };

  const open = useEffectEvent(async (profileId: string) => {
    if (isFirst) {
      await storeAnswer(profileId, 'onboardingVersion', getOnboardingVersionText());
      await storeAnswer(profileId, 'currentStep', route);
    } else void storeAnswer(profileId, 'currentStep', route);
    report({ completed: false });
  });

  useEffect(() => {
    // Only the step on screen is stored. One that lies beneath it would make the member resume at a step that is done.
    if (id && navigation.isFocused()) void open(id);
  }, [id, targetCampaign, navigation]);

  // A message about this step must not stand over the next one.
  useEffect(() => navigation.addListener('blur', clearToasts), [navigation, clearToasts]);

  /** `missing` is what the member is told in place of going on. */
  async function goOn(way: (profile: Profile) => unknown, missing?: string) {
    if (!currentProfile || isGoing.current) return;
    if (missing) {
      showToast(missing);
      return;
    }
    isGoing.current = true;
    const isHere = stay();
    try {
      const going = way(currentProfile);
      if (going instanceof Promise) setBusy(true);
      await going;
    } catch (error) {
      log(tag, 'Not gone on:', error);
      if (isHere()) showToast('Something went wrong. Please try again.');
    }
    isGoing.current = false;
    setBusy(false);
  }

  /** For `goOn`: stops the way when the answer is refused, or the member has gone back meanwhile. */
  async function save(field: string, value: unknown) {
    const isHere = stay();
    if (id && !(await storeAnswer(id, field, value))) throw new Error(`${field} was refused`);
    if (!isHere()) throw new Error('The step was left');
  }

  return { isBusy, report, goOn, save };
}
