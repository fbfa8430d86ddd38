/*
 * Checks when sessions reach the health store: both a positive connection and the member's
 * recorded permission are needed, and a withdrawal or a refusal stops the writing. The health
 * store is mocked, while the permission goes through `ProjectStorage`, so each test starts by
 * clearing it.
 */
import { STORAGE_KEYS } from '@/defines';
import { healthStore } from '@/device/health';
import { ProjectStorage } from '@/device/storage';
import { clock } from '@/utils/clock';
import { captureLog } from '@/utils/log';
import { createHealth } from './createHealth';

jest.mock('@/device/health', () => ({
  healthStore: {
    name: 'googleFit',
    isConnected: jest.fn(),
    connect: jest.fn(),
    save: jest.fn(async () => {}),
  },
}));

const store = jest.mocked(healthStore);
const setUserProperty = jest.fn();

beforeAll(() => captureLog(() => {}));
beforeEach(async () => {
  // This clears the recorded calls but keeps the mocked answers, so each test sets the answers it
  // relies on.
  jest.clearAllMocks();
  await ProjectStorage.setItem(STORAGE_KEYS.healthPermissionStatus, undefined);
});
afterAll(clock.reset);

it('writes a session over its whole length, once the member has allowed it', async () => {
  const { value } = createHealth({ setUserProperty });
  // The store reports a connection, but no permission is recorded yet, so the save below must do
  // nothing.
  store.isConnected.mockResolvedValue(true);
  await value.isHealthConnected();
  await value.saveDataToHealth('calm', 'Calm', 600);
  expect(store.save).not.toHaveBeenCalled();

  store.connect.mockResolvedValue(true);
  expect(await value.requestHealthPermission()).toBe(true);
  expect(await value.areHealthPermissionsRequested()).toBe(true);
  expect(setUserProperty).toHaveBeenLastCalledWith({ name: 'user_health', value: 'googleFit' });
  // The session ends at 10:10 and lasted 600 seconds, which is ten minutes, so it must start at
  // 10:00 and the minutes are 0.
  const end = new Date(2027, 2, 19, 10, 10);
  clock.set(end.getTime());
  await value.saveDataToHealth('calm', 'Calm', 600);
  const { start } = store.save.mock.calls[0][0];
  expect(start.getMinutes()).toBe(0);
  // A length that is no number is dropped, so the count stays at the one save from before.
  await value.saveDataToHealth('calm', 'Calm', NaN);
  expect(store.save).toHaveBeenCalledTimes(1);
});

it('stops writing when access was withdrawn in the health store', async () => {
  // With the permission already recorded, only the failed connection check can hold the save back.
  await ProjectStorage.setItem(STORAGE_KEYS.healthPermissionStatus, 'true');
  const health = createHealth({ setUserProperty });
  store.isConnected.mockRejectedValue(new Error('gone'));
  await health.updateUserHealthProperty();
  expect(setUserProperty).toHaveBeenCalledWith({ name: 'user_health', value: '' });
  await health.value.saveDataToHealth('calm', 'Calm', 600);
  expect(store.save).not.toHaveBeenCalled();
});

it('leaves everything as it was when the member refuses', async () => {
  const { value } = createHealth({ setUserProperty });
  store.connect.mockResolvedValue(false);
  expect(await value.requestHealthPermission()).toBe(false);
  expect(await value.areHealthPermissionsRequested()).toBe(false);
  // A refusal also leaves the analytics property untouched.
  expect(setUserProperty).not.toHaveBeenCalled();
});
