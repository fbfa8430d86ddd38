/*
 * Runs the feed's data code against a started backend, signed in as a demo member. For each test
 * the backend is reset, a device is made and the member signs in through start. A test opens a
 * feed, lets it load and compares what composeFeed makes of its store before and after. Switches
 * make single backend functions fail, which shows what the feed keeps, asks for anew or does
 * without.
 */
import type { AppConfiguration } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import { createDevice, launch } from '@/services/testing/nodeServices';
import { startBackend, type Backend } from '../../../backend/startBackend';

/** The home feed's data against the backend and its demo world. */
const load = () => ({
  ...jest.requireActual<typeof import('@/api/homeFeed')>('@/api/homeFeed'),
  ...jest.requireActual<typeof import('@/api/homeFeed/ahead')>('@/api/homeFeed/ahead'),
  ...jest.requireActual<typeof import('./createFeed')>('./createFeed'),
  ...jest.requireActual<typeof import('./composeFeed')>('./composeFeed'),
  ...jest.requireActual<typeof import('./fallbackDaily')>('./fallbackDaily'),
  log: jest.requireActual<typeof import('@/utils/log')>('@/utils/log'),
});

let backend: Backend;
let device: ReturnType<typeof createDevice>;
let services: ReturnType<typeof launch>;
let feedCode: ReturnType<typeof load>;

/**
 * Also called in the middle of a test to play a restart: the device stays the same, so what was
 * kept on it is still there.
 */
async function start() {
  services = launch(backend.url, device);
  feedCode = load();
  feedCode.log.captureLog(() => {});
  const { auth, GoogleAuthProvider, makeUpToken, signInWithCredential } = services;
  const credential = GoogleAuthProvider.credential(makeUpToken('google', 'nora.ellenby@example.com'));
  await signInWithCredential(auth(), credential);
}

beforeAll(async () => {
  backend = await startBackend();
});
beforeEach(async () => {
  backend.reset({ scenario: 'established' });
  device = createDevice();
  await start();
});
afterEach(() => services.auth().signOut());
afterAll(() => backend.close());

/**
 * Shared by the feeds that open makes; the first test reads its last call to see which lessons had
 * their URLs handed over.
 */
const saveSignedUrls = jest.fn();
function open(memberId = 'member-established') {
  const feed = feedCode.createFeed({ isBootstrapMode: true, memberId, saveSignedUrls });
  // Without picks in the tabs, today's session has to come from the feed's own store.
  const noTabs = { tabsData: { tabs: {} }, isFetching: false };
  // Composes the store's state of that moment at each call, so results from before and after a
  // step can be compared.
  return { ...feed, shown: () => feedCode.composeFeed(feed.store.get(), noTabs, true) };
}
const fail = (...names: string[]) => names.forEach((name) => backend.switches.set(`fail:${name}`, true));
const idsOf = (list: readonly { id: string }[]) => list.map(({ id }) => id);

it('fills every section from one answer, and opens on it the next time', async () => {
  const feed = open();
  expect(feed.shown()).toMatchObject({ isShowingSkeleton: true, isLoadingDaily: true });
  await feed.start();
  const first = feed.shown();
  expect(first).toMatchObject({ isLoading: false, isLoadingDaily: false, isDailyFallback: false });
  expect(first.dailyKeloLesson?.id).toBe('lesson-small-steps');
  expect(first.reflectionsSource?.reflections).toHaveLength(3);
  expect(first.expertVideos[0].short.videoUrl).toMatch(/^http/);
  expect(saveSignedUrls.mock.lastCall[0]).toHaveProperty('lesson-small-steps');
  // Another member on the same device must not see what was kept for this one.
  expect(open('member-new').shown().hasContent).toBe(false);

  // After the restart the one answer and the single lists fail, so what is shown next comes from
  // the device.
  await start();
  fail(
    'getHomeFeedBootstrap',
    'getUnreadChronologicalSessions',
    'getTopRankedSessions',
    'getTrendingExperts',
  );
  const again = open();
  const kept = again.shown();
  expect(kept).toMatchObject({ isShowingSkeleton: false, isFeedFresh: false, isDailyFallback: false });
  expect(idsOf(kept.unreadSessions)).toEqual(idsOf(first.unreadSessions));
  // Compared as text, which also covers the order of the groups and the dates in them, since Date
  // objects turn into ISO texts.
  expect(JSON.stringify(kept.newLessons)).toBe(JSON.stringify(first.newLessons));

  // Starting with failing requests ends the loading and leaves the kept sections in place, without
  // reporting a failure.
  await again.start();
  expect(again.shown()).toMatchObject({ isLoading: false, isFeedFresh: true, hasFailed: false });
  expect(again.shown().dailyKeloLesson?.id).toBe(first.dailyKeloLesson?.id);
  expect(idsOf(again.shown().topRankedSessions)).toEqual(idsOf(first.topRankedSessions));
});

it.each([
  [
    'fail',
    {
      daily: null,
      newLessons: [],
      recentlyPlayed: [],
      failedSections: ['daily', 'newLessons', 'recentlyPlayed'],
    },
  ],
  ['are missing', { daily: undefined, newLessons: undefined, recentlyPlayed: undefined }],
  [
    'come damaged',
    { daily: { lesson: { id: 'l' }, collection: {} }, newLessons: {}, recentlyPlayed: 'none' },
  ],
])('keeps the sections that %s, and shows no past session for today’s', async (_, sections) => {
  const feed = open();
  await feed.start();
  const { dailyKeloLesson, newLessons, recentlyPlayed } = feed.shown();
  // Proves that the three sections are filled before they are spoilt; with empty ones the
  // comparison at the end would say nothing.
  expect([dailyKeloLesson?.id, newLessons.length > 0, recentlyPlayed.length > 0]).toEqual([
    'lesson-small-steps',
    true,
    true,
  ]);

  // Taken before the spy is set: a call of globalThis.fetch inside the mock would end up in the
  // mock again.
  const ask = globalThis.fetch;
  const spoilt = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    const answer = await ask(...request);
    // Other requests pass unchanged, so only the one answer is spoilt.
    if (!answer.url.includes('getHomeFeedBootstrap')) return answer;
    const { result } = await answer.json();
    // The body can be read only once, so a new response is built. Turning it into JSON drops
    // undefined values but keeps null, which is how the row with undefined sections gives an
    // answer that lacks them.
    return Response.json({ result: { ...result, data: { ...result.data, ...sections } } });
  });
  await feed.refetchHomeFeed();
  spoilt.mockRestore();
  expect(feed.store.get()).toMatchObject({ fallbackDaily: {}, isFallbackSettled: true });
  // The sections from before are still shown, and today's session isn't marked as a past one.
  expect(feed.shown()).toMatchObject({ dailyKeloLesson, newLessons, recentlyPlayed, isDailyFallback: false });
});

it('opens on what start-up has asked for, unless it is old or of somebody else', async () => {
  const { clock } = jest.requireActual<typeof import('@/utils/clock')>('@/utils/clock');
  // Opens a new feed without starting it, so it can be fresh only through an answer that was asked
  // for ahead.
  const isFilled = () => open().shown().isFeedFresh;
  await feedCode.askForFeedAhead();
  const feed = open();
  const first = feed.shown();
  expect(first).toMatchObject({ isLoading: false, isFeedFresh: true, isDailyFallback: false });
  fail('getHomeFeedBootstrap');
  await feed.start();
  // Compared by identity: the start leaves the very same lesson object in place while the one
  // answer fails.
  expect(feed.shown().dailyKeloLesson).toBe(first.dailyKeloLesson);
  backend.switches.set('fail:getHomeFeedBootstrap', false);
  // The first feed has used up the answer, so a second one opens without it.
  expect(isFilled()).toBe(false);

  await feedCode.askForFeedAhead();
  // One minute later the answer is too old to open on.
  clock.set(clock.now() + 60_000);
  expect(isFilled()).toBe(false);

  await feedCode.askForFeedAhead();
  const { auth, GoogleAuthProvider, makeUpToken, signInWithCredential } = services;
  // The answer was asked for by the member signed in before, so it must not fill a feed after the
  // change.
  const credential = GoogleAuthProvider.credential(makeUpToken('google', 'iris.tavenor@example.com'));
  await signInWithCredential(auth(), credential);
  expect(isFilled()).toBe(false);
});

it('reads each list on its own when the one answer fails', async () => {
  // Only the one answer fails; the functions for the single lists still work.
  fail('getHomeFeedBootstrap');
  const feed = open();
  await feed.start();
  const { unreadSessions, topRankedSessions, expertVideos, needsFallback, reflectionsSource } = feed.shown();
  expect([unreadSessions, topRankedSessions, expertVideos].map((list) => list.length > 0)).toEqual([
    true,
    true,
    true,
  ]);
  // The single lists bring no session for today, so the feed asks for a past one, and the
  // reflections are marked for their fallback too.
  expect([needsFallback, reflectionsSource?.shouldFallback]).toEqual([true, true]);

  // The first attempt fails and leaves no session. The second one, with the switches cleared, gets
  // it: a failure isn't kept as the day's result.
  fail('getDailyKeloCollectionForLessonIds');
  await feed.loadFallback();
  expect(feed.shown().dailyKeloLesson).toBeUndefined();
  backend.switches.clear();
  await feed.loadFallback();
  expect(feed.shown()).toMatchObject({ isDailyFallback: true, needsFallback: false });
  expect(feed.shown().dailyKeloLesson?.id).not.toBe('lesson-small-steps');
  expect(feed.shown().dailyKeloCollection?.subType).toBe('dailyKelo');

  // A pick of today that comes with the tabs takes the place of the past session, but not while
  // the tabs are marked as old.
  const today = { subType: 'dailyKelo', data: [{ id: 'today' }] } as ContentGroup;
  const tabs = {
    tabsData: { tabs: {}, todaysPicks: { list: [today] } } as AppConfiguration,
    isFetching: false,
  };
  const withTabs = (areTabsOld: boolean) =>
    feedCode.composeFeed(feed.store.get(), { ...tabs, areTabsOld }, true);
  expect(withTabs(false)).toMatchObject({ dailyKeloLesson: { id: 'today' }, isDailyFallback: false });
  expect(withTabs(true).isDailyFallback).toBe(true);
});

it('grows a pool until the backend has no more', async () => {
  const feed = open();
  await feed.start();
  const before = feed.shown().unreadSessions;
  expect(await feed.topUpUnreadSessions()).toBe(true);
  const after = feed.shown().unreadSessions;
  // What was there before stays at the beginning and in its order; new sessions are added behind
  // it.
  expect(idsOf(after).slice(0, before.length)).toEqual(idsOf(before));
  // The loop has no body: each call adds to the pool, until one answers false.
  while (await feed.topUpUnreadSessions());
  const all = idsOf(feed.shown().unreadSessions);
  // A set drops repeated ids, so equal sizes mean that no session was added twice.
  expect(new Set(all).size).toBe(all.length);
});

it('plays the clips of a mentor, and takes a dismissed session away', async () => {
  // Without an answer, taking the first expert throws here and the test fails at once.
  const [{ authorId }] = (await feedCode.getTrendingExperts())!;
  const clips = await feedCode.getMentorBonusClips(authorId);
  expect(clips[0]).toMatchObject({ authorId, videoUrl: expect.stringMatching(/^http/) });

  const [first] = (await feedCode.getUnreadChronologicalSessions())!;
  expect(await feedCode.recordHomeFeedEvent(first.id, 'dismiss')).toBe(true);
  // Asks the backend again, so the session is missing from its answer and not just hidden on the
  // device.
  expect(idsOf((await feedCode.getUnreadChronologicalSessions())!)).not.toContain(first.id);
  expect(await feedCode.getFeedReflections()).toHaveLength(3);
});
