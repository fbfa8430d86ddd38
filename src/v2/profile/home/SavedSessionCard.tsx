/*
 * Wraps a saved lesson in the feed's session card, sized for a rail. The lesson itself supplies
 * the first version of the card, poll included; the shared poll store then supplies fresher
 * results, the member's answer and the state of a vote under way. Votes go back through `polls`,
 * and the card changes when the store does.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { useLessonPolls } from '@/hooks/useLessonPolls';
import { useStore } from '@/utils/createStore';
import { SessionCard } from '@/v2/feed/cards/SessionCard';
import { pollResultsToMock, realLessonToSessionCard } from '@/v2/lib/sessionCards';
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { useRailCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  lesson: Lesson;
  /**
   * The effect below depends on this object, so a new one on each render would fetch the results
   * each time.
   */
  polls: ReturnType<typeof useLessonPolls>;
  onPlay: PlaySessionByTitle;
  onRemove: () => void;
};

/** A saved lesson as the feed's card, with its live poll. */
export function SavedSessionCard({ lesson, polls, onPlay, onRemove }: Props) {
  const { tokens } = useV2Theme();
  const { height } = useRailCardSizeV2();
  // Selects this lesson's entry alone. It may be undefined, hence the optional reads further down.
  const state = useStore(polls.store, (states) => states[lesson.id]);
  const card = realLessonToSessionCard(lesson);
  const hasPoll = card.poll.opts.length > 0;
  // Depends on the boolean and not on `card`, which is worked out again on every render. A lesson
  // without poll options fetches nothing.
  useEffect(() => {
    if (hasPoll) void polls.fetchResults(lesson.id);
  }, [polls, lesson.id, hasPoll]);

  // Results replace the lesson's own poll only once they hold options. For the member's vote the
  // store comes before the lesson, and `??` lets option 0 count as an answer.
  const results = state?.results;
  return (
    // The card keeps the feed's margin, the rail has its own.
    <View style={{ height, marginHorizontal: -tokens.cardMx }}>
      <SessionCard
        card={results?.options?.length ? { ...card, poll: pollResultsToMock(results) } : card}
        index={-1}
        height={height}
        swipeDisabled
        bookmarked
        onToggleBookmark={onRemove}
        onPressPlay={() => onPlay(card.title, card.color, lesson)}
        realPollVotedOptionIndex={state?.answeredOptionIndex ?? lesson.poll?.myOptionIndex ?? undefined}
        realPollIsSubmitting={state?.isSubmitting}
        realPollSubmittingOptionIndex={state?.submittingOptionIndex}
        onRealPollVote={hasPoll ? (option) => void polls.submitAnswer(lesson.id, option) : undefined}
      />
    </View>
  );
}
