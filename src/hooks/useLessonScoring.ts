import { use } from 'react';

import { addLessonActionScore } from '@/api/lessonScoring';
import type { Profile } from '@/api/profile/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { LESSON_ACTION_SCORES, type LessonAction } from '@/defines';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

type ScoredAction = {
  lessonId: string;
  action: LessonAction;
  lessonTitle: string;
  /** Otherwise the current one. */
  profile?: Pick<Profile, 'id'>;
};

/** Notes what members do with a lesson. Nobody waits for it, and nothing on the screen depends on it. */
export function useLessonScoring() {
  const { currentProfileRef } = use(ProfileContext);
  const { sendEvent } = use(AnalyticsContext);
  return {
    async saveLessonActionScore({ lessonId, action, lessonTitle, profile }: ScoredAction) {
      const userId = (profile ?? currentProfileRef.current)?.id;
      const result = await addLessonActionScore({ userId, lessonId, action });
      void sendEvent(
        EVENTS.lesson_score({ lessonId, lessonTitle, action, score: LESSON_ACTION_SCORES[action] }),
      );
      return result;
    },
  };
}
