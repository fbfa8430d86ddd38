import { memo, useEffect } from 'react';

import type { useLessonPolls } from '@/hooks/useLessonPolls';
import { useStore } from '@/utils/createStore';
import { SessionCard } from '@/v2/feed/cards/SessionCard';
import type { FeedActions, SessionItem } from './useFeedActions';
import { pollResultsToMock } from '@/v2/lib/sessionCards';

type Props = {
  item: SessionItem;
  /** A past session may lead the feed, without the look of today's. */
  isToday: boolean;
  bookmarked: boolean;
  polls: ReturnType<typeof useLessonPolls>;
  /** How the backend counted the poll when it filled the feed; without it the counts are asked for. */
  hasPollCounts: boolean;
  faceRequest?: { face: string };
  actions: FeedActions;
};

const isSameItem = (one: SessionItem, other: SessionItem) =>
  one.index === other.index &&
  one.isTop === other.isTop &&
  one.poolSource === other.poolSource &&
  one.card.realLesson === other.card.realLesson &&
  one.card.realContentGroupId === other.card.realContentGroupId;

/** The feed makes its cards anew with every change; a row is drawn again only when its own session changes. */
const isSameRow = ({ item, ...one }: Props, { item: otherItem, ...other }: Props) =>
  isSameItem(item, otherItem) &&
  (Object.keys(one) as (keyof typeof one)[]).every((key) => one[key] === other[key]);

/** A session of the feed with its live poll. */
export const SessionFeedRow = memo(function SessionFeedRow({
  item,
  isToday,
  bookmarked,
  polls,
  hasPollCounts,
  faceRequest,
  actions,
}: Props) {
  const { card, isTop } = item;
  const { id = '', poll } = card.realLesson ?? {};
  const state = useStore(polls.store, (states) => states[id]);
  const hasPoll = isTop || card.poll.opts.length > 0;

  useEffect(() => {
    if (!id || !hasPoll) return;
    if (poll && hasPollCounts && !isTop) void polls.seedResults(id, poll);
    else void polls.fetchResults(id);
  }, [polls, id, poll, hasPoll, hasPollCounts, isTop]);

  const results = state?.results;
  const shownCard = results?.options?.length ? { ...card, poll: pollResultsToMock(results) } : card;
  return (
    <SessionCard
      card={shownCard}
      index={item.index}
      isTop={isToday}
      hugContent
      bookmarked={bookmarked}
      faceRequest={faceRequest}
      realPollVotedOptionIndex={state?.answeredOptionIndex ?? poll?.myOptionIndex ?? undefined}
      realPollIsSubmitting={state?.isSubmitting}
      realPollSubmittingOptionIndex={state?.submittingOptionIndex}
      onRealPollVote={hasPoll ? (option) => actions.vote(item, option) : undefined}
      onPressPlay={() => actions.pressPlay(item)}
      onOpenTakeaways={() => actions.openTakeaways(item)}
      onReadTakeaways={actions.readTakeaways}
      onToggleBookmark={() => actions.toggleBookmark(item)}
      onSwipeBookmark={() => actions.swipeBookmark(item)}
      onBookmarkFly={actions.bookmarkFly}
      onDismiss={() => actions.dismiss(item)}
      onRevealInput={actions.revealInput}
    />
  );
}, isSameRow);
