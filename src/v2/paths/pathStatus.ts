/*
 * Words a path's progress as a status and a count of lessons.
 */
import { counted } from '@/utils/counted';
import type { PathCardModel } from '@/v2/catalogue/types';

type Progress = Pick<PathCardModel, 'done' | 'lessons' | 'lessonProgressPct'>;

function statusWord({ done, lessons, lessonProgressPct }: Progress) {
  // The length check keeps an empty path, 0 of 0, from reading as completed.
  if (lessons.length > 0 && done >= lessons.length) return 'Completed';
  // A lesson partly heard is enough, even with none done.
  return done > 0 || lessonProgressPct.some((percent) => percent > 0) ? 'In progress' : 'Not started';
}

/** "In progress · 2 of 5 lessons" */
export function pathStatus(path: Progress) {
  return `${statusWord(path)} · ${path.done} of ${counted(path.lessons.length, 'lesson')}`;
}
