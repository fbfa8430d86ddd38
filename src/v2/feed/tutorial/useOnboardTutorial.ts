import { use, useEffect, useState } from 'react';

import { updateOnboardTutorialProgress } from '@/api/profile';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useStable } from '@/hooks/useStable';
import { countOnboardSteps, hasStep, ONBOARD_ALL_DONE_MASK, storedMask } from './steps';

/** After the last step the banner still says what comes next, and then goes. */
const SHOWN_MS = 2500;
const FADE_MS = 450;

/** What the member has done of the first steps on the feed, kept in the profile. */
export function useOnboardTutorial() {
  const { currentProfile, currentProfileRef, setCurrentProfile } = use(ProfileContext);
  const profileId = currentProfile?.id;
  const [state, setState] = useState({ of: undefined as string | undefined, doneMask: 0, isHidden: false });
  const [isFading, setFading] = useState(false);

  // Only the first profile of a member counts: after that the steps done here run ahead of it.
  if (state.of !== profileId) {
    const doneMask = storedMask(currentProfile?.onboardTutorial);
    setState({ of: profileId, doneMask, isHidden: doneMask === ONBOARD_ALL_DONE_MASK });
    setFading(false);
  }

  const { doneMask, isHidden } = state;
  const isLeaving = doneMask === ONBOARD_ALL_DONE_MASK && !isHidden;
  useEffect(() => {
    if (!isLeaving) return undefined;
    const fade = setTimeout(() => setFading(true), SHOWN_MS);
    const hide = setTimeout(() => setState((held) => ({ ...held, isHidden: true })), SHOWN_MS + FADE_MS);
    return () => {
      clearTimeout(fade);
      clearTimeout(hide);
    };
  }, [isLeaving]);

  const complete = useStable((step: number) => {
    const profile = currentProfileRef.current;
    if (!profileId || profile?.id !== profileId || hasStep(doneMask, step)) return;
    const mask = doneMask | (1 << step);
    setState((held) => ({ ...held, doneMask: held.doneMask | (1 << step) }));

    const stored = profile.onboardTutorial?.doneMask ?? 0;
    const merged = stored | mask;
    if (merged === stored) return;
    const onboardTutorial = { doneMask: merged, doneSteps: countOnboardSteps(merged) };
    setCurrentProfile({ ...profile, onboardTutorial });
    void updateOnboardTutorialProgress(profileId, merged, onboardTutorial.doneSteps);
  });

  return { isReady: !!profileId, doneMask, isHidden, isFading, complete };
}

export type OnboardTutorialState = ReturnType<typeof useOnboardTutorial>;
