/*
 * Connects the sources of links with the logic in createDeepLinks and offers the outcome to the
 * screens through DeepLinksContext. Links from the link service, addresses opened by the system
 * and tapped notifications all end in the same links object, whose store makes this component
 * render again when actions or an expert request are waiting.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { DeepLinksContext } from '@/contexts/DeepLinksContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { DEEPLINK_PREFIX } from '@/defines';
import { watchOpeningLinks } from '@/device/links/opening';
import { useStable } from '@/hooks/useStable';
import { listenForServiceLinks } from '@/services/linkService';
import { useStore } from '@/utils/createStore';
import { addAttributionProvidersAndDeepLinking } from './addAttributionProvidersAndDeepLinking';
import { createDeepLinks } from './createDeepLinks';

export function DeepLinksProvider({ children }: PropsWithChildren) {
  const { newCIONotificationDeepLinkParams: pushed, clearNewCIONotificationDeepLinkParams: clearPushed } =
    use(NotificationsContext);
  // Built at each render, but createDeepLinks sees just the object of the first one. So the
  // functions pass through useStable instead of being handed over directly.
  const helpers = {
    sendEvent: useStable(use(AnalyticsContext).sendEvent),
    getLatestAvailableSurveyData: useStable(use(TabsDataContext).getLatestAvailableSurveyData),
    onUpdateFirstInteractionInfo: useStable(use(ProfileContext).onUpdateFirstInteractionInfo),
    setIsLoading: useStable(use(ActivityIndicatorContext).setIsLoading),
    showToast: useStable(use(ToastContext).showToast),
  };
  // Made once for as long as the provider is mounted, since it holds the waiting actions and the
  // memory of recent links.
  const [links] = useState(() => createDeepLinks(helpers));
  const deeplinkActions = useStore(links.store, (state) => state.deeplinkActions);
  const pendingExpertMedia = useStore(links.store, (state) => state.pendingExpertMedia);

  useEffect(() => {
    void addAttributionProvidersAndDeepLinking();
    const releases = [
      listenForServiceLinks((report) => void links.onServiceLink(report)),
      watchOpeningLinks(DEEPLINK_PREFIX, links.onTreatRawDeeplink),
    ];
    // Both subscriptions end with the effect; otherwise a provider mounted anew would treat each
    // link twice.
    return () => releases.forEach((release) => release());
  }, [links]);

  useEffect(() => {
    if (!pushed) return;
    // Cleared before it is treated, so that the same push isn't taken up again when the effect
    // next runs.
    clearPushed();
    links.treatNotification(pushed);
  }, [links, pushed, clearPushed]);

  return (
    <DeepLinksContext value={{ ...links.value, deeplinkActions, pendingExpertMedia }}>
      {children}
    </DeepLinksContext>
  );
}
