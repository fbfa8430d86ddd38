import { useEffect } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { useStore } from '@/utils/createStore';
import { lessonPolls } from './lessonPolls';

/** The live poll of a lesson's card. What the backend told with the lesson serves, unless the poll `isToday`'s. */
export function useLessonPoll({ id, poll }: Lesson, isToday = false) {
  const state = useStore(lessonPolls.store, (polls) => polls[id]);
  const hasPoll = isToday || !!poll?.options?.length;
  // Only then does the poll say whether this member has answered.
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
