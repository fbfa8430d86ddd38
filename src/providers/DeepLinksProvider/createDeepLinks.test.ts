/*
 * Feeds links into createDeepLinks as the system and the link service would, and checks what it
 * stores, opens, reports and logs. Navigation, the reading of content groups and the opening of
 * addresses are mocked, while the storage is used to see what outlives a restart. Time is faked,
 * because several rules depend on how many milliseconds lie between two reports.
 */
import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Profile } from '@/api/profile/types';
import type { Survey } from '@/api/surveys/types';
import { STORAGE_KEYS } from '@/defines';
import { openAddress } from '@/device/links';
import { ProjectStorage } from '@/device/storage';
import { navigationRef } from '@/navigation/navigationRef';
import { captureLog } from '@/utils/log';
import { createDeepLinks } from './createDeepLinks';

jest.mock('@/api/contentGroup', () => ({ getContentGroupById: jest.fn() }));
jest.mock('@/device/links');
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: { isReady: () => true, navigate: jest.fn() },
}));
// Keeps the real configuration except for the host of the links, which must be the one in the
// expert addresses below.
jest.mock('@/projectConfig', () => {
  const config = jest.requireActual('@/projectConfig');
  config.ProjectConfig.branch.firstLink = 'go.example.org';
  return config;
});

const nora = { id: 'nora' } as Profile;
const navigate = jest.mocked(navigationRef.navigate);

/**
 * Each call makes new links with an empty store and no memory of earlier links. Unless a test
 * changes it, there is no survey to be had.
 */
function setUp() {
  const helpers = {
    sendEvent: jest.fn(async () => {}),
    getLatestAvailableSurveyData: jest.fn(async (): Promise<Survey | undefined> => undefined),
    onUpdateFirstInteractionInfo: jest.fn(async () => {}),
    setIsLoading: jest.fn(),
    showToast: jest.fn(),
  };
  const links = createDeepLinks(helpers);
  return { ...links, helpers, run: () => links.value.checkAndRunDeeplinkActions(nora) };
}

const logged: unknown[][] = [];
beforeAll(() => captureLog((_, parts) => logged.push(parts)));
beforeEach(() => {
  // Time must not start near 0, because lastServiceLink starts there: a system link at 0 would be
  // looked at after 2000 ms, within the 7000 ms in which a report of the service counts as the
  // same link.
  jest.useFakeTimers({ now: 1_000_000 });
  jest.clearAllMocks();
  logged.splice(0);
});
afterEach(() => jest.useRealTimers());
/**
 * Lets waiting promises and timers that are due run, without moving the time on.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);

it('does everything that a link asks for, the campaign first and the page last', async () => {
  const { onTreatRawDeeplink, run, helpers, store } = setUp();
  // The parameters stand in another order than the one in which they are acted on, so the order
  // can't come from the address.
  onTreatRawDeeplink('kelo://x?open_link=https%3A%2F%2Fexample.org&open_survey=true&campaign=spring');
  await settled();
  expect(helpers.sendEvent).toHaveBeenCalledWith({ name: 'did_trigger_deeplink', target_campaign: 'spring' });
  expect(await ProjectStorage.getItem(STORAGE_KEYS.deepLinkCampaign)).toBe('spring');

  await run();
  expect(helpers.showToast).toHaveBeenCalledWith('Your next survey is not available yet');
  expect(helpers.onUpdateFirstInteractionInfo).toHaveBeenCalledWith(nora, 'spring', 'deeplink');
  expect(openAddress).toHaveBeenCalledWith('https://example.org');
  expect(store.get().deeplinkActions).toEqual([]);
});

// Each case fails one check: two addresses that aren't web addresses, an id with a slash, an empty
// id, a survey value other than "true", a short with a slash beside a good author, and a broken
// percent escape.
it.each([
  'open_link=javascript%3Aalert(1)',
  'open_link=tel%3A112',
  'open_content=profiles%2Fnora',
  'open_content=',
  'open_survey=yes',
  'open_short=..%2Fx&author=a',
  'campaign=%E0%A4%A',
])('asks for nothing by %s', async (query) => {
  const { onTreatRawDeeplink, store } = setUp();
  onTreatRawDeeplink(`kelo://?${query}`);
  await settled();
  expect(store.get()).toEqual({ deeplinkActions: [] });
});

it('takes the overlay away and goes on with the rest when reading fails', async () => {
  const { onTreatRawDeeplink, run, helpers } = setUp();
  helpers.getLatestAvailableSurveyData.mockRejectedValue(new Error('offline'));
  onTreatRawDeeplink('kelo://?open_survey=true&open_content=gone');
  await run();
  // Exactly one pair, although the survey failed and the content was still to come.
  expect(helpers.setIsLoading.mock.calls).toEqual([[true], [false]]);
  expect(getContentGroupById).toHaveBeenCalledWith('gone');
  expect(navigate).not.toHaveBeenCalled();

  // A second link runs only if the first run has released isRunning.
  onTreatRawDeeplink('kelo://?open_content=next');
  await run();
  expect(getContentGroupById).toHaveBeenLastCalledWith('next');
});

describe('a group of sessions', () => {
  // Opens a link to the given group and returns the expert request that is left waiting, if there
  // is one.
  const open = async (group: Partial<ContentGroup>, isShellThere = false) => {
    jest.mocked(getContentGroupById).mockResolvedValue({ id: 'calm', ...group } as ContentGroup);
    const links = setUp();
    links.value.v2ShellActiveRef.current = isShellThere;
    links.onTreatRawDeeplink('kelo://?open_content=calm');
    await links.run();
    return links.store.get().pendingExpertMedia;
  };
  const opened = () => navigate.mock.calls.map(([name]) => name);

  // A bundle always gets its own screen. A collection does so when it has no author, or when the
  // shell isn't there.
  it.each([
    [{ type: 'bundle' }, true, 'BundleDetails'],
    [{ type: 'collection' }, true, 'CollectionDetails'],
    [{ type: 'collection', authorId: 'ada' }, false, 'CollectionDetails'],
  ] as const)('%j opens in its screen (shell: %s)', async (group, isShellThere, screen) => {
    expect(await open(group, isShellThere)).toBeUndefined();
    expect(opened()).toEqual([screen]);
  });

  it('opens at its expert in the shell, and in its screen when the expert is unknown', async () => {
    const request = await open({ type: 'collection', authorId: 'ada' }, true);
    expect(request).toMatchObject({ authorId: 'ada' });
    expect(opened()).toEqual([]);
    // Plays the part of a screen that doesn't find the expert: only now is the collection opened.
    request?.onNoMatch?.();
    expect(opened()).toEqual(['CollectionDetails']);
  });
});

it('acts on a click once, also after a restart', async () => {
  // The timestamp identifies the click and is stored as "17". The "$" marks a name that was set
  // when the link was made.
  const params = { '+clicked_branch_link': true, '+click_timestamp': 17, $open_survey: 'true' };
  const first = setUp();
  await first.onServiceLink({ params });
  expect(first.store.get().deeplinkActions).toEqual([{ type: 'openSurvey' }]);
  // Stands for a restart: the store and the variables are new, and just the stored click is left
  // to recognise the link by.
  const second = setUp();
  await second.onServiceLink({ params });
  expect(second.store.get().deeplinkActions).toEqual([]);
});

describe('a link to an expert', () => {
  const address = 'https://go.example.org/The-Mentor/short';
  // The link service reports an address that isn't one of its own links in this parameter.
  const report = { params: { '+clicked_branch_link': false, '+non_branch_link': address } };

  it('is taken from the system when the link service is silent', async () => {
    const { onTreatRawDeeplink, store } = setUp();
    onTreatRawDeeplink(address);
    // One millisecond before RAW_LINK_WAIT_MS is over, nothing may have been queued yet.
    await jest.advanceTimersByTimeAsync(1999);
    expect(store.get().pendingExpertMedia).toBeUndefined();
    await jest.advanceTimersByTimeAsync(1);
    expect(store.get().pendingExpertMedia).toEqual({ slug: 'thementor', mediaId: 'short' });
  });

  it('is taken once when both report it, and again later', async () => {
    const { onTreatRawDeeplink, onServiceLink, store, value } = setUp();
    onTreatRawDeeplink(address);
    await onServiceLink(report);
    value.clearPendingExpertMedia();
    // On the way the timer of the system's link fires at 2000 ms and gives way to the report at 0.
    // At 4999 ms the repeated report still falls within SAME_REQUEST_MS.
    await jest.advanceTimersByTimeAsync(4999);
    await onServiceLink(report);
    expect(store.get().pendingExpertMedia).toBeUndefined();
    // At 5000 ms the same address counts as a new request. The refused repetition before hasn't
    // prolonged the time.
    await jest.advanceTimersByTimeAsync(1);
    await onServiceLink(report);
    expect(store.get().pendingExpertMedia).toBeDefined();
  });
});

it('reports where an installation came from', async () => {
  const { onServiceLink, helpers } = setUp();
  await onServiceLink({
    params: { '+clicked_branch_link': false, '+is_first_session': true, '~channel': 'mail' },
  });
  expect(helpers.sendEvent).toHaveBeenCalledWith({ name: 'app_install', channel: 'mail' });
});

it('never logs the secret of a sign-in link', () => {
  setUp().onTreatRawDeeplink('fb123://authorize#access_token=SECRET');
  // Makes sure that the address was logged at all; otherwise the next expectation would prove
  // nothing.
  expect(JSON.stringify(logged)).toContain('fb123://authorize');
  expect(JSON.stringify(logged)).not.toContain('SECRET');
});
