import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useCustomProgress } from '@/playback/audioEngineHooks';
import { useRealPlayback } from '@/playback/useRealPlayback';
import { stateOf, usePublish, type Playback } from './playback';

/** Often enough for a transcript that keeps pace with the voice. */
const PROGRESS_MS = 250;

type Props = { lesson: Lesson; collection?: ContentGroup; playback: Playback };

/** Plays an audio lesson. Draws nothing: what changes with every moment goes through the store. */
export function LessonAudio({ lesson, collection, playback }: Props) {
  const audio = useRealPlayback(lesson, collection);
  const isCurrent = use(TrackPlayerContext).currentlyPlaying?.lesson.id === lesson.id;
  const { playerProgress } = useCustomProgress(PROGRESS_MS);
  const { position, duration } = isCurrent ? playerProgress : audio;
  usePublish(playback, {
    ...stateOf(lesson.id, { ...audio, position, duration, isWaiting: audio.isLoading }),
    buffered: 0,
  });
  return null;
}
