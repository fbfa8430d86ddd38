import { useEffect } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { useStore } from '@/utils/createStore';
import { lessonPolls } from './lessonPolls';

/** The live poll of a lesson's card. The poll that came with the lesson is enough, except for today's lesson. */
export function useLessonPoll({ id, poll }: Lesson, isToday = false) {
  const state = useStore(lessonPolls.store, (polls) => polls[id]);
  const hasPoll = isToday || !!poll?.options?.length;
  // Without `myOptionIndex` the poll doesn't say whether this member has voted.
  const isTold = poll?.myOptionIndex !== undefined && !isToday;
  useEffect(() => {
    if (!hasPoll) return;
    void (isTold && poll ? lessonPolls.seed(id, poll) : lessonPolls.loadUnlessFresh(id));
  }, [id, poll, hasPoll, isTold]);
  return {
    ...state,
    hasPoll,
    answeredOptionIndex: state ? state.answeredOptionIndex : (poll?.myOptionIndex ?? undefined),
  };
}
