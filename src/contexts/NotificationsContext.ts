import { createContext } from 'react';

import type { PermissionStatus } from '@/device/notifications/types';
import { later, nothing } from './defaults';

export type NotificationPermissionStatus = {
  allowed: boolean;
  /** "unknown": the member was never asked. */
  status: PermissionStatus;
  platform: string;
  /** The answer in the system's own words. */
  nativeStatus: string;
};

export type PushTokenInfo = { token: string; deviceName: string };

export const INVALID_PERMISSIONS_STATUS: NotificationPermissionStatus = {
  allowed: false,
  status: 'denied',
  platform: 'android',
  nativeStatus: 'unknown',
};

export type NotificationsContextValue = {
  /** What the last tapped push asks for, until the deep links take it. */
  newCIONotificationDeepLinkParams?: Record<string, string>;
  /** Asks nobody. Where pushes are allowed, the device is registered for them before it answers. */
  justCheckForNotificationsPermissions: () => Promise<NotificationPermissionStatus>;
  /** Shows the system's question; nothing unless it was answered with yes. */
  askForNotificationsPermissions: () => Promise<PushTokenInfo | undefined>;
  clearNewCIONotificationDeepLinkParams: () => void;
  /** The device's address for pushes of the members' network. */
  fcmToken?: string;
};

export const notificationsDefaults: NotificationsContextValue = {
  newCIONotificationDeepLinkParams: undefined,
  justCheckForNotificationsPermissions: async () => INVALID_PERMISSIONS_STATUS,
  askForNotificationsPermissions: later,
  clearNewCIONotificationDeepLinkParams: nothing,
  fcmToken: undefined,
};

export const NotificationsContext = createContext(notificationsDefaults);
