import { use, useEffect, useState } from 'react';
import { ToastContext } from '@/contexts/ToastContext';
import { createLessonPolls } from './createLessonPolls';
import { useStable } from './useStable';
import { subscribeToPollAnswers } from '@/v2/lib/pollAnswers';

/** The polls of the screen that calls it; they hear of answers given elsewhere. */
export function useLessonPolls() {
  const { showToast } = use(ToastContext);
  const onRefused = useStable(() => showToast('Could not submit your answer. Please try again.'));
  const [polls] = useState(() => createLessonPolls(onRefused));
  useEffect(() => subscribeToPollAnswers(polls.receive), [polls]);
  return polls;
}
