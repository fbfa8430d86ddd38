import { type Ref, use, useEffect, useEffectEvent, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { watchAppPresence } from '@/device/appState';
import type { BufferConfig, VideoHandle, VideoHandlers, VideoSource } from '@/device/video/types';
import { createStore, useStore } from '@/utils/createStore';
import { BUFFER_CONFIGS, NetworkQualityTier } from './buffering';
import { freshVideoState, type VideoSession, type VideoState } from './createVideoSession';
import { createAttempt, markOpened, messageOf, openLesson } from './openLesson';
import { V2_PLAYER_RATES } from './rates';
import { placeToStart } from './rules';
import type { RealPlayback } from './types';
import { useAdaptiveBuffer } from './useAdaptiveBuffer';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';
import { useVideoSessions, videoSourceOf } from './useVideoSessions';

/** How far the start of a lesson has come. */
type Start = {
  lessonId?: string;
  status: RealPlayback['status'];
  collection?: ContentGroup;
  videoSource?: VideoSource;
  bufferConfig?: BufferConfig;
  session?: VideoSession;
};

export type RealVideoPlayback = RealPlayback &
  Pick<VideoState, 'paused' | 'isBuffering' | 'buffered' | 'isLoaded' | 'aspect'> & {
    videoUrl?: string;
    videoSource?: VideoSource;
    /** For the view, which the screen draws while there is a source. */
    videoRef?: Ref<VideoHandle>;
    bufferConfig: BufferConfig;
    videoHandlers: VideoHandlers;
  };

const freshFor = (lesson?: Lesson): Start => ({
  lessonId: lesson?.id,
  status: lesson ? 'resolving' : 'idle',
});

const nothing = createStore(freshVideoState());
const noHandlers: VideoHandlers = {};

/** Plays a video lesson in the view that its screen draws. Audio lessons are left alone. */
export function useRealVideoPlayback(
  givenLesson?: Lesson,
  givenCollection?: ContentGroup,
): RealVideoPlayback {
  const profile = use(ProfileContext);
  const { destroyPlayer } = use(TrackPlayerContext);
  const resolver = useLessonPlaybackResolver();
  const { currentBufferConfig } = useAdaptiveBuffer();
  const createSession = useVideoSessions();

  const lesson = givenLesson?.mediaType === 'video' ? givenLesson : undefined;
  const lessonId = lesson?.id;
  const [held, setHeld] = useState(() => freshFor(lesson));
  const start = held.lessonId === lessonId ? held : freshFor(lesson);
  const { session, videoSource } = start;
  const state = useStore(session?.store ?? nothing, (whole) => whole);

  const begin = useEffectEvent(() => {
    if (!lesson) return undefined;
    destroyPlayer();
    let opened: VideoSession | undefined;
    const show = (changes: Partial<Start>) =>
      setHeld((before) => ({ ...(before.lessonId === lessonId ? before : freshFor(lesson)), ...changes }));
    const attempt = createAttempt(lesson.id, 'video', () => show({ status: 'error' }));
    const onCollection = (collection: ContentGroup) => show({ collection });
    openLesson(lesson, 'video', givenCollection, resolver, attempt, onCollection)
      .then((found) => {
        if (!found) return;
        const { collection, contentUrl, isDownloaded } = found;
        const saved = markOpened(lesson, collection, profile);
        const startAt = placeToStart(saved);
        opened = createSession({
          lesson,
          collection,
          contentUrl,
          isDownloaded,
          startAt,
          rates: V2_PLAYER_RATES,
          onFailed: () => show({ status: 'error' }),
        });
        show({
          status: 'playing',
          session: opened,
          bufferConfig: isDownloaded ? BUFFER_CONFIGS[NetworkQualityTier.EXCELLENT] : currentBufferConfig,
          videoSource: videoSourceOf({ lesson, collection, contentUrl, startAt }),
        });
      })
      .catch((error) => attempt.fail('unknown', { message: messageOf(error) }));
    return () => {
      attempt.close();
      opened?.rest();
    };
  });
  const rest = useEffectEvent(() => session?.rest());

  useEffect(() => (lessonId ? begin() : undefined), [lessonId]);
  useEffect(() => watchAppPresence((presence) => presence === 'background' && rest()), []);

  return {
    ...state,
    duration: state.duration || (lesson?.totalLength ?? 0),
    status: start.status,
    isPlaying: start.status === 'playing' && !state.paused && !state.isEnded,
    play: () => session?.play(),
    pause: () => session?.pause(),
    seekTo: (seconds) => {
      session?.seekTo(seconds);
      session?.play();
    },
    collection: start.collection,
    cycleRate: () => session?.cycleRate(),
    videoUrl: videoSource?.uri,
    videoSource,
    videoRef: session?.attach,
    bufferConfig: start.bufferConfig ?? currentBufferConfig,
    videoHandlers: session?.handlers ?? noHandlers,
  };
}
