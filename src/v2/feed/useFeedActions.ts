import { useStableHandlers } from '@/hooks/useStableHandlers';
import { STEP } from '@/v2/feed/tutorial/steps';
import type { OnboardTutorialState } from '@/v2/feed/tutorial/useOnboardTutorial';
import { dismissSession } from './dismissedSessions';
import type { FeedItem, ForYouScreenProps, PoolSource } from './types';
import type { useHomeFeedViewTracking } from './useHomeFeedViewTracking';
import type { RealFeed } from './useRealFeed';

export type SessionItem = Extract<FeedItem, { type: 'session' }>;

type Needs = Pick<ForYouScreenProps, 'onPressPlay' | 'onBookmarkFly'> & {
  feed: RealFeed;
  views: ReturnType<typeof useHomeFeedViewTracking>;
  tutorial: OnboardTutorialState;
  revealInput: (distance: number) => void;
  /** Takes the card out of the feed. */
  onLeave: (title: string) => void;
};

const idOf = ({ card }: SessionItem) => card.realLesson?.id ?? '';

/**
 * What the member does with the session cards. It is the same record at each drawing, and always acts on the latest
 * state: rows that were drawn long ago still work.
 */
export function useFeedActions({
  onPressPlay,
  onBookmarkFly,
  feed,
  views,
  tutorial,
  revealInput,
  onLeave,
}: Needs) {
  /** Another session for the one that left. */
  async function topUp(source?: PoolSource) {
    if (source === 'topRanked') await feed.topUpTopRankedSessions();
    else if (source && !(await feed.topUpUnreadSessions()) && source !== 'unread')
      await feed.topUpTopRankedSessions();
  }

  return useStableHandlers({
    pressPlay(item: SessionItem) {
      void views.clearViews(idOf(item));
      onPressPlay(item.card);
    },
    openTakeaways(item: SessionItem) {
      void views.clearViews(idOf(item));
      tutorial.complete(STEP.takeaways);
    },
    readTakeaways: () => tutorial.complete(STEP.takeaways),
    revealInput,
    /** It was saved by a swipe, and leaves; an earlier daily session stays. */
    swipeBookmark(item: SessionItem) {
      if (item.card.isDailyBacklog) return;
      onLeave(item.card.title);
      void topUp(item.poolSource);
    },
    async dismiss(item: SessionItem) {
      onLeave(item.card.title);
      await dismissSession(idOf(item));
      await topUp(item.poolSource);
    },
    bookmarkFly: onBookmarkFly,
    vote(item: SessionItem) {
      if (!item.isTop) void views.clearViews(idOf(item));
      tutorial.complete(STEP.poll);
    },
  });
}

export type FeedActions = ReturnType<typeof useFeedActions>;
