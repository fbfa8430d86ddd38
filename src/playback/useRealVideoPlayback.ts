/*
 * Finds a video lesson through the shared player, makes a session for it and merges the session's
 * live state with a status of its own. A change of lesson id first cleans up after the old lesson
 * and then begins the new one. Controls and view handlers lead to the session, and until there is
 * one the controls do nothing. Going to the background rests the session, as does leaving the
 * lesson.
 */
import { type Ref, use, useEffect, useEffectEvent, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { watchAppPresence } from '@/device/appState';
import type { BufferConfig, VideoHandle, VideoHandlers, VideoSource } from '@/device/video/types';
import { createStore, useStore } from '@/utils/createStore';
import { BUFFER_CONFIGS, NetworkQualityTier } from './buffering';
import { freshVideoState, type VideoSession, type VideoState } from './createVideoSession';
import { WENT_ON_ELSEWHERE_EVENT } from './playbackStates';
import { V2_PLAYER_RATES } from './rates';
import { placeToStart } from './rules';
import type { RealPlayback } from './types';
import { useAdaptiveBuffer } from './useAdaptiveBuffer';
import { useVideoSessions, videoSourceOf } from './useVideoSessions';

/** What plays a lesson, once it was found. */
type Opened = {
  collection: ContentGroup;
  session: VideoSession;
  videoSource: VideoSource;
  bufferConfig: BufferConfig;
};
/**
 * The id tells which lesson a result belongs to, so that a result of an earlier lesson can be
 * recognised and passed over.
 */
type Start = { lessonId?: string; status: RealPlayback['status']; opened?: Opened };

export type RealVideoPlayback = RealPlayback &
  Pick<VideoState, 'paused' | 'isBuffering' | 'buffered' | 'isLoaded' | 'aspect'> & {
    videoSource?: VideoSource;
    /** For the view, which the screen draws while there is a source. */
    videoRef?: Ref<VideoHandle>;
    bufferConfig: BufferConfig;
    videoHandlers: VideoHandlers;
  };

/**
 * Stands in while there is no session, because `useStore` must be called in every render. Nothing
 * here writes to it.
 */
const nothing = createStore(freshVideoState());
const noHandlers: VideoHandlers = {};

/** Plays a video lesson in the view that its screen draws. Audio lessons are left alone. */
export function useRealVideoPlayback(
  givenLesson?: Lesson,
  givenCollection?: ContentGroup,
): RealVideoPlayback {
  const { start, giveUp, starting } = use(TrackPlayerContext);
  const { currentBufferConfig } = useAdaptiveBuffer();
  const createSession = useVideoSessions();

  const lesson = givenLesson?.mediaType === 'video' ? givenLesson : undefined;
  const lessonId = lesson?.id;
  const fresh: Start = { lessonId, status: lesson ? 'resolving' : 'idle' };
  const [held, setHeld] = useState(fresh);
  // In the render where the lesson changes, the state still holds the old one. Comparing ids shows
  // the new lesson as resolving at once, before its effect has run, and never with the old source.
  const { status, opened } = held.lessonId === lessonId ? held : fresh;
  const session = opened?.session;
  const state = useStore(session?.store ?? nothing, (whole) => whole);

  const begin = useEffectEvent(() => {
    if (!lesson) return undefined;
    // The cleanup below keeps these two variables of its own run. It can therefore rest the right
    // session even after the component has moved on to another lesson.
    let isHere = true;
    let begun: VideoSession | undefined;
    // Listens from the beginning, but passes news on only once the session exists.
    const release = WENT_ON_ELSEWHERE_EVENT.listen((saved) => begun?.follow(saved));
    void start(lesson, givenCollection).then(({ started }) => {
      // An answer that comes after the lesson was left makes no session, as nothing would be there
      // to rest it.
      if (!isHere) return;
      if (!started) return setHeld({ lessonId, status: 'error' });
      const { content, contentGroup: collection, isDownloaded, saved } = started;
      const found = {
        lesson,
        collection,
        contentUrl: content.contentUrl ?? '',
        startAt: placeToStart(saved),
      };
      begun = createSession({
        ...found,
        isDownloaded,
        rates: V2_PLAYER_RATES,
        // Only the status changes. The opened session and its source stay, so the view is not
        // taken away by a failure.
        onFailed: () => isHere && setHeld((before) => ({ ...before, status: 'error' })),
      });
      // A downloaded file does not depend on the network. A stream keeps the configuration that
      // was current when its lesson began, so later changes of the network do not alter it during
      // play.
      const bufferConfig = isDownloaded ? BUFFER_CONFIGS[NetworkQualityTier.EXCELLENT] : currentBufferConfig;
      const videoSource = videoSourceOf(found);
      setHeld({
        lessonId,
        status: 'playing',
        opened: { collection, session: begun, videoSource, bufferConfig },
      });
    });
    return () => {
      isHere = false;
      release();
      giveUp(lesson.id);
      begun?.rest();
    };
  });
  const rest = useEffectEvent(() => session?.rest());
  // Seeking also plays, so a paused video goes on from the new place.
  function seekTo(seconds: number) {
    session?.seekTo(seconds);
    session?.play();
  }

  // Depends on the id alone: a new object for the same lesson must not start it over.
  useEffect(() => (lessonId ? begin() : undefined), [lessonId]);
  useEffect(() => watchAppPresence((presence) => presence === 'background' && rest()), []);

  return {
    ...state,
    duration: state.duration || (lesson?.totalLength ?? 0),
    status,
    isLoaded: status === 'playing' && state.isLoaded,
    isPlaying: status === 'playing' && !state.paused && !state.isEnded,
    play: () => session?.play(),
    pause: () => session?.pause(),
    seekTo,
    jump(seconds) {
      // Read from the store at the press, not from the last render, so that quick presses add up.
      // The target is kept within the video: at 595 of 600 s, a jump of 15 goes to 600, and at 5 s
      // a jump of -15 goes to 0.
      const { position, duration } = (session?.store ?? nothing).get();
      seekTo(Math.min(duration, Math.max(0, position + seconds)));
    },
    collection: opened?.collection ?? (starting?.lesson.id === lessonId ? starting?.collection : undefined),
    cycleRate: () => session?.cycleRate(),
    videoSource: opened?.videoSource,
    videoRef: session?.attach,
    bufferConfig: opened?.bufferConfig ?? currentBufferConfig,
    videoHandlers: session?.handlers ?? noHandlers,
  };
}
