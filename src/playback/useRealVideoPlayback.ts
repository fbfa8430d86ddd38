import { type RefObject, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { HealthContext } from '@/contexts/HealthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { watchAppPresence } from '@/device/appState';
import type { BufferConfig, VideoHandle, VideoHandlers, VideoSource } from '@/device/video/types';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { SESSION_FINISHED_EVENT } from '@/v2/lib/levelEvents';
import { BUFFER_CONFIGS, NetworkQualityTier, SCRUBBER_TOLERANCE } from './buffering';
import { createAttempt, messageOf, openLesson } from './openLesson';
import { reportPlaybackFailure, safeUrl } from './playbackFailure';
import { PLAYBACK_RESTED_EVENT } from './playbackStates';
import { rateAfter, V2_PLAYER_RATES } from './rates';
import { isContentFinished, shouldSendPlaybackStateUpdate } from './rules';
import type { RealPlayback } from './types';
import { useAdaptiveBuffer } from './useAdaptiveBuffer';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** What is drawn. It starts anew with each lesson. */
type Shown = {
  lessonId?: string;
  status: RealPlayback['status'];
  collection?: ContentGroup;
  videoSource?: VideoSource;
  bufferConfig?: BufferConfig;
  isDownloaded: boolean;
  paused: boolean;
  isEnded: boolean;
  isBuffering: boolean;
  isLoaded: boolean;
  /** Seconds. */
  buffered: number;
  position: number;
  duration: number;
  /** Width over height. */
  aspect?: number;
  rate: number;
};

export type RealVideoPlayback = RealPlayback &
  Pick<Shown, 'videoSource' | 'paused' | 'isBuffering' | 'buffered' | 'isLoaded' | 'aspect'> & {
    videoUrl?: string;
    /** For the view, which the screen draws while there is a source. */
    videoRef: RefObject<VideoHandle | null>;
    bufferConfig: BufferConfig;
    videoHandlers: VideoHandlers;
  };

/** The lesson in the view, with what must be known between two draws. */
type Active = {
  lesson: Lesson;
  collection: ContentGroup;
  position: number;
  duration: number;
  lastWritten: number;
  isAnnounced: boolean;
  isInHealthStore: boolean;
};

const freshFor = (lesson?: Lesson): Shown => ({
  lessonId: lesson?.id,
  status: lesson ? 'resolving' : 'idle',
  isDownloaded: false,
  paused: false,
  isEnded: false,
  isBuffering: false,
  isLoaded: false,
  buffered: 0,
  position: 0,
  duration: lesson?.totalLength ?? 0,
  rate: 1,
});

/** Plays a video lesson in the view that its screen draws. Audio lessons are left alone. */
export function useRealVideoPlayback(
  givenLesson?: Lesson,
  givenCollection?: ContentGroup,
): RealVideoPlayback {
  const profile = use(ProfileContext);
  const { getContentGroupLearningPathIfExists } = use(TabsDataContext);
  const { destroyPlayer } = use(TrackPlayerContext);
  const { saveDataToHealth } = use(HealthContext);
  const { sendEvent } = use(AnalyticsContext);
  const resolver = useLessonPlaybackResolver();
  const { currentBufferConfig } = useAdaptiveBuffer();

  const lesson = givenLesson?.mediaType === 'video' ? givenLesson : undefined;
  const lessonId = lesson?.id;
  const [held, setHeld] = useState(() => freshFor(lesson));
  const shown = held.lessonId === lessonId ? held : freshFor(lesson);
  const videoRef = useRef<VideoHandle>(null);
  const active = useRef<Active>(undefined);

  const show = (changes: Partial<Shown>) =>
    setHeld((before) => ({ ...(before.lessonId === lessonId ? before : freshFor(lesson)), ...changes }));

  function saveProgress(seconds: number) {
    if (!active.current) return;
    const { lesson: played, collection, duration } = active.current;
    const position = Math.floor(seconds);
    active.current.lastWritten = position;
    const path = getContentGroupLearningPathIfExists(collection);
    profile.updatePlaybackState(played, position, Math.floor(duration), collection, path);
  }

  function rest() {
    if (!active.current?.position) return;
    const { lesson: played, position } = active.current;
    saveProgress(position);
    PLAYBACK_RESTED_EVENT.emit({ lessonId: played.id, position });
  }

  function saveToHealthOnce() {
    if (!active.current || active.current.isInHealthStore) return;
    active.current.isInHealthStore = true;
    const { id, title, totalLength } = active.current.lesson;
    saveDataToHealth(id, title, totalLength);
  }

  const begin = useEffectEvent(() => {
    if (!lesson) return undefined;
    destroyPlayer();
    const attempt = createAttempt(lesson.id, 'video', () => show({ status: 'error' }));
    const opener = { ...profile, ...resolver };
    const onCollection = (collection: ContentGroup) => show({ collection });
    openLesson(lesson, 'video', givenCollection, opener, attempt, onCollection)
      .then((opened) => {
        if (!opened) return;
        const { collection, contentUrl, isDownloaded, saved } = opened;
        const isBegun = saved && !isContentFinished(saved.progress, saved.totalLength);
        const position = isBegun ? saved.progress : 0;
        active.current = {
          lesson,
          collection,
          position,
          duration: lesson.totalLength ?? 0,
          lastWritten: 0,
          isAnnounced: false,
          isInHealthStore: false,
        };
        show({
          status: 'playing',
          position,
          isDownloaded,
          bufferConfig: isDownloaded ? BUFFER_CONFIGS[NetworkQualityTier.EXCELLENT] : currentBufferConfig,
          videoSource: {
            uri: contentUrl,
            startPosition: position * 1000,
            metadata: {
              title: lesson.title || 'Kelo',
              artist: collection.authorInfo?.name || 'Kelo',
              description: collection.description,
              imageUri: lesson.thumbImageUrl ?? lesson.imageUrl,
            },
          },
        });
      })
      .catch((error) => attempt.fail('unknown', { message: messageOf(error) }));
    return attempt.close;
  });
  const leave = useEffectEvent(() => {
    rest();
    active.current = undefined;
  });
  const pauseForBackground = useEffectEvent(rest);

  useEffect(() => {
    if (!lessonId) return undefined;
    const close = begin();
    return () => {
      close?.();
      leave();
    };
  }, [lessonId]);
  useEffect(() => watchAppPresence((presence) => presence === 'background' && pauseForBackground()), []);

  function seekTo(seconds: number) {
    if (!active.current) return;
    active.current.isAnnounced = false;
    active.current.position = seconds;
    videoRef.current?.seek(seconds, SCRUBBER_TOLERANCE);
    saveProgress(seconds);
    show({ isEnded: false, paused: false, position: seconds });
  }

  function pause() {
    show({ paused: true });
    rest();
  }

  const videoHandlers: VideoHandlers = {
    onLoad({ duration, width, height }) {
      if (active.current && duration > 0) active.current.duration = duration;
      show({
        isLoaded: true,
        ...(width > 0 && height > 0 && { aspect: width / height }),
        ...(duration > 0 && { duration }),
      });
    },
    onProgress({ currentTime, playableDuration }) {
      show({ position: currentTime, buffered: playableDuration });
      if (!active.current) return;
      active.current.position = currentTime;
      const { duration, lastWritten } = active.current;
      if (!(duration > 0)) return;
      if (shouldSendPlaybackStateUpdate(currentTime, lastWritten, duration).shouldUpdate)
        saveProgress(currentTime);
      if (isContentFinished(currentTime, duration)) saveToHealthOnce();
    },
    onEnd() {
      const playing = active.current;
      if (!playing) return;
      playing.position = playing.duration || playing.position;
      saveProgress(playing.position);
      saveToHealthOnce();
      if (!playing.isAnnounced) {
        playing.isAnnounced = true;
        SESSION_FINISHED_EVENT.emit({ lessonId: playing.lesson.id, collectionId: playing.collection.id });
      }
      show({ position: playing.position, paused: true, isEnded: true });
    },
    onError({ errorCode, errorString }) {
      const { isDownloaded, videoSource } = shown;
      sendEvent(
        EVENTS.video_play_error({
          error: errorString || 'kelo_unknown_error',
          errorCode: errorCode || 'kelo_unknown_error_code',
          errorString,
          contentTitle: active.current?.lesson.title ?? '',
          contentUrl: safeUrl(videoSource?.uri) ?? '',
          isDownloaded,
        }),
      );
      reportPlaybackFailure('stream', {
        kind: 'video',
        lessonId: active.current?.lesson.id,
        code: errorCode,
        message: errorString,
        isDownloaded,
        url: videoSource?.uri,
      });
      show({ status: 'error' });
    },
    onBuffer: ({ isBuffering }) => show({ isBuffering }),
    onPausedChange: (paused) => (paused ? pause() : show({ paused })),
  };

  return {
    status: shown.status,
    isEnded: shown.isEnded,
    isPlaying: shown.status === 'playing' && !shown.paused && !shown.isEnded,
    position: shown.position,
    duration: shown.duration,
    play: () => (shown.isEnded ? seekTo(0) : show({ paused: false })),
    pause,
    seekTo,
    collection: shown.collection,
    rate: shown.rate,
    cycleRate: () => show({ rate: rateAfter(V2_PLAYER_RATES, shown.rate) }),
    videoUrl: shown.videoSource?.uri,
    videoSource: shown.videoSource,
    videoRef,
    paused: shown.paused,
    isBuffering: shown.isBuffering,
    buffered: shown.buffered,
    isLoaded: shown.isLoaded,
    aspect: shown.aspect,
    bufferConfig: shown.bufferConfig ?? currentBufferConfig,
    videoHandlers,
  };
}
