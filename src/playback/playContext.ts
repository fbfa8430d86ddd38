import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';

/**
 * The lessons of the course in which this lesson stands, and its place among them. Questions and answers aren't part of
 * it; one of them is played alone.
 */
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
 * The course that belongs to a group, with its lessons. The collection of daily sessions is no course. If the group is
 * being read already, hand over `contentGroupRead`: when that fails, this fails too.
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
