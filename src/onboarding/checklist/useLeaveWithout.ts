import { use, useEffect, useEffectEvent } from 'react';
import { useNavigation } from '@react-navigation/native';

import type { OnboardingChecklist } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { enterShell } from '@/navigation/navigationRef';

/** Closes a sheet of the checklist as soon as it is known that the member has none. */
export function useLeaveWithout(checklist?: OnboardingChecklist | null) {
  const navigation = useNavigation();
  const isKnown = !!use(ProfileContext).currentProfile;
  const leave = useEffectEvent(() => (navigation.canGoBack() ? navigation.goBack() : enterShell()));
  useEffect(() => {
    if (isKnown && !checklist) leave();
  }, [isKnown, checklist]);
}
