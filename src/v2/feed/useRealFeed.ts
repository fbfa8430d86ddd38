/*
 * Creates one feed per mounted screen, starts it, and composes its store with the tabs' data into
 * what the screen shows. If the composed result needs the fallback, an effect loads it, and its
 * answer comes back through the same store. Once there is content, the load is reported to
 * analytics.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { getConnection } from '@/device/network';
import { useToday } from '@/hooks/useToday';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { useStore } from '@/utils/createStore';
import { checkIsSameDay } from '@/utils/dateFormat';
import { composeFeed } from './composeFeed';
import { createFeed } from './createFeed';

/** The data of the home feed, for as long as its screen is there. */
export function useRealFeed() {
  const { isHomeFeedBootstrapEnabled } = use(RemoteConfigContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { currentProfile, getUserDetails } = use(ProfileContext);
  const { sendEvent } = use(AnalyticsContext);
  const { tabsData, fetchedAt, isFetching } = use(TabsDataContext);

  // If the remote setting changes while the feed is open, the change counts when the feed opens the next time.
  const [isBootstrapMode] = useState(isHomeFeedBootstrapEnabled);
  // The function itself is passed, so the clock is read at the first render only.
  const [mountedAt] = useState(clock.now);
  // The feed keeps the member id and the mode of the first render. A later change of the profile
  // doesn't create another one.
  const [feed] = useState(() => {
    const memberId = currentProfile?.id ?? getUserDetails()?.id;
    return createFeed({ isBootstrapMode, memberId, saveSignedUrls });
  });
  const state = useStore(feed.store, (all) => all);
  const today = useToday();
  const isOfToday = state.day === today;
  const { needsFallback, hasContent, ...shown } = composeFeed(
    state,
    { tabsData, isFetching, areTabsOld: !!fetchedAt && !checkIsSameDay(fetchedAt, today) },
    isBootstrapMode,
  );

  useEffect(() => {
    void feed.start();
  }, [feed]);
  useEffect(() => {
    if (needsFallback) void feed.loadFallback();
  }, [feed, needsFallback]);

  const reportLoaded = useEffectEvent(async () => {
    // `hasContent` can turn true more than once, so the feed decides whether a report is still
    // due.
    if (!feed.claimReport()) return;
    // Without bootstrap, the content is fresh when neither of the two lists is loading. Kept
    // content that isn't fresh yet is reported as `cache`, anything else as `network`.
    const isFresh = isBootstrapMode ? state.isFresh : !state.unread.isLoading && !state.topRanked.isLoading;
    const report = {
      msSinceMount: clock.now() - mountedAt,
      source: feed.sawKeptFeed && !isFresh ? 'cache' : 'network',
      mode: isBootstrapMode ? 'bootstrap' : 'legacy',
      failedSections: isBootstrapMode && isFresh ? [...state.failed] : undefined,
    };
    // The report is put together before this wait, so `msSinceMount` doesn't include the time that
    // the network lookup takes.
    const { kind } = await getConnection();
    void sendEvent(
      EVENTS.home_feed_loaded({ ...report, networkType: kind === 'unknown' ? undefined : kind }),
    );
  });
  useEffect(() => {
    if (hasContent) void reportLoaded();
  }, [hasContent]);

  return {
    ...shown,
    /** False from midnight on, until it is read anew. */
    isOfToday,
    isDailyFallback: shown.isDailyFallback || !isOfToday,
    topUpUnreadSessions: feed.topUpUnreadSessions,
    topUpTopRankedSessions: feed.topUpTopRankedSessions,
    refetchHomeFeed: feed.refetchHomeFeed,
  };
}

export type RealFeed = ReturnType<typeof useRealFeed>;
