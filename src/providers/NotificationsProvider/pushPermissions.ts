/*
 * Translates the device's permission statuses into the shape the context uses, for a silent check
 * as well as for the system's question, and pairs a push token with the device's name. A failed
 * device call is logged and answered with the refused status, so callers get a status in either
 * case.
 */
import { Platform } from 'react-native';

import { DEVICE_NAME } from '@/constants';
import {
  INVALID_PERMISSIONS_STATUS,
  type NotificationPermissionStatus,
  type PushTokenInfo,
} from '@/contexts/NotificationsContext';
import { notifications } from '@/device/notifications';
import type { PermissionStatus } from '@/device/notifications/types';
import { log } from '@/utils/log';

/**
 * Only 'granted' counts as allowed. 'doNotAsk' becomes 'never_ask_again' in nativeStatus, while
 * status keeps the original word.
 */
const answer = (status: PermissionStatus): NotificationPermissionStatus => ({
  allowed: status === 'granted',
  status,
  platform: Platform.OS,
  nativeStatus: status === 'doNotAsk' ? 'never_ask_again' : status,
});

const refused = { ...INVALID_PERMISSIONS_STATUS, platform: Platform.OS };

/** Asks nobody. */
export const hasPermissionsAction = () =>
  notifications.permission().then(answer, (error) => {
    log('hasPermissionsAction error:', error);
    return refused;
  });

/** Shows the system's question. */
export const requestPermissionsAction = () =>
  notifications.askPermission().then(answer, (error) => {
    log('requestPermissionsAction error:', error);
    return refused;
  });

export const parsePushTokenFromRawToken = async (token?: string): Promise<PushTokenInfo | undefined> =>
  token ? { token, deviceName: await DEVICE_NAME } : undefined;
