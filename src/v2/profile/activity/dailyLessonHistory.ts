import type { Lesson } from '@/api/lessons/types';
import { clock } from '@/utils/clock';
import { calendarDayOf, dayKeyOf } from './days';

export type DailyLessonHistory = {
  /** Newest first, one a day. */
  list: readonly Lesson[];
  byDay: ReadonlyMap<string, Lesson>;
};

const lessonDayKey = ({ publishedAtDate }: Lesson) => {
  const { year, month, day } = calendarDayOf(publishedAtDate);
  return dayKeyOf(year, month, day);
};

/** Of two lessons of one day the later one counts; what is still to come is left out. */
export function toHistory(lessons: readonly Lesson[]): DailyLessonHistory {
  const byDay = new Map<string, Lesson>();
  lessons
    .filter(({ publishedAtDate }) => publishedAtDate?.getTime() <= clock.now())
    .sort((one, other) => other.publishedAtDate.getTime() - one.publishedAtDate.getTime())
    .forEach((lesson) => {
      const key = lessonDayKey(lesson);
      if (!byDay.has(key)) byDay.set(key, lesson);
    });
  return { list: [...byDay.values()], byDay };
}
