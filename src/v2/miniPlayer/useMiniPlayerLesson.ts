import { use } from 'react';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';

/** What the mini player stands for: the lesson that is on its way, or else the loaded one. */
export function useMiniPlayerLesson() {
  const { starting, currentlyPlaying } = use(TrackPlayerContext);
  const isComing = starting && !starting.hasFailed && starting.lesson.mediaType !== 'video';
  return isComing ? starting : currentlyPlaying;
}
