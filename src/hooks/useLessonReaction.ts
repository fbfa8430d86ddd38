import { use, useRef } from 'react';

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
  /** How many taps the backend has not answered yet, and the last reaction that it is known to have. */
  const sending = useRef<{ count: number; known?: LessonReaction }>({ count: 0 });

  const react = useStable(async (pressed: Reaction) => {
    if (!userId) return;
    const next: LessonReaction = { ...whose, reaction: pressed === reaction ? REACTIONS.none : pressed };
    const taps = sending.current;
    if (!taps.count) taps.known = stored;
    taps.count += 1;
    put(getLessonReaction, [whose], next);
    const error = await upsertLessonReaction(next);
    taps.count -= 1;
    if (!error) taps.known = next;
    // While a later tap is on its way, the buttons show that one.
    else if (!taps.count) change(getLessonReaction, [whose], () => taps.known);
  });
  return { reaction, react };
}
