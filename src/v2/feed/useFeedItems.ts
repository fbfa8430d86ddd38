/*
 * Builds the feed's rows anew at each drawing from the session pools, the expert videos and the
 * reflections, leaving out sessions that the member is through with. During a refresh the rows
 * from before it are shown instead. What comes out drives three effects: the sessions are reported
 * to the owner, pictures are fetched ahead, and more sessions are asked for while places are free.
 * leave and pass feed the member's moves back into the state from which the next rows are built.
 */
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { prefetchPictures } from '@/device/pictures/Picture';
import { useStable } from '@/hooks/useStable';
import { dismissedSessions } from './dismissedSessions';
import { buildRealFeed, FEED_SESSION_SLOT_COUNT } from './feedSlots';
import { keepTopPicture } from './topPicture';
import type { FeedItem } from './types';
import type { useHomeFeedViewTracking } from './useHomeFeedViewTracking';
import type { RealFeed } from './useRealFeed';
import type { useRealReflections } from './useRealReflections';

/** So many rows ahead pictures are fetched. */
const PREFETCHED = 8;

/** So many sessions can be in view below those gone past. */
const IN_VIEW = 2;

type Needs = {
  feed: RealFeed;
  reflections: ReturnType<typeof useRealReflections>;
  views: ReturnType<typeof useHomeFeedViewTracking>;
  onFeedSessionsChange: (lessons: Lesson[]) => void;
};

/**
 * Rows without a picture give undefined, which the caller's flatMap drops. An empty thumbnail
 * address falls back to the lesson's image.
 */
const pictureOf = (item: FeedItem) => {
  if (item.type === 'session') return item.card.imageUrls?.[0];
  return item.type === 'expert' ? item.expert.short.thumbnailUrl || item.expert.lesson.imageUrl : undefined;
};

/** The rows of the feed: kept full, and held still while they are refreshed. */
export function useFeedItems({ feed, reflections, views, onFeedSessionsChange }: Needs) {
  const { currentProfile } = use(ProfileContext);
  const { refreshData } = use(TabsDataContext);
  const [leftTitles, setLeftTitles] = useState<ReadonlySet<string>>(new Set());
  // Looked up once, at the first drawing. Cards that leave later are kept out by leftTitles.
  const [dismissedIds] = useState(() => dismissedSessions(currentProfile?.id));
  const [passedIds, setPassedIds] = useState<ReadonlySet<string>>(new Set());
  const [frozen, setFrozen] = useState<FeedItem[]>();
  const [settled, setSettled] = useState<{ ids: string[]; arrivingId?: string }>({ ids: [] });

  const { dailyKeloLesson, dailyKeloCollection, unreadSessions, topRankedSessions } = feed;
  const isLoadingSessions = feed.isLoadingUnreadSessions || feed.isLoadingTopRankedSessions;
  const finished = currentProfile?.finishedLessons;

  const live = buildRealFeed(
    dailyKeloLesson && dailyKeloCollection
      ? { lesson: dailyKeloLesson, contentGroup: dailyKeloCollection }
      : undefined,
    feed.newLessons,
    feed.recentlyPlayed,
    unreadSessions,
    topRankedSessions,
    feed.expertVideos,
    reflections.reals,
    ({ title, realLesson, isDailyBacklog }) => {
      // The order matters. A title works even for a card without a lesson, today's session is then
      // exempt from the other rules, and an earlier daily session goes when dismissed or finished,
      // however often it was viewed.
      if (leftTitles.has(title)) return true;
      const id = realLesson?.id;
      if (!id || id === dailyKeloLesson?.id) return false;
      if (dismissedIds.has(id)) return true;
      if (isDailyBacklog) return !!finished?.includes(id);
      // A card that was just gone past stays until the next visit: the list would jump without it.
      return views.shouldReplace(id) && !passedIds.has(id);
    },
    {
      isLoadingSessions,
      isLoadingExperts: feed.isLoadingExpertVideos,
      isLoadingReflection: reflections.isLoading,
      isLoadingDaily: feed.isLoadingDaily,
    },
    settled.ids,
  ).filter((item) => item.type !== 'session' || !leftTitles.has(item.card.title));
  const items = frozen ?? live;

  const inFeed = items.flatMap((item) => (item.type === 'session' ? (item.card.realLesson ?? []) : []));
  const pooled = [...unreadSessions, ...topRankedSessions].filter(({ id }) => !dismissedIds.has(id));
  // Sessions in the feed come first, then those waiting in the pools, each id once at its first
  // place: a, b in the feed and b, c in a pool give a, b, c.
  const sessions = [...inFeed, ...pooled].filter(
    ({ id, title }, index, all) =>
      !leftTitles.has(title) && all.findIndex((other) => other.id === id) === index,
  );
  // The array is new at each drawing. The joined ids change only with its content or order, so the
  // owner isn't told the same list again and again.
  const sessionIds = sessions.map(({ id }) => id).join(' ');
  const tellSessions = useEffectEvent(() => onFeedSessionsChange(sessions));
  useEffect(() => tellSessions(), [sessionIds]);

  const count = items.filter((item) => item.type === 'session' && !item.isTop).length;
  useFilledPools(feed, count, isLoadingSessions);

  const fetched = useRef(new Set<string>());
  const pictures = items.slice(0, PREFETCHED).flatMap((item) => pictureOf(item) ?? []);
  const fetchPictures = useEffectEvent(() => {
    const missing = pictures.filter((address) => !fetched.current.has(address));
    // Marked when asked for, not when loaded, so that a changed list doesn't ask for the same
    // picture twice.
    missing.forEach((address) => fetched.current.add(address));
    if (missing.length) void prefetchPictures(missing);
    // This is the first picture among the rows, even if the first row has none. fetchTopPicture
    // asks for it at a later start.
    keepTopPicture(pictures[0]);
  });
  const addresses = pictures.join(' ');
  useEffect(() => fetchPictures(), [addresses]);

  async function refresh() {
    // The sources answer at different times; without this the rows would change under the member
    // with each answer.
    setFrozen(live);
    // This starts in either mode but isn't always waited for, so its failure is caught right here.
    const tabs = refreshData('v2_for_you_pull_to_refresh', true).catch(() => {});
    // A request that fails still counts as settled, so the rows are released all the same.
    await Promise.allSettled([
      feed.refetchHomeFeed(),
      reflections.refetch(),
      // The tabs are waited for only if the feed has no answer of its own, which holds all that the tabs would bring.
      !feed.isBootstrapMode && tabs,
    ]);
    setFrozen(undefined);
    setSettled({ ids: [] });
  }

  /** Cards are told apart by their title: a second card with the same title leaves as well. */
  function leave(title: string) {
    const shown = items.flatMap((item) => (item.type === 'session' ? item.card : []));
    const place = shown.findIndex((card) => card.title === title);
    // If b leaves a, b, c, d, e, its place is 1 and a, c, d, e remain. The first three, a, c and
    // d, are held, and c is the one arriving.
    const ids = shown.flatMap((card) => (card.title === title ? [] : (card.realLesson?.id ?? [])));
    setLeftTitles((titles) => new Set(titles).add(title));
    setSettled({ ids: ids.slice(0, place + IN_VIEW), arrivingId: ids[place] });
  }

  return {
    items,
    isRefreshing: !!frozen,
    refresh: useStable(refresh),
    leave,
    /** The session that took the place of the last one that left. */
    arrivingId: settled.arrivingId,
    pass(lessonId: string) {
      // Kept before the view is recorded, because that view may be the one that makes
      // shouldReplace true.
      setPassedIds((ids) => new Set(ids).add(lessonId));
      void views.recordView(lessonId);
    },
  };
}

/** Asks for more sessions while the feed has free places, until there are none. */
function useFilledPools(feed: RealFeed, count: number, isLoading: boolean) {
  // Refs, because the effect must see a change at once and no drawing depends on them.
  const isAsking = useRef(false);
  const isExhausted = useRef(false);
  const pooled = feed.unreadSessions.length + feed.topRankedSessions.length;

  const fill = useEffectEvent(async () => {
    // Newly loaded pools may have more to give, so an earlier end no longer counts.
    if (isLoading) isExhausted.current = false;
    if (isLoading || isAsking.current || isExhausted.current || count >= FEED_SESSION_SLOT_COUNT) return;
    isAsking.current = true;
    // The second pool is asked only when the first brought nothing. Only when both bring nothing
    // does the asking stop.
    isExhausted.current = !(await feed.topUpUnreadSessions()) && !(await feed.topUpTopRankedSessions());
    isAsking.current = false;
  });
  // Sessions that arrive change pooled, which runs this again even if the number of cards stayed
  // the same.
  useEffect(() => void fill(), [count, pooled, isLoading]);
}
