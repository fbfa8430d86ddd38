import {
  getFeedThatCame,
  getHomeFeedBootstrap,
  getTopRankedSessions,
  getTrendingExperts,
  getUnreadChronologicalSessions,
} from '@/api/homeFeed';
import {
  HOME_FEED_BOOTSTRAP_SECTIONS,
  type ExpertVideo,
  type HomeFeedBootstrap,
  type HomeFeedSection,
  type HomeFeedSections,
} from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { createStore } from '@/utils/createStore';
import { getStartOfToday } from '@/utils/dateFormat';
import { knownFallbackDaily, loadFallbackDaily, type DailySession } from './fallbackDaily';
import {
  patchCachedBootstrap,
  readCachedBootstrap,
  readCachedSessions,
  writeCachedSessions,
  type SessionPool,
} from './feedCache';
import { topUpPool } from './topUpPool';
import { isUrlExpired } from './urlExpiry';

export type Pool<T> = { list: T[]; isLoading: boolean };

export type FeedState = {
  /** The backend's own answer has come, or has failed. Until then the kept feed shows. */
  isFresh: boolean;
  /** The start of the day for which it was read. */
  day: number;
  failed: ReadonlySet<HomeFeedSection>;
  /** Sections that only `getHomeFeedBootstrap` fills. */
  sections: Pick<Partial<HomeFeedSections>, 'daily' | 'newLessons' | 'recentlyPlayed' | 'reflections'>;
  unread: Pool<Lesson>;
  topRanked: Pool<Lesson>;
  experts: Pool<ExpertVideo>;
  fallbackDaily?: DailySession;
  isFallbackSettled: boolean;
};

type Options = {
  /**
   * One call, `getHomeFeedBootstrap`, fills every section. Otherwise each list has a call of its own, and the tabs of
   * the older interface bring the rest.
   */
  isBootstrapMode: boolean;
  memberId?: string;
  saveSignedUrls: SignedUrlReceiver;
};

const poolCalls = {
  unread: { section: 'unreadSessions', read: getUnreadChronologicalSessions },
  topRanked: { section: 'topRankedSessions', read: getTopRankedSessions },
} as const;

/** The same experts for the whole run, so that their videos don't change under the member. */
let launchExperts: { memberId?: string; list: ExpertVideo[] } | undefined;

/** The address of a video may have no expiry time. Then it is taken as valid for as long as the application runs. */
const hasExpired = ({ short: { videoUrlExpiresAt } }: ExpertVideo) =>
  !!videoUrlExpiresAt && isUrlExpired(videoUrlExpiresAt);

/** What the home feed shows: first what was kept of it, then what the backend gives. */
export function createFeed({ isBootstrapMode, memberId, saveSignedUrls }: Options) {
  const kept = isBootstrapMode ? readCachedBootstrap(memberId) : {};
  const keptPool = (pool: SessionPool): Pool<Lesson> => ({
    list: kept[poolCalls[pool].section] ?? readCachedSessions(memberId, pool) ?? [],
    isLoading: true,
  });
  let heldExperts =
    launchExperts?.memberId === memberId && !launchExperts?.list.some(hasExpired)
      ? launchExperts?.list
      : undefined;

  const fallbackDaily = knownFallbackDaily();
  const { daily, newLessons, recentlyPlayed, reflections } = kept;
  const store = createStore<FeedState>({
    isFresh: false,
    day: getStartOfToday(),
    failed: new Set(),
    sections: { daily, newLessons, recentlyPlayed, reflections },
    unread: keptPool('unread'),
    topRanked: keptPool('topRanked'),
    experts: { list: heldExperts ?? kept.expertVideos ?? [], isLoading: !heldExperts },
    fallbackDaily,
    isFallbackSettled: !!fallbackDaily,
  });
  const { unread, topRanked } = store.get();
  let isReported = false;
  const sawKeptFeed = Object.keys(kept).length > 0 || unread.list.length > 0 || topRanked.list.length > 0;

  const setPool = (pool: SessionPool, change: Partial<Pool<Lesson>>) =>
    store.set((state) => ({ [pool]: { ...state[pool], ...change } }));
  const setExperts = (change: Partial<Pool<ExpertVideo>>) =>
    store.set((state) => ({ experts: { ...state.experts, ...change } }));

  async function loadPool(pool: SessionPool) {
    const { section, read } = poolCalls[pool];
    setPool(pool, { isLoading: true });
    const list = await read();
    if (list) {
      writeCachedSessions(memberId, pool, list);
      if (isBootstrapMode) patchCachedBootstrap(memberId, { [section]: list });
    }
    setPool(pool, { ...(list && { list }), isLoading: false });
    return !!list;
  }

  function takeExperts(list: ExpertVideo[]) {
    launchExperts = { memberId, list };
    setExperts({ list, isLoading: false });
  }

  async function loadExperts(isForced = false) {
    if (isForced) heldExperts = undefined;
    if (heldExperts) return setExperts({ isLoading: false });
    setExperts({ isLoading: true });
    const list = await getTrendingExperts();
    if (!list) return setExperts({ isLoading: false });
    takeExperts(list);
    if (isBootstrapMode) patchCachedBootstrap(memberId, { expertVideos: list });
  }

  /** Shows what an answer has filled, in place of what was kept. Experts that are held stay. */
  function show(answer: HomeFeedBootstrap | undefined, day: number) {
    const wantsExperts = !heldExperts;
    const failed = new Set(answer ? answer.failedSections : HOME_FEED_BOOTSTRAP_SECTIONS);
    const isUsed = (name: HomeFeedSection) => !failed.has(name) && (name !== 'expertVideos' || wantsExperts);
    const filled: Partial<HomeFeedSections> = Object.fromEntries(
      HOME_FEED_BOOTSTRAP_SECTIONS.filter(isUsed).map((name) => [name, answer?.[name]]),
    );
    const { unreadSessions, topRankedSessions, expertVideos, ...sections } = filled;
    if (answer) store.set((state) => ({ day, sections: { ...state.sections, ...sections } }));
    if (unreadSessions) setPool('unread', { list: unreadSessions, isLoading: false });
    if (topRankedSessions) setPool('topRanked', { list: topRankedSessions, isLoading: false });
    if (expertVideos) takeExperts(expertVideos);
    if (!wantsExperts) setExperts({ isLoading: false });
    store.set({ isFresh: true, failed });
    return { filled, failed, wantsExperts };
  }

  /**
   * Keeps what the answer has filled, and asks for each list that failed. True when a past daily session must stand in.
   */
  async function complete({ filled, failed, wantsExperts }: ReturnType<typeof show>) {
    patchCachedBootstrap(memberId, filled);
    await Promise.all([
      failed.has('unreadSessions') && loadPool('unread'),
      failed.has('topRankedSessions') && loadPool('topRanked'),
      failed.has('expertVideos') && wantsExperts && loadExperts(),
    ]);
    return !filled.daily;
  }

  async function loadBootstrap(isForced = false) {
    if (isForced) heldExperts = undefined;
    const day = getStartOfToday();
    return complete(show(await getHomeFeedBootstrap(saveSignedUrls), day));
  }

  // Start-up may have asked and been answered: then this is what the screen draws first.
  const early = isBootstrapMode ? getFeedThatCame(saveSignedUrls) : undefined;
  const shown = early && show(early, getStartOfToday());

  async function loadFallback() {
    const daily = await loadFallbackDaily(saveSignedUrls);
    store.set({ fallbackDaily: daily, isFallbackSettled: true });
  }

  /** Gives whether anything could be read. */
  async function loadLists(isForced?: boolean) {
    const [hasUnread, hasTopRanked] = await Promise.all([
      loadPool('unread'),
      loadPool('topRanked'),
      loadExperts(isForced),
    ]);
    return hasUnread || hasTopRanked;
  }

  /**
   * Adds sessions to a pool; false when there are no more. They aren't kept on the device, which holds the list as the
   * backend gave it.
   */
  async function topUp(pool: SessionPool, arrange: (list: Lesson[]) => Lesson[] = (list) => list) {
    const added = await topUpPool(store.get()[pool].list, poolCalls[pool].read);
    if (added.length) setPool(pool, { list: arrange([...store.get()[pool].list, ...added]) });
    return added.length > 0;
  }

  return {
    store,
    sawKeptFeed,
    /** True for the first to ask: the feed reports once how long it took to fill. */
    claimReport: () => !isReported && (isReported = true),
    loadFallback,
    start: async () => {
      if (shown) await complete(shown);
      else await (isBootstrapMode ? loadBootstrap() : loadLists());
    },
    refetchHomeFeed: async () => {
      if (!isBootstrapMode) {
        const day = getStartOfToday();
        const [isRead] = await Promise.all([loadLists(true), loadFallback()]);
        if (isRead) store.set({ day });
      } else if (await loadBootstrap(true)) await loadFallback();
    },
    topUpUnreadSessions: () =>
      topUp('unread', (list) =>
        list.sort((one, other) => other.publishedAtDate.getTime() - one.publishedAtDate.getTime()),
      ),
    topUpTopRankedSessions: () => topUp('topRanked'),
  };
}
