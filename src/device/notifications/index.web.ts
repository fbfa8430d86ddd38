/*
 * Shows reminders in a browser, with one timer of the page for each id. Pushes and taps don't
 * exist here: there is no token, and those listeners are never called. The map of timers is shared
 * by `schedule`, which replaces a waiting timer of the same id, and `cancel`.
 */
import { clock } from '@/utils/clock';
import type { Notifications, PermissionStatus } from './types';

const statuses: Record<NotificationPermission, PermissionStatus> = {
  default: 'unknown',
  granted: 'granted',
  denied: 'doNotAsk',
};
const isKnown = 'Notification' in window;

const timers = new Map<string, number>();
/** A browser's timer runs out at once when it is set to more than this. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

const cancel = async (id: string) => {
  // For an id without a timer this clears undefined, which browsers ignore.
  window.clearTimeout(timers.get(id));
  timers.delete(id);
};
const never = () => () => {};

export const notifications = {
  permission: async () => (isKnown ? statuses[Notification.permission] : 'doNotAsk'),
  askPermission: async () => (isKnown ? statuses[await Notification.requestPermission()] : 'doNotAsk'),
  pushToken: async () => undefined,
  onPushToken: never,
  onTapped: never,
  schedule: async ({ id, title, body, at }) => {
    await cancel(id);
    // A time that has passed waits 0 ms: with `at` 1000 and the clock at 5000, the difference of
    // -4000 becomes 0.
    const wait = Math.min(Math.max(at - clock.now(), 0), LONGEST_WAIT_MS);
    const show = () => {
      timers.delete(id);
      // The permission is read when the timer runs out, so one given or withdrawn after scheduling
      // counts.
      if (isKnown && Notification.permission === 'granted') new Notification(title, { body, tag: id });
    };
    timers.set(id, window.setTimeout(show, wait));
  },
  cancel,
} satisfies Notifications;
