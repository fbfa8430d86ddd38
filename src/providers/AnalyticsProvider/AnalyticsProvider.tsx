import { useEffect, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { watchAppPresence } from '@/device/appState';
import { createAnalytics } from './createAnalytics';
import { EVENTS } from './defines';

/**
 * Made once, outside the component: the services must not start again when the interface is built anew after a failure.
 */
const analytics = createAnalytics();

export function AnalyticsProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    analytics.start();
    return watchAppPresence(
      (presence) => presence === 'active' && void analytics.value.sendEvent(EVENTS.did_open_app()),
    );
  }, []);

  return <AnalyticsContext value={analytics.value}>{children}</AnalyticsContext>;
}
