import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { VideoFailure, VideoHandle, VideoHandlers } from '@/device/video/types';
import { createStore } from '@/utils/createStore';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';
import { SCRUBBER_TOLERANCE } from './buffering';
import { PLAYBACK_RESTED_EVENT } from './playbackStates';
import { rateAfter } from './rates';
import { isContentFinished, placeToStart, shouldSendPlaybackStateUpdate } from './rules';

/** Times in seconds. */
export type VideoState = {
  /**
   * Whether the member, or another sound, has paused it. While it only waits for the network, `isBuffering` is true and
   * this stays false.
   */
  paused: boolean;
  isBuffering: boolean;
  isLoaded: boolean;
  isEnded: boolean;
  position: number;
  duration: number;
  buffered: number;
  /** Width over height. */
  aspect?: number;
  rate: number;
};

export const freshVideoState = (lesson?: Lesson, position = 0): VideoState => ({
  paused: false,
  isBuffering: false,
  isLoaded: false,
  isEnded: false,
  position,
  duration: lesson?.totalLength ?? 0,
  buffered: 0,
  rate: 1,
});

type Options = {
  lesson: Lesson;
  collection: ContentGroup;
  startAt: number;
  rates: readonly number[];
  report: (position: number, duration: number) => void;
  saveToHealth: () => void;
  onFailed: (failure: VideoFailure) => void;
};

export type VideoSession = ReturnType<typeof createVideoSession>;

/** One video lesson in a view: how far it is, what is written of it, and when it has ended. */
export function createVideoSession({ lesson, collection, startAt, rates, ...tell }: Options) {
  const store = createStore(freshVideoState(lesson, startAt));
  let view: VideoHandle | null = null;
  /** 0 until the video reports where it is. Until then nothing is written, so that its saved place isn't lost. */
  let place = 0;
  let lastWritten = 0;
  let isAnnounced = false;
  let isInHealthStore = false;

  function save(seconds: number) {
    lastWritten = Math.floor(seconds);
    tell.report(lastWritten, Math.floor(store.get().duration));
  }

  /** Writes the exact place when the video is paused or left, since no later report will do so. */
  function rest() {
    if (!place) return;
    if (Math.floor(place) !== lastWritten) save(place);
    PLAYBACK_RESTED_EVENT.emit({ lessonId: lesson.id, position: place });
  }

  function saveToHealthOnce() {
    if (isInHealthStore) return;
    isInHealthStore = true;
    tell.saveToHealth();
  }

  function seekTo(seconds: number) {
    isAnnounced = false;
    view?.seek(seconds, SCRUBBER_TOLERANCE);
    if (place || store.get().isLoaded) {
      place = seconds;
      save(seconds);
    }
    store.set({ isEnded: false, position: seconds });
  }

  /** Another device has gone on with a lesson: a paused one is played from there. */
  function follow(saved: LessonPlaybackState) {
    const { paused, isEnded } = store.get();
    if (saved.linkedContentId !== lesson.id || !paused || isEnded) return;
    place = lastWritten = placeToStart(saved);
    view?.seek(place, SCRUBBER_TOLERANCE);
    store.set({ position: place });
  }

  function pause() {
    store.set({ paused: true });
    rest();
  }

  function play() {
    if (store.get().isEnded) seekTo(0);
    store.set({ paused: false });
  }

  const handlers: VideoHandlers = {
    onLoad: ({ duration, width, height }) =>
      store.set({
        isLoaded: true,
        ...(width > 0 && height > 0 && { aspect: width / height }),
        ...(duration > 0 && { duration }),
      }),
    onProgress({ currentTime, playableDuration }) {
      place = currentTime;
      store.set({ position: currentTime, buffered: playableDuration });
      const { duration } = store.get();
      if (!(duration > 0)) return;
      if (shouldSendPlaybackStateUpdate(currentTime, lastWritten, duration).shouldUpdate) save(currentTime);
      if (isContentFinished(currentTime, duration)) saveToHealthOnce();
    },
    onEnd() {
      place = store.get().duration || place;
      save(place);
      saveToHealthOnce();
      if (!isAnnounced) {
        isAnnounced = true;
        SESSION_FINISHED_EVENT.emit({ lessonId: lesson.id, collectionId: collection.id });
      }
      store.set({ position: place, paused: true, isEnded: true });
    },
    onError: tell.onFailed,
    onBuffer: ({ isBuffering }) => store.set({ isBuffering }),
    onPausedChange: (paused) => (paused ? pause() : store.set({ paused })),
  };

  return {
    store,
    /** The view's `ref`. */
    attach: (handle: VideoHandle | null) => {
      view = handle;
    },
    handlers,
    play,
    pause,
    seekTo,
    follow,
    rest,
    cycleRate: () => store.set(({ rate }) => ({ rate: rateAfter(rates, rate) })),
  };
}
