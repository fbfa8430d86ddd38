import type { Lesson } from '@/api/lessons/types';
import type { ContentGroup } from './types';

/** The one lesson that a group's card stands for. */
export function highlightedLesson({ data, highlightItemId }: ContentGroup): Lesson | undefined {
  const [lesson, ...more] = data ?? [];
  return lesson && !more.length && lesson.id === highlightItemId ? lesson : undefined;
}
