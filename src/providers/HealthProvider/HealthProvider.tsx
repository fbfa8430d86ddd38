/*
 * Provides one health object to the tree below and has its connection checked and reported at
 * mount and whenever the member's id changes.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { HealthContext } from '@/contexts/HealthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useStable } from '@/hooks/useStable';
import { createHealth } from './createHealth';

export function HealthProvider({ children }: PropsWithChildren) {
  const { currentProfile } = use(ProfileContext);
  const setUserProperty = useStable(use(AnalyticsContext).setUserProperty);
  // Made once per mount, because the object remembers in a closure whether access was granted. A
  // new one would begin unauthorised.
  const [health] = useState(() => createHealth({ setUserProperty }));

  const memberId = currentProfile?.id;
  useEffect(() => {
    void health.updateUserHealthProperty();
  }, [health, memberId]);

  return <HealthContext value={health.value}>{children}</HealthContext>;
}
