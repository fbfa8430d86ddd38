import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { useLoad } from './useLoad';

/** The words of a lesson with their times. One that comes from a list kept on the device has left them out. */
export function useLessonWords({ id, lrcTranscript }: Lesson) {
  const whole = useLoad(lrcTranscript === null ? id : undefined, getLessonById, id);
  return lrcTranscript ?? whole.data?.lrcTranscript ?? '';
}
