import { use, useEffect } from 'react';

import { DeepLinksContext } from '@/contexts/DeepLinksContext';
import { ProfileContext } from '@/contexts/ProfileContext';

/** For the screens that are a member's home: does what a link asked for before they were there. */
export function useDeeplinkActions() {
  const { deeplinkActions, checkAndRunDeeplinkActions } = use(DeepLinksContext);
  const { currentProfile } = use(ProfileContext);
  useEffect(() => {
    if (currentProfile && deeplinkActions.length) void checkAndRunDeeplinkActions(currentProfile);
  }, [currentProfile, deeplinkActions, checkAndRunDeeplinkActions]);
}
