/*
 * Joins a lesson with its live data and passes the result to `SessionCard`, which does the
 * drawing. Hooks supply the saved state, the plays, the comment count and the poll; the handlers
 * send swipes and votes back to them and then tell the caller.
 */
import { memo, use } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { useDailyPlayCount } from '@/hooks/useDailyPlayCount';
import { useLessonPoll } from '@/hooks/useLessonPoll';
import { usePollVote } from '@/hooks/usePollVote';
import { useSavedLesson } from '@/hooks/useSavedLesson';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { joinedText } from '@/v2/feed/cards/cardTexts';
import { SessionCard, type SessionCardProps } from '@/v2/feed/cards/SessionCard';
import { pollResultsToMock, realLessonToSessionCard, type SessionCardModel } from '@/v2/lib/sessionCards';
import { useRozadPostCommentCount } from '@/v2/lib/useRozadPostCommentCount';

/**
 * The props that this card sets itself, so callers can't pass them. The template covers every name
 * that starts with `realPoll` or `onRealPoll`.
 */
type Owned =
  'card' | 'live' | 'bookmarked' | 'onToggleBookmark' | 'onVotePoll' | `${'r' | 'onR'}ealPoll${string}`;

type Props = Omit<SessionCardProps, Owned> & {
  lesson: Lesson;
  /** For a session of which more is known than its lesson says. */
  card?: SessionCardModel;
  /** The card is drawn long before anybody sees it, so its figures aren't asked for yet. */
  isFarOff?: boolean;
  onVote?: () => void;
};

/** A lesson's card, which looks after its poll, its figures and its bookmark. */
export const LessonCard = memo(function LessonCard({
  lesson,
  card = realLessonToSessionCard(lesson),
  isFarOff,
  onVote,
  onSwipeBookmark,
  ...props
}: Props) {
  const { isRozadInitialized } = use(RozadIntegrationContext);
  const { isSaved, save, toggle } = useSavedLesson(lesson);
  // The top card asks for today's plays, the others for those of all time. The last argument is
  // false while the card is far off.
  const plays = useDailyPlayCount(lesson.id, props.isTop ? 'today' : 'allTime', !isFarOff);
  const comments = useRozadPostCommentCount(lesson.rozadPostId, isRozadInitialized);
  const { hasPoll, results, ...poll } = useLessonPoll(lesson, props.isTop);
  const vote = usePollVote();

  const actions = useStableHandlers({
    onToggleBookmark: toggle,
    // A swipe calls `save`, not `toggle`, which is kept for the bookmark button.
    onSwipeBookmark() {
      save();
      onSwipeBookmark?.();
    },
    onRealPollVote(option: number) {
      // The vote isn't awaited: `onVote` runs at once, before its outcome is known.
      void vote(lesson.id, option);
      onVote?.();
    },
  });

  // Poll results replace the card's own poll only once they hold at least one option. A lesson
  // without a post shows 0 comments, and one without a poll gets no vote handler.
  return (
    <SessionCard
      {...props}
      card={results?.options?.length ? { ...card, poll: pollResultsToMock(results) } : card}
      live={{
        members: props.isTop ? plays.label : joinedText(plays.count),
        comments: lesson.rozadPostId ? comments : 0,
      }}
      bookmarked={isSaved}
      onToggleBookmark={actions.onToggleBookmark}
      onSwipeBookmark={actions.onSwipeBookmark}
      realPollVotedOptionIndex={poll.answeredOptionIndex}
      realPollIsSubmitting={poll.isSubmitting}
      realPollSubmittingOptionIndex={poll.submittingOptionIndex}
      onRealPollVote={hasPoll ? actions.onRealPollVote : undefined}
    />
  );
});
