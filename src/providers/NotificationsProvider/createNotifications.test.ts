/*
 * Checks where a tapped push leads, when the device is registered, and how failed listeners are
 * retried. The links, device and navigation modules are mocked, and the tests drive the model
 * through the callbacks it handed to those mocks. Fake timers hold back the half-second wait and
 * the retries until a test advances the clock.
 */
import { openAddress } from '@/device/links';
import { notifications } from '@/device/notifications';
import type { PushData } from '@/device/notifications/types';
import { navigationRef } from '@/navigation/navigationRef';
import { captureLog } from '@/utils/log';
import { createNotifications } from './createNotifications';

jest.mock('@/device/links');
jest.mock('@/device/notifications', () => ({
  notifications: {
    permission: jest.fn(),
    askPermission: jest.fn(),
    pushToken: jest.fn(),
    onPushToken: jest.fn(() => () => {}),
    onTapped: jest.fn(() => () => {}),
  },
}));
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: {
    isReady: jest.fn(),
    getRootState: jest.fn(),
    navigate: jest.fn(),
    addListener: jest.fn(() => () => {}),
  },
}));

const device = jest.mocked(notifications);
const navigation = jest.mocked(navigationRef);
/**
 * The names become the root routes, and no names at all means that navigation is not ready yet.
 */
const show = (...names: string[]) => {
  navigation.isReady.mockReturnValue(names.length > 0);
  navigation.getRootState.mockReturnValue({ routes: names.map((name) => ({ name })) } as never);
  // The model listens to both 'ready' and 'state', so its handler runs twice here. With a post
  // waiting, the second run just restarts the timer.
  for (const [, listener] of navigation.addListener.mock.calls) (listener as () => void)();
};

function setUp() {
  const helpers = { registerCustomerIoDevice: jest.fn(async () => {}), showToast: jest.fn() };
  const model = createNotifications(helpers);
  const release = model.start();
  // The last handler given to onTapped belongs to the newest model, so tap reaches the model of
  // this setUp until another one is made.
  const tap = (data: PushData) => device.onTapped.mock.lastCall?.[0](data);
  return { ...model, helpers, release, tap };
}

beforeAll(() => captureLog(() => {}));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // This comes after the mocks are cleared, so no listener of an earlier test is called.
  show('RedesignPreview');
});
afterEach(() => jest.useRealTimers());

const post = { eventName: 'post.created', communityId: 'body', postId: 'p1' };
const network = ['App', { screen: 'Network', params: { communityId: 'body', postId: 'p1' } }];

it('opens the post that a push is about', () => {
  setUp().tap(post);
  expect(navigation.navigate.mock.calls).toEqual([network]);
});

it('keeps a post until the member is inside', async () => {
  // Navigation is not ready, so the tap can only store the post.
  show();
  setUp().tap(post);
  show('Onboarding');
  await jest.advanceTimersByTimeAsync(1000);
  expect(navigation.navigate).not.toHaveBeenCalled();
  show('RedesignPreview');
  await jest.advanceTimersByTimeAsync(500);
  // The post has opened 500 ms after the preview appeared and no longer waits. One more change of
  // screens must not open it again.
  show('RedesignPreview', 'App');
  await jest.advanceTimersByTimeAsync(500);
  expect(navigation.navigate.mock.calls).toEqual([network]);
});

// Each row names what must happen: an address opened, parameters stored, or a toast shown. A field
// left out means that it must not happen. The link inside push wins over the one beside it, broken
// percent encoding is logged without a toast, and an empty eventName leaves neither a post nor a
// link.
it.each<[PushData, { page?: string; params?: object; isTold?: boolean }]>([
  [{ link: 'https://example.org' }, { page: 'https://example.org' }],
  [{ push: { link: 'https://a.example' }, link: 'https://b.example' }, { page: 'https://a.example' }],
  [{ CIO: { push: { link: 'kelo://push?open_content=calm' } } }, { params: { open_content: 'calm' } }],
  [{ link: 'kelo://other' }, { isTold: true }],
  [{ link: 'http-evil://x' }, { isTold: true }],
  [{ link: 'kelo://push?a=%E0%A4%A' }, {}],
  [{ ...post, eventName: '' }, {}],
])('a push of %j', (data, { page, params, isTold = false }) => {
  const { tap, store, helpers } = setUp();
  tap(data);
  expect(jest.mocked(openAddress).mock.calls).toEqual(page ? [[page]] : []);
  expect(store.get().linkParams).toEqual(params);
  expect(helpers.showToast).toHaveBeenCalledTimes(isTold ? 1 : 0);
  expect(navigation.navigate).not.toHaveBeenCalled();
});

it('registers the device only when pushes are allowed', async () => {
  device.pushToken.mockResolvedValue('token');
  const { value, store, helpers } = setUp();
  device.permission.mockResolvedValue('unknown');
  expect(await value.justCheckForNotificationsPermissions()).toMatchObject({
    allowed: false,
    status: 'unknown',
  });
  // This status gives allowed false, so the token is never asked for and the result is undefined.
  device.askPermission.mockResolvedValue('doNotAsk');
  expect(await value.askForNotificationsPermissions()).toBeUndefined();
  expect(device.pushToken).not.toHaveBeenCalled();

  device.askPermission.mockResolvedValue('granted');
  expect(await value.askForNotificationsPermissions()).toMatchObject({ token: 'token' });
  expect(helpers.registerCustomerIoDevice).toHaveBeenCalledWith('token');
  expect(store.get().fcmToken).toBe('token');
});

it('hears of taps while tokens are out of reach, and tries again until it is released', async () => {
  // Clearing the mocks' calls does not undo this implementation, so it would also throw in a test
  // added below.
  device.onPushToken.mockImplementation(() => {
    throw new Error('not ready');
  });
  const { release, tap } = setUp();
  tap(post);
  expect(navigation.navigate.mock.calls).toEqual([network]);
  await jest.advanceTimersByTimeAsync(100);
  // The first try fails during start and the second at 100 ms. The wait doubles, so a third would
  // come at 300 ms, well inside the second that follows the release.
  expect(device.onPushToken).toHaveBeenCalledTimes(2);
  release();
  await jest.advanceTimersByTimeAsync(1000);
  expect(device.onPushToken).toHaveBeenCalledTimes(2);
});
