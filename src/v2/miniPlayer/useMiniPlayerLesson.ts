import { use } from 'react';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useStartingLesson } from './miniAutoplayStore';

/** What the mini player stands for: the lesson that is loaded, or the next one from the moment it was asked for. */
export function useMiniPlayerLesson() {
  const starting = useStartingLesson();
  const { currentlyPlaying } = use(TrackPlayerContext);
  return starting ?? currentlyPlaying?.lesson;
}
