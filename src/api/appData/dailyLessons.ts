/*
 * Picks lessons by calendar day: whether one belongs to today, which one it is, and which follow.
 * The exports share one day comparison, and the current time comes from `clock` unless the caller
 * passes a day.
 */
import type { Lesson } from '@/api/lessons/types';
import { CONTENT_TYPE_PRESENTATION_LIMIT } from '@/defines';
import { clock } from '@/utils/clock';
import { checkIsSameDay } from '@/utils/dateFormat';

type DatedLesson = { publishedAtDate?: Date; publishedAt?: number | null; createdAt?: number };

/**
 * The first date that is neither null nor undefined decides, so a lesson with `publishedAt` null
 * is judged by `createdAt`.
 */
const isPublishedOn =
  (day: Date | number) =>
  ({ publishedAtDate, publishedAt, createdAt }: DatedLesson) =>
    checkIsSameDay(publishedAtDate ?? publishedAt ?? createdAt, day);

/** Takes parsed and raw lessons. */
export const getCurrentDailyLesson = (lessons?: readonly DatedLesson[] | null) => ({
  foundTodayLesson: !!lessons?.some(isPublishedOn(clock.now())),
});

/** Today's lesson, and the first of those that come later. While drawing, `today` comes from `useToday`. */
export function getCurrentDailyLessonAndUpcomingDailyLessons(
  items?: readonly Lesson[],
  today: Date | number = clock.now(),
): {
  dailyLesson?: Lesson;
  lessons?: Lesson[];
} {
  const lessons = items?.filter(
    ({ contentType, publishedAtDate }) => contentType === 'lesson' && publishedAtDate,
  );
  // At 9:00, a lesson dated 18:00 the same day is already the daily lesson, so the second test
  // keeps it out of the later ones.
  return {
    dailyLesson: lessons?.findLast(isPublishedOn(today)),
    lessons: lessons
      ?.filter((lesson) => lesson.publishedAtDate.getTime() > clock.now() && !isPublishedOn(today)(lesson))
      .slice(0, CONTENT_TYPE_PRESENTATION_LIMIT),
  };
}

export const filterSameDayLessons = (lessons: readonly Lesson[], today: Date | number) =>
  lessons.filter(({ publishedAtDate }) => !checkIsSameDay(publishedAtDate, today));
