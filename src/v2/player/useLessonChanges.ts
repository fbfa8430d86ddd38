/*
 * Joins the choice of the next session to the countdown and to the screen's `onChangeLesson`. The
 * countdown calls the same `goToNext` that is returned for use by hand, so both ways clear the
 * countdown and pass the same context options. A change in either direction cancels the countdown
 * before the new lesson is announced.
 */
import { useEffect } from 'react';

import { mayBeginUnseen } from '@/device/audio/newPlayers';
import { useStable } from '@/hooks/useStable';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { useLessonPlaybackResolver } from '@/playback/useLessonPlaybackResolver';
import { useNextSession } from '@/playback/useNextSession';
import type { Playback } from './playback';
import type { PlayerScreenProps } from './types';
import { useUpNextCountdown } from './useUpNextCountdown';

type Input = Pick<
  PlayerScreenProps,
  | 'realLesson'
  | 'playContext'
  | 'isContextPending'
  | 'onChangeLesson'
  | 'historyPrevLesson'
  | 'playedLessonIds'
  | 'feedLessons'
  | 'initialAutoplayPaused'
>;

/** What comes before and after the lesson, and the ways there: by hand, or by themselves at the end. */
export function useLessonChanges(playback: Playback, input: Input) {
  const { realLesson, playContext, onChangeLesson, historyPrevLesson, playedLessonIds, feedLessons } = input;
  const next = useNextSession({
    realLesson,
    playContext,
    canChangeLesson: !!onChangeLesson && !input.isContextPending,
    playedLessonIds,
    feedLessons,
  });
  const { nextLesson, nextSource, nextContentGroup: contentGroup } = next;
  // The history wins over the session's own previous lesson, but counts only if the lesson can be
  // changed.
  const previousLesson = (onChangeLesson && historyPrevLesson) || next.prevLesson;

  const isAutoplayOn = useAutoplayEnabled();
  // One video on either side is enough; audio followed by audio gives false.
  const needsNewPlayer = [realLesson, nextLesson].some((lesson) => lesson?.mediaType === 'video');
  const countdown = useUpNextCountdown(playback, {
    enabled: !!nextLesson && isAutoplayOn,
    needsMember: needsNewPlayer && !mayBeginUnseen(),
    onElapsed: goToNext,
    initialPaused: input.initialAutoplayPaused,
  });

  // A function declaration, so it can be handed to the countdown above. It reads `countdown` only
  // when called, after that constant is set.
  function goToNext() {
    if (!nextLesson) return;
    // Stops a running timer, which could otherwise fire after a change by hand.
    countdown.cancel();
    // A path keeps its context; any other source clears it and brings its content group.
    onChangeLesson?.(nextLesson, nextSource === 'path' ? undefined : { clearContext: true, contentGroup });
  }

  function goToPrevious() {
    if (!previousLesson) {
      playback.get().controls.restart();
      return;
    }
    countdown.cancel();
    onChangeLesson?.(previousLesson, { back: true });
  }

  const { prefetchSignedUrl } = useLessonPlaybackResolver();
  const prefetch = useStable(() => nextLesson && prefetchSignedUrl(nextLesson));
  // Depends on the id, so a new object for the same lesson doesn't by itself fetch again.
  useEffect(() => void prefetch(), [prefetch, nextLesson?.id]);

  return { next, hasPrevious: !!previousLesson, isAutoplayOn, countdown, goToNext, goToPrevious };
}

export type LessonChanges = ReturnType<typeof useLessonChanges>;
