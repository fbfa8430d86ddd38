import { use } from 'react';

import { put } from '@/api/answers';
import { getLessonReaction, upsertLessonReaction } from '@/api/lessonReactions';
import { ProfileContext } from '@/contexts/ProfileContext';
import { REACTIONS, type Reaction } from '@/defines';
import { useLoad } from './useLoad';
import { useStable } from './useStable';

/**
 * What the member thinks of one lesson, the same wherever its buttons show. A tap shows at once; when it is refused, the
 * stored reaction is read again. The same button again takes the reaction back.
 */
export function useLessonReaction(lessonId: string) {
  const userId = use(ProfileContext).currentProfile?.id;
  const whose = { userId: userId ?? '', lessonId };
  const { data: stored } = useLoad(userId, getLessonReaction, whose);
  const reaction = stored?.reaction ?? REACTIONS.none;

  const react = useStable(async (pressed: Reaction) => {
    if (!userId) return;
    const next = { ...whose, reaction: pressed === reaction ? REACTIONS.none : pressed };
    put(getLessonReaction, [whose], next);
    await upsertLessonReaction(next);
  });
  return { reaction, react };
}
