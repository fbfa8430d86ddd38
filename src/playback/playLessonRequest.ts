import type { Lesson } from '@/api/lessons/types';
import { deviceEvent } from '@/utils/deviceEvent';

/** A listener that plays the lesson sets `handled` at once. */
export const PLAY_LESSON_REQUEST_EVENT = deviceEvent<{ lesson: Lesson; handled: boolean }>(
  'v2_play_lesson_requested',
);

/** Hands a lesson to the redesigned shell. False when that isn't shown: open the older player instead. */
export function requestPlayLesson(lesson: Lesson) {
  const request = { lesson, handled: false };
  PLAY_LESSON_REQUEST_EVENT.emit(request);
  return request.handled;
}
