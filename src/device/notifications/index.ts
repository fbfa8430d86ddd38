import { Platform } from 'react-native';
import * as Native from 'expo-notifications';

import type { Notifications, PermissionStatus, PushData } from '@/device/notifications/types';
import { log } from '@/utils/log';

Native.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

function statusOf({ status, granted, canAskAgain }: Native.NotificationPermissionsStatus): PermissionStatus {
  if (granted) return 'granted';
  if (status === 'undetermined') return 'unknown';
  return canAskAgain ? 'denied' : 'doNotAsk';
}

const dataOf = ({ notification }: Native.NotificationResponse) => {
  const { content, trigger } = notification.request;
  // Android hands a remote message's values over with its trigger.
  const message = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  return { ...message, ...content.data } as PushData;
};

export const notifications = {
  permission: async () => statusOf(await Native.getPermissionsAsync()),
  askPermission: async () => statusOf(await Native.requestPermissionsAsync()),
  pushToken: async () => {
    try {
      const { data } = await Native.getDevicePushTokenAsync();
      return typeof data === 'string' && data ? data : undefined;
    } catch (error) {
      log('Push token error:', error);
      return undefined;
    }
  },
  onPushToken: (listener) => {
    const subscription = Native.addPushTokenListener(
      ({ data }) => typeof data === 'string' && listener(data),
    );
    return () => subscription.remove();
  },
  onTapped: (listener) => {
    const opening = Native.getLastNotificationResponse();
    if (opening) {
      Native.clearLastNotificationResponse();
      listener(dataOf(opening));
    }
    const subscription = Native.addNotificationResponseReceivedListener((response) =>
      listener(dataOf(response)),
    );
    return () => subscription.remove();
  },
  schedule: async ({ id, title, body, at, channel }) => {
    if (Platform.OS === 'android')
      await Native.setNotificationChannelAsync(channel.id, {
        name: channel.name,
        importance: Native.AndroidImportance.HIGH,
      });
    await Native.scheduleNotificationAsync({
      identifier: id,
      content: { title, body },
      trigger: { type: Native.SchedulableTriggerInputTypes.DATE, date: at, channelId: channel.id },
    });
  },
  cancel: (id) => Native.cancelScheduledNotificationAsync(id),
} satisfies Notifications;
