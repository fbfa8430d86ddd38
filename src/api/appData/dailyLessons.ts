import type { Lesson } from '@/api/lessons/types';
import { CONTENT_TYPE_PRESENTATION_LIMIT } from '@/defines';
import { clock } from '@/utils/clock';
import { checkIsSameDay } from '@/utils/dateFormat';

type DatedLesson = { publishedAtDate?: Date; publishedAt?: number | null; createdAt?: number };

const isPublishedToday = ({ publishedAtDate, publishedAt, createdAt }: DatedLesson) =>
  checkIsSameDay(publishedAtDate ?? publishedAt ?? createdAt, clock.now());

/** Takes parsed and raw lessons. */
export const getCurrentDailyLesson = (lessons?: readonly DatedLesson[] | null) => ({
  foundTodayLesson: !!lessons?.some(isPublishedToday),
});

/** Today's lesson, and the first of those that come later. */
export function getCurrentDailyLessonAndUpcomingDailyLessons(items?: readonly Lesson[]): {
  dailyLesson?: Lesson;
  lessons?: Lesson[];
} {
  const lessons = items?.filter(
    ({ contentType, publishedAtDate }) => contentType === 'lesson' && publishedAtDate,
  );
  return {
    dailyLesson: lessons?.findLast(isPublishedToday),
    lessons: lessons
      ?.filter((lesson) => lesson.publishedAtDate.getTime() > clock.now() && !isPublishedToday(lesson))
      .slice(0, CONTENT_TYPE_PRESENTATION_LIMIT),
  };
}

export const filterSameDayLessons = (lessons?: readonly Lesson[]) =>
  lessons?.filter(({ publishedAtDate }) => !checkIsSameDay(publishedAtDate, clock.now()));
