import { use } from 'react';

import { ToastContext } from '@/contexts/ToastContext';
import { lessonPolls } from './lessonPolls';

/** Votes in a lesson's poll, and tells of a refusal. */
export function usePollVote() {
  const { showToast } = use(ToastContext);
  return async (lessonId: string, optionIndex: number) => {
    if (!(await lessonPolls.vote(lessonId, optionIndex)))
      showToast('Could not submit your answer. Please try again.');
  };
}
