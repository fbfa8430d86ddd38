/*
 * Handles the permission to notify, the push token, taps and reminders on phones, by way of
 * expo-notifications. Loading the module already installs the handler for notifications that come
 * while the application is open. On newer Android the system's answer is combined with a stored
 * flag, which `askPermission` sets and `permission` reads. The functions that listen return one
 * that removes their subscription.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import * as Native from 'expo-notifications';

import { fastStore } from '@/device/storage';
import { log } from '@/utils/log';
import type { Notifications, PermissionStatus, PushData } from './types';

/**
 * A trigger can be null or come without a type, so both are ruled out before the type is compared.
 */
const isRemote = ({ request: { trigger } }: Native.Notification) =>
  !!trigger && 'type' in trigger && trigger.type === 'push';

Native.setNotificationHandler({
  // While the application is open, pushes are shown on iOS only. Reminders are shown on both.
  handleNotification: async (notification) => {
    const isPush = isRemote(notification);
    if (isPush) log('[NOTIFICATIONS]', 'A push came while the application was open');
    const isShown = Platform.OS === 'ios' || !isPush;
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    };
  },
});

/**
 * From Android 13 on the member has to be asked. Android answers "denied" also when they never were, so we remember
 * that ourselves.
 */
const mustAskAndroid = Platform.OS === 'android' && Number(Platform.Version) >= 33;
const memory = fastStore('notifications');

const RATIONALE = {
  title: 'Enable Notifications',
  message: 'Receive Kelo news and messages on your mobile device',
  buttonPositive: 'Enable',
  buttonNegative: 'Dismiss',
};

/**
 * The flag is set only after the request has been answered. If the request throws, the flag stays
 * as it was, and a member who was never asked still counts as "unknown".
 */
async function askAndroid(): Promise<PermissionStatus> {
  const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
  const answer = await PermissionsAndroid.request(POST_NOTIFICATIONS, RATIONALE);
  memory.set('asked', true);
  return answer === 'never_ask_again' ? 'doNotAsk' : answer;
}

/**
 * The order matters: `canAskAgain` is looked at only when there is no grant and the system has an
 * answer. Not granted, "denied" and `canAskAgain` false gives "doNotAsk".
 */
function statusOf({ status, granted, canAskAgain }: Native.NotificationPermissionsStatus): PermissionStatus {
  if (granted) return 'granted';
  if (status === 'undetermined') return 'unknown';
  return canAskAgain ? 'denied' : 'doNotAsk';
}

const dataOf = ({ notification }: Native.NotificationResponse) => {
  const { content, trigger } = notification.request;
  // A push brings its values with the trigger: iOS as its payload, Android as a message.
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  // Later values win, so a key in `content.data` replaces the same key from the push. Spreading
  // undefined adds nothing: a notification that was no push gives its own data, or an empty
  // object.
  return { ...push?.payload, ...push?.remoteMessage?.data, ...content.data } as PushData;
};

/** iOS answers only once it has reached Apple's push service, which some networks block. */
const TOKEN_LIMIT_MS = 5000;

/**
 * Whichever settles first decides. The time limit doesn't stop the request itself, only the
 * waiting for it; an answer after that is ignored. The timer is cleared in either case, so that it
 * doesn't run on after a quick answer.
 */
function readToken() {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No answer yet')), TOKEN_LIMIT_MS);
  });
  return Promise.race([Native.getDevicePushTokenAsync(), late]).finally(() => clearTimeout(timer));
}

export const notifications = {
  permission: async () => {
    const status = statusOf(await Native.getPermissionsAsync());
    // Without the flag, a "denied" from Android becomes "unknown"; once `askAndroid` has set it,
    // the same answer stays "denied". A grant passes through whatever the flag says, as when it
    // was given in the system's settings.
    return mustAskAndroid && status !== 'granted' && !memory.getBoolean('asked') ? 'unknown' : status;
  },
  askPermission: async () =>
    mustAskAndroid ? askAndroid() : statusOf(await Native.requestPermissionsAsync()),
  pushToken: async () => {
    // A failure and a missed time limit both end as undefined, with the reason in the log only.
    // Callers needn't catch anything.
    try {
      const { data } = await readToken();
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
    const tell = (response: Native.NotificationResponse) => {
      // Otherwise expo-notifications would report the same tap again to the next listener.
      Native.clearLastNotificationResponse();
      listener(dataOf(response));
    };
    // The tap that opened the application came before anybody could listen, so it is asked for
    // here. The listener then runs before `onTapped` returns: it can't use the returned function
    // yet.
    const opening = Native.getLastNotificationResponse();
    if (opening) tell(opening);
    const subscription = Native.addNotificationResponseReceivedListener(tell);
    return () => subscription.remove();
  },
  schedule: async ({ id, title, body, at, channel }) => {
    // The reminder below names its channel by id, so the channel is set up first. If either step
    // fails, the promise rejects.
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
