import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { useLoad } from './useLoad';

/**
 * The words of a lesson with their times. A lesson from a list that the device has kept holds `null` in their place:
 * then the whole lesson is read.
 */
export function useLessonWords({ id, lrcTranscript }: Lesson) {
  const whole = useLoad(lrcTranscript === null ? id : undefined, getLessonById, id);
  return lrcTranscript ?? whole.data?.lrcTranscript ?? '';
}
