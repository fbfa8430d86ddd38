/*
 * Tests the daily reminder against a map that plays the system's scheduled notifications, with a
 * clock set by hand and a mocked member.
 */
import { notifications } from '@/device/notifications';
import { clock } from '@/utils/clock';
import { captureLog } from '@/utils/log';
import { currentUser } from './auth';
import {
  getReminderStatus,
  restDailyReminder,
  resumeDailyReminder,
  scheduleDailyReminder,
} from './dailyReminder';

jest.mock('./auth', () => ({ currentUser: jest.fn(), onMemberChange: jest.fn() }));
jest.mock('@/device/notifications', () => ({
  notifications: { askPermission: jest.fn(), schedule: jest.fn(), cancel: jest.fn() },
}));
const { askPermission, schedule, cancel } = jest.mocked(notifications);

/**
 * Days past the month's end roll over: `at(32, 20)` is 1 February, 20:00.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2027, 0, day, hour, minute).getTime();
/** What the system holds. */
let set: Map<string, number>;

beforeAll(() => void captureLog(() => {}));
beforeEach(() => {
  set = new Map();
  askPermission.mockResolvedValue('granted');
  schedule.mockImplementation(async ({ id, at: time }) => void set.set(id, time));
  cancel.mockImplementation(async (id) => void set.delete(id));
  jest.mocked(currentUser).mockReturnValue({ uid: 'nora' });
  // Late on 30 January, so the two reminders fall on 31 January and 1 February.
  clock.set(at(30, 23));
});
afterEach(() => clock.reset());

it('reminds on the next two days, and then counts as not set', async () => {
  // The second call replaces this reminder, so only the times at 0:30 are left in the map.
  await scheduleDailyReminder(20, 0);
  expect(await scheduleDailyReminder(0, 30)).toBe('scheduled');
  expect([...set.values()]).toEqual([at(31, 0, 30), at(32, 0, 30)]);
  expect(getReminderStatus()).toEqual({ isSet: true, hour: 0, minute: 30 });

  // Reminders are kept per member: Iris has none and gets the default time of 20:00.
  jest.mocked(currentUser).mockReturnValue({ uid: 'iris' });
  expect(getReminderStatus()).toEqual({ isSet: false, hour: 20, minute: 0 });
  jest.mocked(currentUser).mockReturnValue({ uid: 'nora' });
  // Half an hour after the last notification: nothing is due any more, but the chosen time is
  // still given.
  clock.set(at(32, 1));
  expect(getReminderStatus()).toEqual({ isSet: false, hour: 0, minute: 30 });
});

it('rests while its member is signed out, and comes back with what is still due', async () => {
  await scheduleDailyReminder(20, 0);
  await restDailyReminder('nora');
  expect(set.size).toBe(0);
  // An hour after the first notification was due, so only the second one is set again.
  clock.set(at(31, 21));
  await resumeDailyReminder();
  expect([...set.values()]).toEqual([at(32, 20)]);
  expect(getReminderStatus().isSet).toBe(true);
});

it('says when it could not be set, and then leaves the one before', async () => {
  await scheduleDailyReminder(20, 0);
  askPermission.mockResolvedValue('doNotAsk');
  expect(await scheduleDailyReminder(9, 0)).toBe('denied');
  // A refusal returns before anything is cancelled, so both notifications at 20:00 remain.
  expect([set.size, getReminderStatus().hour]).toEqual([2, 20]);

  askPermission.mockResolvedValue('granted');
  // The first notification gets set and the second fails. The former reminder was cancelled before
  // that, and the half-made one is taken back, which leaves nothing.
  schedule.mockImplementationOnce(async ({ id, at: time }) => void set.set(id, time));
  schedule.mockRejectedValueOnce(new Error('No service'));
  expect(await scheduleDailyReminder(9, 0)).toBe('error');
  expect([set.size, getReminderStatus().isSet]).toEqual([0, false]);
});
