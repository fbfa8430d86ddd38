import type { Lesson } from '@/api/lessons/types';

/** From here on a short video counts as watched. */
const WATCHED = 0.9;

/** Until the video tells its length, the one that the backend gave counts. */
export function isWatched(seconds: number, duration: number, knownSeconds?: number) {
  const length = duration || knownSeconds || 0;
  return length > 0 && seconds / length >= WATCHED;
}

/** The first lesson of a course; questions and answers only where there is nothing else. */
export const firstLessonOf = (lessons: readonly Lesson[]): Lesson | undefined =>
  lessons.find(({ isQuestionAndAnswer }) => !isQuestionAndAnswer) ?? lessons[0];
