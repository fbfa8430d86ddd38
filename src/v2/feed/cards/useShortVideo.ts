import { use, useEffect, useRef, useState } from 'react';

import { markShortWatched } from '@/api/homeFeed';
import type { ExpertShort } from '@/api/homeFeed/types';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { Covered } from '@/device/inert/Covered';
import type { VideoHandle, VideoViewProps } from '@/device/video/types';
import { useStable } from '@/hooks/useStable';
import { useCustomPlaybackState } from '@/playback/audioEngineHooks';
import { createStore, type Store } from '@/utils/createStore';
import { isWatched } from './expertRules';

const HIDE_MS = 2500;

/** In seconds. */
export type VideoTimes = Store<{
  at: number;
  duration: number;
  /** Where a finger holds the knob. */
  scrubbedTo?: number;
}>;

const START = { isPaused: false, hasEnded: false, showsControls: false };

/** Plays an expert's short video while its card is the one in view. */
export function useShortVideo(short: ExpertShort, focused: boolean, reportWatch: boolean) {
  const url = short.videoUrl;
  const view = useRef<VideoHandle>(null);
  const isReported = useRef(false);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [times] = useState<VideoTimes>(() => createStore({ at: 0, duration: 0 }));
  const [isReady, setReady] = useState(false);
  const [isMuted, setMuted] = useState(false);
  const [state, setState] = useState(START);
  const change = (part: Partial<typeof START>) => setState((before) => ({ ...before, ...part }));

  const { playerPause } = use(TrackPlayerContext);
  const sound = useCustomPlaybackState();
  const isLessonHeard = sound === 'playing' || sound === 'buffering';
  const isCovered = use(Covered);

  // It starts anew whenever the card comes into view or leaves it.
  const [last, setLast] = useState({ url, focused });
  if (last.url !== url || last.focused !== focused) {
    setLast({ url, focused });
    setState(START);
    if (last.url !== url) setReady(false);
  }
  useEffect(() => {
    times.set({ at: 0, scrubbedTo: undefined });
    if (!focused) view.current?.seek(0);
    return () => clearTimeout(hideTimer.current);
  }, [times, url, focused]);

  function reportWatched() {
    if (!reportWatch || isReported.current || !short.id) return;
    isReported.current = true;
    void markShortWatched(short.id);
  }

  /** Shows the controls, for a while or until they are told to go. */
  function showControls(staying: boolean) {
    clearTimeout(hideTimer.current);
    change({ showsControls: true });
    if (!staying) hideTimer.current = setTimeout(() => change({ showsControls: false }), HIDE_MS);
  }

  const video: Omit<VideoViewProps, 'source'> = {
    ref: view,
    paused: !focused || state.isPaused || state.hasEnded || isLessonHeard || isCovered,
    muted: isMuted,
    progressInterval: 250,
    onFirstFrame: () => setReady(true),
    onLoad: ({ duration }) => times.set({ duration }),
    onProgress: ({ currentTime }) => {
      const { scrubbedTo, duration } = times.get();
      if (scrubbedTo !== undefined || !focused) return;
      times.set({ at: currentTime });
      if (isWatched(currentTime, duration, short.durationSeconds)) reportWatched();
    },
    onEnd: () => {
      change({ hasEnded: true });
      reportWatched();
    },
    onPausedChange: (isPaused) => {
      // Before the member has touched the page, browsers refuse to play sound: then the video starts without.
      if (isPaused && times.get().at === 0 && !isMuted) setMuted(true);
      else if (!isLessonHeard) change({ isPaused });
    },
  };

  return {
    ...state,
    video,
    times,
    isMuted,
    isShowing: focused && isReady && !isLessonHeard,
    /** The video rests while a lesson is heard. This pauses the lesson, for a member who would rather see the video. */
    takeOver: focused && isLessonHeard ? playerPause : undefined,
    toggleMuted: () => setMuted(!isMuted),
    toggleControls() {
      clearTimeout(hideTimer.current);
      if (state.showsControls) change({ showsControls: false });
      else showControls(state.isPaused);
    },
    togglePaused() {
      change({ isPaused: !state.isPaused });
      showControls(!state.isPaused);
    },
    /** To a part of the video, from 0 to 1. */
    scrub: useStable((part: number) => {
      const { duration } = times.get();
      if (!duration) return;
      const seconds = Math.min(1, Math.max(0, part)) * duration;
      showControls(true);
      times.set({ scrubbedTo: seconds });
      view.current?.seek(seconds);
    }),
    endScrub: useStable(() => {
      const { scrubbedTo } = times.get();
      if (scrubbedTo === undefined) return;
      times.set({ at: scrubbedTo, scrubbedTo: undefined });
      showControls(state.isPaused);
    }),
    watchAgain() {
      change({ isPaused: false, hasEnded: false });
      times.set({ at: 0 });
      view.current?.seek(0);
    },
  };
}
