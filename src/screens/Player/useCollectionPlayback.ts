/*
 * Moves the player from a lesson to its neighbour, on a press or by a countdown after the end.
 * Each of these ways goes through `moveTo`, which stops the countdown, finds the lesson and hands
 * it to `open`; that starts the lesson and then swaps the screen or its params. `move` holds the
 * latest attempt, and `isMoving`, `hasFailed` and `retry` are all derived from it. When a lesson
 * ends, `onPlaybackDidEnd` tells the caller whether it is relieved of what comes next.
 */
import { use, useEffect, useRef, useState } from 'react';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useCountdown } from '@/hooks/useCountdown';
import type { PlayerParams } from '@/navigation/routes';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { useLessonStart } from '@/playback/useLessonStart';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';
import { useNeighbours, type FindLesson } from './useNeighbours';

const COUNTDOWN_S = 5;

type Input = {
  content: Lesson;
  contentGroup: ContentGroup;
  onPlayerDismiss?: () => void;
  playerType: 'audio' | 'video';
  navigation: Pick<StackNavigationProp<PlayerParams>, 'replace' | 'setParams'>;
};

/** The ways from a lesson to the one before and after it. Give every lesson its own by `key`. */
export function useCollectionPlayback(input: Input) {
  const { content, contentGroup, onPlayerDismiss, playerType, navigation } = input;
  const { sendEvent } = use(AnalyticsContext);
  const { giveUp } = use(TrackPlayerContext);
  const isAutoplayOn = useAutoplayEnabled();
  const start = useLessonStart();
  const { next, nextId, hasNext, toNext, previousId, toPrevious } = useNeighbours(content, contentGroup);
  // Stays set after a success, so the buttons can't come back to life before the next lesson's own
  // instance takes over.
  const [move, setMove] = useState<{ find: FindLesson; hasFailed: boolean }>();

  const countdown = useCountdown(COUNTDOWN_S, goOn);

  const isHere = useRef(true);
  const nextStarted = useRef('');
  useEffect(() => {
    // Set again here because the cleanup also runs when `giveUp` changes; otherwise a player still
    // in view would count as left.
    isHere.current = true;
    return () => {
      isHere.current = false;
      // Read at the time of leaving, not when the effect ran, so that it is the id of the lesson
      // opened last.
      giveUp(nextStarted.current);
    };
  }, [giveUp]);

  async function open(lesson: Lesson, fail: () => void) {
    // Noted before the wait, so that leaving while the lesson is still starting already gives up
    // the right one.
    nextStarted.current = lesson.id;
    const { started, failedAt } = await start(lesson, contentGroup);
    if (failedAt) fail();
    if (!started) return;
    // `saved` is kept out of the params: only the video screen takes it, under another name and
    // only with some progress in it.
    const { saved, ...params } = { ...started, onPlayerDismiss };
    // From audio to audio the screen stays and just gets new params; a change to or from video
    // needs another screen, and so does video after video.
    if (lesson.mediaType === 'video')
      navigation.replace('VideoPlayer', {
        ...params,
        seekToPlaybackState: saved?.progress ? saved : undefined,
      });
    else if (playerType === 'audio') navigation.setParams({ ...params, showDismissButton: false });
    else navigation.replace('AudioPlayer', params);
  }

  // Failures don't leave this function: no lesson, a failed start and a thrown error all end in
  // `fail`, which keeps `find` so that `retry` repeats the same direction.
  async function moveTo(find: FindLesson) {
    countdown.stop();
    setMove({ find, hasFailed: false });
    const fail = () => setMove({ find, hasFailed: true });
    try {
      const lesson = await find();
      if (!lesson) fail();
      else if (isHere.current) await open(lesson, fail);
    } catch (error) {
      log('[COLLECTION_PLAYBACK]', 'Error navigating to lesson:', error);
      fail();
    }
  }

  function goOn() {
    report('autoplay', nextId);
    void moveTo(toNext);
  }

  function report(action: string, nextLessonId?: string) {
    void sendEvent(
      EVENTS.collection_autoplay({
        action,
        contentGroupId: contentGroup.id,
        contentGroupTitle: contentGroup.title,
        contentGroupType: contentGroup.type,
        currentLessonId: content.id,
        currentLessonTitle: content.title,
        nextLessonId,
        nextLessonTitle: next?.title,
      }),
    );
  }

  return {
    hasNext,
    hasPrevious: !!previousId,
    countdown: countdown.left,
    nextTitle: next?.title,
    isMoving: !!move && !move.hasFailed,
    hasFailed: !!move?.hasFailed,
    // `hasNext` is also true while the next lesson is still being looked for. `toNext` then
    // searches itself, and finding nothing shows up as `hasFailed`.
    playNext() {
      if (!hasNext) return;
      report('skip_next', nextId);
      void moveTo(toNext);
    },
    playPrevious() {
      if (!previousId) return;
      report('skip_previous', previousId);
      void moveTo(toPrevious);
    },
    playNow: () => void moveTo(toNext),
    retry: () => move && void moveTo(move.find),
    cancelCountdown() {
      report('autoplay_cancelled');
      countdown.stop();
    },
    /** True when the countdown to the next lesson has begun; otherwise the screen goes on by itself. */
    async onPlaybackDidEnd() {
      // A second end during the countdown must not start it afresh.
      if (countdown.left !== undefined || !isHere.current) return true;
      // The lesson is really fetched before the countdown starts, so that it doesn't count down to
      // nothing. With autoplay off nothing is fetched and the answer is false.
      const goesOn = hasNext && isAutoplayOn && !!(await toNext());
      // If the member has left the player meanwhile, the answer is true, too: the screen must not lead them anywhere.
      if (!isHere.current) return true;
      if (goesOn) countdown.start();
      return goesOn;
    },
  };
}

export type CollectionPlayback = ReturnType<typeof useCollectionPlayback>;
