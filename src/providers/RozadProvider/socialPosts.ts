import type { Post } from 'social-client/types';

import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { requestPlayLesson } from '@/playback/playLessonRequest';
import { deviceEvent } from '@/utils/deviceEvent';

/** A lesson for the older player, which needs more than the members' network stands on. */
export const SOCIAL_LESSON_EVENT = deviceEvent<Lesson>('social_lesson_requested');

/**
 * A post in the members' network was tapped. One that announces a daily session leads to the session itself: then
 * the answer is true. Any other is for the network to open.
 */
export async function goToPostDetailPage(_postId: string, metadata?: Post['metadata']) {
  const { type, lessonId } = metadata ?? {};
  const lesson = type === 'daily_session' && lessonId ? await getLessonById(lessonId) : undefined;
  if (!lesson) return false;
  if (!requestPlayLesson(lesson)) SOCIAL_LESSON_EVENT.emit(lesson);
  return true;
}
