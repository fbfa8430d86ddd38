import { use, useEffect } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { currentUser } from '@/services/auth';

/** Somebody is signed in but the profile is missing, for instance after a slow start: it is read again. */
export function useHydrateProfile() {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const userId = currentUser()?.uid;
  useEffect(() => {
    if (userId && !currentProfile) refreshProfile('v2-hydrate').catch(() => undefined);
  }, [userId, currentProfile, refreshProfile]);
}
