/*
 * Gives the caller a press handler that opens the details screen and reports it, or undefined
 * while there is no current path.
 */
import { use } from 'react';
import { useNavigation } from '@react-navigation/native';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

/** To the details of the member's growth path; undefined without one. */
export function useOpenPathDetails() {
  const { currentLearningPath: path } = use(TabsDataContext);
  const { sendEvent } = use(AnalyticsContext);
  const { navigate } = useNavigation();
  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (!path) return undefined;
  return () => {
    navigate('LearningPathDetails');
    // The event isn't awaited, so navigation doesn't depend on its outcome.
    void sendEvent(EVENTS.lp_open({ lpIdentifier: path.id, lpDisplayName: path.displayName }));
  };
}
