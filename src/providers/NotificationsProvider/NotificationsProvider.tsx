import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ToastContext } from '@/contexts/ToastContext';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { createNotifications } from './createNotifications';

export function NotificationsProvider({ children }: PropsWithChildren) {
  const helpers = {
    registerCustomerIoDevice: useStable(use(AnalyticsContext).registerCustomerIoDevice),
    showToast: useStable(use(ToastContext).showToast),
  };
  const [notifications] = useState(() => createNotifications(helpers));
  const newCIONotificationDeepLinkParams = useStore(notifications.store, (state) => state.linkParams);
  const fcmToken = useStore(notifications.store, (state) => state.fcmToken);
  useEffect(() => notifications.start(), [notifications]);

  return (
    <NotificationsContext value={{ ...notifications.value, newCIONotificationDeepLinkParams, fcmToken }}>
      {children}
    </NotificationsContext>
  );
}
