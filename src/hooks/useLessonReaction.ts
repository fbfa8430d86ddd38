import { use } from 'react';

import { change, put } from '@/api/answers';
import { getLessonReaction, upsertLessonReaction, type LessonReaction } from '@/api/lessonReactions';
import { ProfileContext } from '@/contexts/ProfileContext';
import { REACTIONS, type Reaction } from '@/defines';
import { useLoad } from './useLoad';
import { useStable } from './useStable';

/**
 * What the member thinks of one lesson, the same wherever its buttons show: a tap shows at once and gives way when it
 * was refused; the same button again takes the reaction back.
 */
export function useLessonReaction(lessonId: string) {
  const userId = use(ProfileContext).currentProfile?.id;
  const whose = { userId: userId ?? '', lessonId };
  const { data: stored } = useLoad(userId, getLessonReaction, whose);
  const reaction = stored?.reaction ?? REACTIONS.none;

  const react = useStable(async (pressed: Reaction) => {
    if (!userId) return;
    const next: LessonReaction = { ...whose, reaction: pressed === reaction ? REACTIONS.none : pressed };
    put(getLessonReaction, [whose], next);
    if (await upsertLessonReaction(next))
      change(getLessonReaction, [whose], (held) => (held?.reaction === next.reaction ? stored : held));
  });
  return { reaction, react };
}
