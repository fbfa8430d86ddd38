import type { Lesson } from '@/api/lessons/types';

/** From here on a short video counts as watched. */
const WATCHED = 0.9;

/** Until the video tells its length, the one that the backend gave counts. */
export function isWatched(seconds: number, duration: number, knownSeconds?: number) {
  const length = duration || knownSeconds || 0;
  return length > 0 && seconds / length >= WATCHED;
}

/** Minutes and seconds, "1:05". */
export function formatTime(seconds: number) {
  if (!Number.isFinite(seconds) || seconds < 0) return '0:00';
  return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
}

/** The first lesson of a course; questions and answers only where there is nothing else. */
export const firstLessonOf = (lessons: readonly Lesson[]): Lesson | undefined =>
  lessons.find(({ isQuestionAndAnswer }) => !isQuestionAndAnswer) ?? lessons[0];
