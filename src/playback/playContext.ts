import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';

/** The course around a lesson. Questions and answers stand alone and are left out of everybody else's queue. */
export function buildPlayQueue(
  lesson?: Lesson,
  playContext?: PlayContext,
): { queue: Lesson[]; index: number } {
  const lessons = playContext?.lessons ?? [];
  if (!lesson || !lessons.length) return { queue: [], index: -1 };
  if (lesson.isQuestionAndAnswer) return { queue: [lesson], index: 0 };
  const queue = lessons.filter(({ isQuestionAndAnswer }) => !isQuestionAndAnswer);
  return { queue, index: queue.findIndex(({ id }) => id === lesson.id) };
}

/**
 * The course that a group of lessons is; all daily sessions together are none. Takes a read of the group that is under
 * way already, and fails when that does.
 */
export async function resolvePlayContext(
  contentGroupId: string,
  contentGroupRead?: Promise<ContentGroup | undefined>,
): Promise<PlayContext | undefined> {
  const contentGroup = await (contentGroupRead ?? getContentGroupById(contentGroupId));
  if (!contentGroup?.itemIds?.length || contentGroup.subType === 'dailyKelo') return undefined;
  const lessons = await getLessonsByIds(contentGroup.itemIds, async () => {});
  return lessons.length ? { contentGroup, lessons } : undefined;
}
