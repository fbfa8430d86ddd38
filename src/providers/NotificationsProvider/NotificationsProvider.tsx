/*
 * Gives the tree one notifications model for as long as the provider is mounted. The model begins
 * listening in the first effect. Once a profile id is known, a second effect schedules the token
 * registration and the resuming of the daily reminder. Two fields of the model's store reach the
 * context through subscriptions, next to the model's own operations. Outside React, a member
 * change puts the daily reminder to rest.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ToastContext } from '@/contexts/ToastContext';
import { afterIdle } from '@/device/animation/afterIdle';
import { useStable } from '@/hooks/useStable';
import { onMemberChange } from '@/services/auth';
import { useStore } from '@/utils/createStore';
import { createNotifications } from './createNotifications';

const reminders = () => import('@/services/dailyReminder');
const ignored = () => undefined;

onMemberChange((memberId) => void reminders().then((one) => one.restDailyReminder(memberId), ignored));

export function NotificationsProvider({ children }: PropsWithChildren) {
  const helpers = {
    registerCustomerIoDevice: useStable(use(AnalyticsContext).registerCustomerIoDevice),
    showToast: useStable(use(ToastContext).showToast),
  };
  // The initialiser runs for the mount alone, so the model keeps the helpers built then, although
  // that object is made anew on each render.
  const [notifications] = useState(() => createNotifications(helpers));
  const newCIONotificationDeepLinkParams = useStore(notifications.store, (state) => state.linkParams);
  const fcmToken = useStore(notifications.store, (state) => state.fcmToken);
  useEffect(() => notifications.start(), [notifications]);

  // The device's address for pushes may change, so it is sent at every start. The member is asked nothing.
  const memberId = use(ProfileContext).currentProfile?.id;
  // What afterIdle returns becomes the effect's cleanup, run when the member changes or the
  // provider unmounts.
  useEffect(() => {
    return memberId
      ? afterIdle(() => {
          void notifications.value.justCheckForNotificationsPermissions();
          void reminders().then((one) => one.resumeDailyReminder(), ignored);
        })
      : undefined;
  }, [memberId, notifications]);

  return (
    <NotificationsContext value={{ ...notifications.value, newCIONotificationDeepLinkParams, fcmToken }}>
      {children}
    </NotificationsContext>
  );
}
