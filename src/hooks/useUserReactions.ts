import { use } from 'react';

import { getLessonReaction, upsertLessonReaction } from '@/api/lessonReactions';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { Reaction } from '@/defines';
import { useLoad } from './useLoad';

/**
 * The member's reaction to the lesson on screen. Controls show a new choice at once and put the old one back when
 * `updateProfileLessonReaction` gives an error.
 */
export function useUserReactions({ lessonId }: { lessonId?: string }) {
  const userId = use(ProfileContext).currentProfile?.id;
  const { data: reaction } = useLoad(userId && lessonId ? `${userId}/${lessonId}` : undefined, () =>
    getLessonReaction.orError({ userId: userId!, lessonId: lessonId! }),
  );
  return {
    reaction,
    updateProfileLessonReaction: async (next: Reaction) =>
      userId && lessonId ? upsertLessonReaction({ userId, lessonId, reaction: next }) : undefined,
  };
}
