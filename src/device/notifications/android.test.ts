/*
 * Walks one loaded copy of the notifications module through its permission states on Android:
 * never asked, refused, granted. The mocked system answers from one shared object, so changing
 * that object changes what the system says.
 */
import { PermissionsAndroid, Platform } from 'react-native';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outside variables
 * only when their names begin with "mock".
 */
const mockSystem = { status: 'denied', granted: false, canAskAgain: true };
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => {},
  getPermissionsAsync: async () => mockSystem,
}));

/** From Android 13 on the system says "denied" also when nobody was ever asked. */
it('tells who was never asked from who said no', async () => {
  // The platform has to be set before the module is loaded below, because the module decides only
  // once, while loading, whether Android must be asked.
  Object.defineProperty(Platform, 'OS', { value: 'android' });
  Object.defineProperty(Platform, 'Version', { value: 34 });
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
  const { notifications } = jest.requireActual<typeof import('./index')>('./index');

  expect(await notifications.permission()).toBe('unknown');
  expect(await notifications.askPermission()).toBe('denied');
  expect(request.mock.lastCall?.[1]?.title).toBe('Enable Notifications');
  expect(await notifications.permission()).toBe('denied');
  // A grant counts at once, without another call of `askPermission`.
  Object.assign(mockSystem, { status: 'granted', granted: true });
  expect(await notifications.permission()).toBe('granted');
});
