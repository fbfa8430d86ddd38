/*
 * Checks how one call to analytics spreads over product analytics, messaging, backend analytics
 * and attribution, which are all mocked. Fake timers control the two delays that matter:
 * messaging's late start, behind which its calls wait in line, and the five seconds in which
 * repeated openings count once. Most tests therefore begin with `started`, which moves past the
 * first delay. The last two tables test the pure helpers for names and values.
 */
import { parseProfile } from '@/api/profile/parser';
import type { Profile } from '@/api/profile/types';
import { attribution } from '@/services/attribution';
import { currentUser } from '@/services/auth';
import { backendAnalytics } from '@/services/backendAnalytics';
import { messaging } from '@/services/messaging';
import { productAnalytics } from '@/services/productAnalytics';
import { clock } from '@/utils/clock';
import { captureLog } from '@/utils/log';
import { convertValueToStringOrNull, createAnalytics, getFullName } from './createAnalytics';
import { EVENTS } from './defines';

jest.mock('@/api/appHandoff');
jest.mock('@/services/attribution');
jest.mock('@/services/auth');
jest.mock('@/services/backendAnalytics');
jest.mock('@/services/facebookEvents');
jest.mock('@/services/messaging');
jest.mock('@/services/productAnalytics');

const services = [attribution, backendAnalytics, messaging, productAnalytics];
/**
 * Runs waiting promise callbacks and timers that are due, without moving the clock on.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);

beforeAll(() => captureLog(() => {}));
beforeEach(() => {
  // Months count from 0, so 11 is December. The date is made in local time, which lets the
  // formatted texts below match in every time zone.
  jest.useFakeTimers({ now: new Date(2025, 11, 20, 6, 35) });
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but keeps their behaviour. Setting each answer again
  // undoes a rejection that an earlier test left behind.
  for (const service of services)
    for (const call of Object.values(service)) jest.mocked(call as () => Promise<void>).mockResolvedValue();
  jest.mocked(currentUser).mockReturnValue({ uid: 'nora' });
});
afterEach(() => {
  clock.reset();
  jest.useRealTimers();
});

/** Analytics whose messaging service runs already. */
async function started() {
  const analytics = createAnalytics();
  analytics.start();
  // By this time the messaging service has been started, so its calls no longer wait and a test
  // sees them after `settled`.
  await jest.advanceTimersByTimeAsync(3000);
  return analytics.value;
}

it('puts the time, the build, the device and the member under the properties of every event', async () => {
  const { sendEvent } = await started();
  // The event brings its own `build`, to prove that the common properties lie underneath and do
  // not replace it.
  await sendEvent({ name: 'tried', action: 'Ups & downs', build: 'own' });
  await settled();
  const [, sent] = jest.mocked(messaging.track).mock.calls[0];
  expect(sent).toMatchObject({
    day: 'Dec 20, 2025',
    now: 'Sat Dec 20, 2025 6:35AM',
    kelo_device_id: expect.stringMatching(/^\d{20}$/),
    event_user_id: 'nora',
    action: 'Ups & downs',
    build: 'own',
  });
  // Product analytics gets the same properties with "&" spelled out and the member's id added,
  // while messaging got the text unchanged.
  expect(productAnalytics.track).toHaveBeenCalledWith('tried', {
    ...sent,
    action: 'Ups and downs',
    $distinct_id: 'nora',
  });
  // Not every event goes to backend analytics: this one does not, whereas the sign-up further down
  // does.
  expect(backendAnalytics.logEvent).not.toHaveBeenCalled();
});

it('keeps calls to the messaging service in line until its start has ended, even in a failure', async () => {
  // A failed start must still release the line, or every later call would wait for good.
  jest.mocked(messaging.start).mockRejectedValue(new Error('no key'));
  const calls: string[] = [];
  jest.mocked(messaging.identify).mockImplementation(async () => void calls.push('identify'));
  jest.mocked(messaging.clearIdentity).mockImplementation(async () => void calls.push('clear'));
  const analytics = createAnalytics();
  analytics.start();
  await analytics.value.identifyUser('nora');
  analytics.value.logOutAnalytics();
  await settled();
  // Messaging has heard nothing yet, while product analytics already knows the member: only
  // messaging waits.
  expect(calls).toEqual([]);
  expect(productAnalytics.identify).toHaveBeenCalledWith('nora');

  await jest.advanceTimersByTimeAsync(3000);
  // The order matters. If clearing came first, the member would remain identified after logging
  // out.
  expect(calls).toEqual(['identify', 'clear']);
  // A second start of the same analytics must not start the service again.
  analytics.start();
  await jest.advanceTimersByTimeAsync(3000);
  expect(messaging.start).toHaveBeenCalledTimes(1);
});

it('counts one opening in five seconds, whoever reports it', async () => {
  const { sendEvent } = await started();
  const open = () => sendEvent(EVENTS.did_open_app());
  // Two reports at the same moment count once, so the opening must be noted before anything is
  // awaited.
  await Promise.all([open(), open()]);
  await jest.advanceTimersByTimeAsync(4999);
  // At 4999 ms the report is still dropped. It does not restart the five seconds either, because
  // the one at 5000 ms counts.
  await open();
  expect(productAnalytics.track).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  await open();
  expect(productAnalytics.track).toHaveBeenCalledTimes(2);
});

it('tells all four services of a sign-up, although one of them fails', async () => {
  const { sendEvent } = await started();
  // The failure must neither reject `sendEvent` nor keep the event from the others.
  jest.mocked(productAnalytics.track).mockRejectedValue(new Error('down'));
  await sendEvent(EVENTS.did_signup());
  await settled();
  expect(messaging.track).toHaveBeenCalledTimes(1);
  expect(backendAnalytics.logEvent).toHaveBeenCalledWith('did_signup', expect.anything());
  // Attribution gets two events for one sign-up, in this order.
  expect(jest.mocked(attribution.logEvent).mock.calls).toEqual([
    ['af_complete_registration', { af_registration_method: '' }],
    ['ACCOUNT_CREATION', {}],
  ]);
});

it('keeps empty values from backend analytics only', async () => {
  const { setUserProperty } = await started();
  setUserProperty({ name: 'user_health', value: '' });
  setUserProperty({ name: 'count', value: 12 });
  await settled();
  expect(productAnalytics.setPerson).toHaveBeenCalledWith({ user_health: '' });
  expect(messaging.setAttributes).toHaveBeenCalledWith({ user_health: '' });
  // The empty value is missing here though the other two services received it, and the number 12
  // arrives as text.
  expect(jest.mocked(backendAnalytics.setUserProperty).mock.calls).toEqual([['count', '12']]);
});

/**
 * The campaign already on the profile shows that a new one is appended to the list and does not
 * replace it.
 */
const member = parseProfile(
  { finishedLessons: [], signUpDate: '2024-01-02T00:00:00.000Z', campaigns: ['spring'] },
  'nora',
) as Profile;

it.each([
  [undefined, ['first_open_time', 'sign_up_date']],
  [
    'summer',
    ['first_open_time', 'sign_up_date', 'sign_up_campaign', 'last_campaign', 'last_campaign_at', 'campaigns'],
  ],
])('notes where a member came from, with the campaign %s', async (campaign, names) => {
  const { updateFirstInteractionProperties } = await started();
  await updateFirstInteractionProperties(member, campaign);
  await settled();
  // Attributes may be sent in several calls. Merging the arguments of all calls keeps the order in
  // which names first came, and the next line compares that order too.
  const attributes = Object.assign({}, ...jest.mocked(messaging.setAttributes).mock.calls.flat());
  expect(Object.keys(attributes)).toEqual(names);
  // Midnight UTC on 2 January 2024, in seconds since 1970 and written as text.
  expect(attributes.sign_up_date).toBe('1704153600');
  if (campaign) expect(attributes.campaigns).toEqual(['spring', 'summer']);
});

// A missing first name leaves no space in front, and no names at all give an empty text, not
// "undefined".
it.each([
  [{ firstName: 'Nora', lastName: 'Ellenby' }, 'Nora Ellenby'],
  [{ lastName: 'Ellenby' }, 'Ellenby'],
  [undefined, ''],
])('%j is called "%s"', (names, name) => expect(getFullName(names)).toBe(name));

// False and the empty text are values and stay as text. Null stays null, and a list, which has no
// plain text form here, becomes null too.
it.each([
  [12, '12'],
  [false, 'false'],
  ['', ''],
  [null, null],
  [[], null],
])('writes %j as %j', (value, text) => expect(convertValueToStringOrNull(value)).toBe(text));
