import type { AppConfiguration } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import { HOME_FEED_BOOTSTRAP_SECTIONS } from '@/api/homeFeed/types';
import type { FeedState } from './createFeed';
import type { LessonInGroup } from './feedSlots';

export type TabsState = {
  tabsData: AppConfiguration;
  isFetching: boolean;
  /** They were read on an earlier day. */
  areTabsOld?: boolean;
};

const flattenGroups = (groups: readonly ContentGroup[] = []): LessonInGroup[] =>
  groups.flatMap((contentGroup) => contentGroup.data.map((lesson) => ({ lesson, contentGroup })));

/** The tabs of the older interface hold some of the same: they stand in for what the feed's answer lacks. */
function readTabs({ tabs, todaysPicks }: AppConfiguration) {
  const listOf = (wanted: string): ContentGroup[] | undefined =>
    tabs.home?.sections.find(({ type }) => type === wanted)?.list;
  const collection = todaysPicks?.list?.find(({ subType }) => subType === 'dailyKelo');
  const lesson = collection?.data[0];
  return {
    newLessons: flattenGroups(listOf('userNewLessons')),
    recentlyPlayed: flattenGroups(listOf('recentlyPlayed')),
    daily: collection && lesson && { lesson, collection },
  };
}

/** The feed as its screen reads it. */
export function composeFeed(
  state: FeedState,
  { tabsData, isFetching, areTabsOld = false }: TabsState,
  isBootstrapMode: boolean,
) {
  const { isFresh, failed, sections, unread, topRanked, experts, fallbackDaily, isFallbackSettled } = state;
  const tabs = readTabs(tabsData);

  function pickSection(name: 'newLessons' | 'recentlyPlayed') {
    const own = sections[name];
    const isBetterThere = failed.has(name) && tabs[name].length > 0;
    return isBootstrapMode && own && !isBetterThere ? flattenGroups(own) : tabs[name];
  }

  const standIn = tabs.daily ?? fallbackDaily;
  // If the daily session could not be read, that of the tabs replaces the kept one. A past session replaces it only if
  // the kept one isn't today's, either.
  const isOfToday = !!sections.daily && !sections.daily.isFallback;
  const isReplaced = failed.has('daily') && (tabs.daily || (fallbackDaily && !isOfToday));
  const ownDaily = isReplaced ? undefined : sections.daily;
  const daily = ownDaily ?? standIn;
  const isFallbackAwaited = !isFetching && !tabs.daily && !isFallbackSettled;
  const isDailyAwaited = isBootstrapMode && !isFresh ? !standIn : isFetching || isFallbackAwaited;

  const newLessons = pickSection('newLessons');
  const recentlyPlayed = pickSection('recentlyPlayed');
  const lists = [unread.list, topRanked.list, newLessons, recentlyPlayed, experts.list];
  const hasContent = !!daily || lists.some((list) => list.length > 0);
  const isFilled = isBootstrapMode ? isFresh : !isFetching;
  const isListLoading = unread.isLoading || topRanked.isLoading || experts.isLoading;
  const hasReflections = !failed.has('reflections');

  return {
    isLoading: !isFilled || isListLoading,
    isLoadingTabsData: isFetching,
    isShowingSkeleton: !isFilled && !(isBootstrapMode && hasContent),
    isBootstrapMode,
    isFeedFresh: isFresh,
    hasContent,
    /** Nothing could be read and nothing was kept: the screen offers to try again. */
    hasFailed:
      isFresh && !hasContent && !isListLoading && failed.size === HOME_FEED_BOOTSTRAP_SECTIONS.length,
    reflectionsSource: isBootstrapMode
      ? {
          reflections: sections.reflections ?? [],
          isFresh: isFresh && hasReflections,
          shouldFallback: isFresh && !hasReflections,
        }
      : undefined,
    isLoadingDaily: !ownDaily && isDailyAwaited,
    dailyKeloLesson: daily?.lesson,
    dailyKeloCollection: daily?.collection,
    isDailyFallback: ownDaily ? ownDaily.isFallback : !!daily && (!tabs.daily || areTabsOld),
    newLessons,
    recentlyPlayed,
    unreadSessions: unread.list,
    isLoadingUnreadSessions: unread.isLoading,
    topRankedSessions: topRanked.list,
    isLoadingTopRankedSessions: topRanked.isLoading,
    expertVideos: experts.list,
    isLoadingExpertVideos: experts.isLoading,
    /** There is no session for today, and the past one that stands in was not looked for yet. */
    needsFallback:
      (isBootstrapMode ? isFresh && (!sections.daily || failed.has('daily')) : true) && isFallbackAwaited,
  };
}
