import { useState } from 'react';

import { REACTIONS, type Reaction } from '@/defines';
import { useStable } from './useStable';
import { useUserReactions } from './useUserReactions';

/**
 * What the member thinks of one lesson, as the buttons show it: a tap shows at once and gives way when it was
 * refused; the same button again takes the reaction back. Give every lesson its own component by `key`.
 */
export function useLessonReaction(lessonId: string) {
  const { reaction: stored, updateProfileLessonReaction } = useUserReactions({ lessonId });
  // A tap counts, also when the stored reaction arrives later.
  const [tapped, setTapped] = useState<Reaction>();
  const [accepted, setAccepted] = useState<Reaction>();
  const reaction = tapped ?? accepted ?? stored?.reaction ?? REACTIONS.none;

  const react = useStable(async (pressed: Reaction) => {
    const next = pressed === reaction ? REACTIONS.none : pressed;
    setTapped(next);
    const error = await updateProfileLessonReaction(next);
    if (error) setTapped((latest) => (latest === next ? undefined : latest));
    else setAccepted(next);
  });
  return { reaction, react };
}
