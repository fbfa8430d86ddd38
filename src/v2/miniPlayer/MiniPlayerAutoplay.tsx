import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { appPresence, watchAppPresence } from '@/device/appState';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { isAtEnd } from '@/playback/rules';
import { useLessonPlaybackResolver } from '@/playback/useLessonPlaybackResolver';
import { useNextSession } from '@/playback/useNextSession';
import { useRealPlayback } from '@/playback/useRealPlayback';
import { clock } from '@/utils/clock';
import { MINI_AUTOPLAY_MS, miniAutoplayStore, useMiniAutoplay } from './miniAutoplayStore';

/** The address of the next lesson is fetched this long before the end: a phone may fall asleep once the sound stops. */
const PREPARE_S = 30;

export type MiniPlayerSession = {
  realLesson: Lesson;
  context?: PlayContext;
  /** The member had stopped the countdown in the full player. */
  autoplayPaused?: boolean;
  fromFeed?: boolean;
  /** Another player loaded the lesson. */
  isForeign?: boolean;
};

type Props = {
  /** The session of the lesson that plays; asked once. */
  getSession: () => MiniPlayerSession;
  playedLessonIds?: ReadonlySet<string>;
  feedLessons?: readonly Lesson[];
  onAdvance: (previousLesson: Lesson, newSession: MiniPlayerSession) => void;
};

/**
 * Draws nothing. While the full player is closed, it starts the next lesson after the end of one. Each lesson that is
 * loaded has a controller of its own.
 */
export function MiniPlayerAutoplay({ getSession, playedLessonIds, feedLessons, onAdvance }: Props) {
  const [session, setSession] = useState(getSession);
  const [hasAdvanced, setHasAdvanced] = useState(false);
  const isAutoplayOn = useAutoplayEnabled();
  const pending = useMiniAutoplay();
  const { start, playerPause, destroyPlayer } = use(TrackPlayerContext);
  const { prefetchSignedUrl } = useLessonPlaybackResolver();
  const { realLesson, context, fromFeed } = session;

  const choice = useNextSession({
    realLesson,
    playContext: context,
    canChangeLesson: true,
    playedLessonIds,
    feedLessons: fromFeed ? feedLessons : undefined,
    audioOnly: true,
  });
  const { nextLesson, nextSource, nextContentGroup, resolving } = choice;
  const { isEnded, status, position, duration } = useRealPlayback(realLesson, context?.contentGroup);
  // A lesson of another player may have ended there already. That player has said what follows, so we don't.
  const hasActed = useRef(!!session.isForeign && (isEnded || isAtEnd(position, duration)));

  function stop() {
    miniAutoplayStore.clear();
    playerPause();
    destroyPlayer();
  }

  function advance() {
    if (!nextLesson) return;
    miniAutoplayStore.begin();
    const course = nextSource === 'path' ? choice.context : undefined;
    const newSession = {
      realLesson: nextLesson,
      context: course ?? (nextContentGroup && { contentGroup: nextContentGroup }),
      fromFeed,
    };
    void start(nextLesson, newSession.context?.contentGroup);
    onAdvance(realLesson, newSession);
    setHasAdvanced(true);
    setSession(newSession);
  }

  // Timers and the bar's buttons call these, which always run the latest version.
  const advanceNow = useEffectEvent(advance);
  const stopNow = useEffectEvent(stop);

  const wait = useEffectEvent((endsAt: number | null) => {
    if (!nextLesson) return;
    const togglePause = () => (miniAutoplayStore.get()?.endsAt ? miniAutoplayStore.pause() : advanceNow());
    miniAutoplayStore.set({ nextLesson, endsAt }, { togglePause, cancel: () => stopNow() });
  });

  const isOver = isEnded && !resolving;
  useEffect(() => {
    if (!isOver || hasActed.current) return;
    hasActed.current = true;
    const mayGoOn = !!nextLesson && nextLesson.mediaType !== 'video' && isAutoplayOn;
    if (!mayGoOn) stopNow();
    else if (session.autoplayPaused) wait(null);
    else if (appPresence() === 'background') void Promise.resolve().then(() => advanceNow());
    else wait(clock.now() + MINI_AUTOPLAY_MS);
  }, [isOver, nextLesson, isAutoplayOn, session.autoplayPaused]);

  // The choice may change while its countdown runs.
  const isOutdated = !!pending && !!nextLesson && pending.nextLesson.id !== nextLesson.id;
  const endsAt = pending?.endsAt;
  useEffect(() => {
    if (isOutdated) wait(endsAt ?? null);
  }, [isOutdated, endsAt]);
  useEffect(() => {
    if (!endsAt) return undefined;
    const timer = setTimeout(() => advanceNow(), Math.max(0, endsAt - clock.now()));
    const release = watchAppPresence((presence) => presence === 'background' && advanceNow());
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [endsAt]);

  const isNearEnd = duration > 0 && duration - position < PREPARE_S;
  const prepare = useEffectEvent((lesson: Lesson) => prefetchSignedUrl(lesson));
  useEffect(() => {
    if (isNearEnd && nextLesson && isAutoplayOn) prepare(nextLesson);
  }, [isNearEnd, nextLesson, isAutoplayOn]);

  const hasFailed = hasAdvanced && status === 'error';
  useEffect(() => {
    if (hasFailed) stopNow();
  }, [hasFailed]);

  useEffect(() => miniAutoplayStore.clear, []);
  return null;
}
