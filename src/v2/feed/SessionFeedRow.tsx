/*
 * Connects one session of the feed to its `LessonCard`. The row reads its place from the `reach`
 * store instead of taking it as a prop, so scrolling doesn't have to pass through the list. Each
 * callback ties a shared feed action to this row's item. The memo check at the end decides when a
 * row is drawn again.
 */
import { memo } from 'react';

import { useStore, type Store } from '@/utils/createStore';
import { LessonCard } from '@/v2/components/LessonCard';
import { SoundAhead } from './SoundAhead';
import type { FeedActions, SessionItem } from './useFeedActions';

type Props = {
  item: SessionItem;
  position: number;
  reach: Store<{ row: number; front: number }>;
  /** A past session may lead the feed, without the look of today's. */
  isToday: boolean;
  faceRequest?: { face: string };
  round: number;
  actions: FeedActions;
};

/**
 * Lessons are compared by identity and the card's other fields are not looked at. A field that the
 * row newly depends on has to be added here, or the row keeps showing its old value.
 */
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

export const SessionFeedRow = memo(function SessionFeedRow({
  item,
  position,
  reach,
  isToday,
  faceRequest,
  round,
  actions,
}: Props) {
  const { card, index } = item;
  // With `row` at 2, positions 0 to 2 are reached and position 3 is still far off.
  const isReached = useStore(reach, ({ row }) => position <= row);
  // Mounts `SoundAhead` for the front row alone and unmounts it when another row takes the front.
  const isInFront = useStore(reach, ({ front }) => position === front);
  return (
    card.realLesson && (
      <>
        {isInFront && <SoundAhead lesson={card.realLesson} />}
        <LessonCard
          lesson={card.realLesson}
          card={card}
          index={index}
          isTop={isToday}
          isFarOff={!isReached}
          hugContent
          faceRequest={faceRequest}
          round={round}
          onPressPlay={() => actions.pressPlay(item)}
          onOpenTakeaways={() => actions.openTakeaways(item)}
          onReadTakeaways={actions.readTakeaways}
          onVote={() => actions.vote(item)}
          onSwipeBookmark={() => actions.swipeBookmark(item)}
          onBookmarkFly={actions.bookmarkFly}
          onDismiss={() => actions.dismiss(item)}
          onRevealInput={actions.revealInput}
        />
      </>
    )
  );
}, isSameRow);
