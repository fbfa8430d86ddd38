import { notifications } from '@/device/notifications';
import type { TimeOfDay } from '@/device/pickers/types';
import { clock } from '@/utils/clock';
import { addDaysToDate } from '@/utils/dateFormat';
import { log } from '@/utils/log';
import { currentUser } from './auth';
import { memberStore } from './memberStores';

export const DAILY_REMINDER_CHANNEL_ID = 'daily-reminder';
export const DAILY_REMINDER_COPY = {
  title: 'Keep your streak going',
  body: 'Open KELO today to stay on track.',
};
export const DEFAULT_REMINDER_TIME: TimeOfDay = { hour: 20, minute: 0 };

/** Notifications are set for tomorrow and the day after. No more follow until the member sets the reminder again. */
const DAYS_AHEAD = [1, 2];

/** `timestamps`: when the notifications are due. */
type Reminder = TimeOfDay & { timestamps: number[] };

const store = memberStore('dailyReminder');
const keyOf = (userId: string) => `daily_reminder_${userId}`;
const notificationId = (userId: string, index: number) => `${DAILY_REMINDER_CHANNEL_ID}-${userId}-${index}`;

export function getReminderState(): Reminder | undefined {
  const user = currentUser();
  try {
    const reminder = user && JSON.parse(store.getString(keyOf(user.uid)) || 'null');
    return Array.isArray(reminder?.timestamps) ? reminder : undefined;
  } catch {
    return undefined;
  }
}

export function getReminderStatus() {
  const reminder = getReminderState();
  const { hour, minute } = reminder ?? DEFAULT_REMINDER_TIME;
  return { isSet: !!reminder?.timestamps.some((time) => time > clock.now()), hour, minute };
}

async function setNotifications(userId: string, timestamps: readonly number[]) {
  for (const [index, at] of timestamps.entries())
    if (at > clock.now())
      await notifications.schedule({
        id: notificationId(userId, index),
        ...DAILY_REMINDER_COPY,
        at,
        channel: { id: DAILY_REMINDER_CHANNEL_ID, name: 'Daily reminder' },
      });
}

/**
 * Takes back the notifications of a member who has signed out. The reminder itself is kept until they sign in again.
 */
export async function restDailyReminder(userId: string) {
  const ids = DAYS_AHEAD.map((_, index) => notificationId(userId, index));
  await Promise.allSettled(ids.map((id) => notifications.cancel(id)));
}

/** Sets the notifications again that are still to come, once their member has signed in again. */
export async function resumeDailyReminder() {
  const user = currentUser();
  const reminder = getReminderState();
  if (!user || !reminder) return;
  await setNotifications(user.uid, reminder.timestamps).catch((error) =>
    log('[REMINDER]', 'The daily reminder did not come back', error),
  );
}

export async function cancelDailyReminder() {
  const user = currentUser();
  if (!user) return;
  await restDailyReminder(user.uid);
  store.delete(keyOf(user.uid));
}

/** Replaces the member's reminder. "denied": only the system's settings can allow notifications now. */
export async function scheduleDailyReminder(
  hour: number,
  minute: number,
): Promise<'scheduled' | 'denied' | 'error'> {
  const user = currentUser();
  if (!user) return 'error';
  try {
    if ((await notifications.askPermission()) !== 'granted') return 'denied';
    await cancelDailyReminder();
    const timestamps = DAYS_AHEAD.map((days) =>
      addDaysToDate(clock.now(), days).setHours(hour, minute, 0, 0),
    );
    await setNotifications(user.uid, timestamps);
    store.set(keyOf(user.uid), JSON.stringify({ hour, minute, timestamps }));
    return 'scheduled';
  } catch (error) {
    log('[REMINDER]', 'The daily reminder was not set', error);
    // One of the two notifications may have been set before the other one failed.
    await restDailyReminder(user.uid);
    return 'error';
  }
}
