import type { Post } from 'social-client/types';

import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { stay } from '@/navigation/whereabouts';
import { requestPlayLesson } from '@/playback/playLessonRequest';
import { deviceEvent } from '@/utils/deviceEvent';

/** Asks for a lesson in the older player. By an event, because the network's code may not import that player. */
export const SOCIAL_LESSON_EVENT = deviceEvent<Lesson>('social_lesson_requested');

/**
 * A post in the members' network was tapped. One that announces a daily session leads to the session itself: then
 * the answer is true. Any other is for the network to open, unless the member has gone elsewhere.
 */
export async function goToPostDetailPage(showWaiting: () => () => void, metadata?: Post['metadata']) {
  const { type, lessonId } = metadata ?? {};
  if (type !== 'daily_session' || !lessonId) return false;
  const isHere = stay();
  const lesson = await getLessonById(lessonId).finally(showWaiting());
  if (!isHere()) return true;
  if (!lesson) return false;
  if (!requestPlayLesson(lesson)) SOCIAL_LESSON_EVENT.emit(lesson);
  return true;
}
