import { use, useEffect, useState } from 'react';

import { updateOnboardTutorialProgress } from '@/api/profile';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useStable } from '@/hooks/useStable';
import { countOnboardSteps, hasStep, ONBOARD_ALL_DONE_MASK, storedMask } from './steps';

/** After the last step the banner still says what comes next, and then goes. */
const SHOWN_MS = 2500;
const FADE_MS = 450;

/** What the member has done of the first steps on the feed, here or on another device: it stands in the profile. */
export function useOnboardTutorial() {
  const { currentProfile, currentProfileRef, setCurrentProfile } = use(ProfileContext);
  const profileId = currentProfile?.id;
  const doneMask = storedMask(currentProfile?.onboardTutorial);
  /** The last step was done just now, and here. */
  const [farewell, setFarewell] = useState<'shown' | 'fading'>();

  useEffect(() => {
    if (!farewell) return undefined;
    const isShown = farewell === 'shown';
    const timer = setTimeout(() => setFarewell(isShown ? 'fading' : undefined), isShown ? SHOWN_MS : FADE_MS);
    return () => clearTimeout(timer);
  }, [farewell]);

  const complete = useStable((step: number) => {
    const profile = currentProfileRef.current;
    const held = storedMask(profile?.onboardTutorial);
    if (!profile || hasStep(held, step)) return;
    const mask = held | (1 << step);
    if (mask === ONBOARD_ALL_DONE_MASK) setFarewell('shown');
    const onboardTutorial = { doneMask: mask, doneSteps: countOnboardSteps(mask) };
    setCurrentProfile({ ...profile, onboardTutorial });
    void updateOnboardTutorialProgress(profile.id, onboardTutorial);
  });

  return {
    isReady: !!profileId,
    doneMask,
    isHidden: doneMask === ONBOARD_ALL_DONE_MASK && !farewell,
    isFading: farewell === 'fading',
    complete,
  };
}

export type OnboardTutorialState = ReturnType<typeof useOnboardTutorial>;
