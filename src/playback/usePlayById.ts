import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonById } from '@/api/lessons';
import { ToastContext } from '@/contexts/ToastContext';
import { useWhileHere } from '@/hooks/useWhileHere';
import { usePlayerNavigation } from './usePlayerNavigation';

/** Plays a lesson of which only the id is known, such as an expert's introduction. */
export function usePlayById(context: string) {
  const { initializePlayer } = usePlayerNavigation();
  const { showToast } = use(ToastContext);
  const whileHere = useWhileHere();
  return (lessonId: string, collection: ContentGroup) =>
    void whileHere(getLessonById(lessonId), (lesson) =>
      lesson
        ? initializePlayer(lesson, context, collection)
        : showToast('Failed to play lesson. Please try again.'),
    );
}
