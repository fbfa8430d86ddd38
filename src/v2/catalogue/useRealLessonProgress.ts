import { use } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { getPercentageFromProgress } from '@/playback/rules';

/** How courses show progress: only a lesson on the finished list is done, and it keeps its own percentage. */
export function useRealLessonProgress() {
  const { currentProfile, playbackStates } = use(ProfileContext);
  return {
    isLessonDone: (lessonId: string) => !!currentProfile?.finishedLessons?.includes(lessonId),
    lessonProgressPct({ id }: Pick<Lesson, 'id'>) {
      const { progress = 0, totalLength = 0 } = playbackStates[id] ?? {};
      return Math.min(100, getPercentageFromProgress(progress, totalLength));
    },
  };
}
