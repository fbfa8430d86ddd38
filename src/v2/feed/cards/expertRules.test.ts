/*
 * Checks when a short video counts as watched and which lesson opens a course.
 */
import type { Lesson } from '@/api/lessons/types';
import { firstLessonOf, isWatched } from './expertRules';

test('a short video counts as watched from nine tenths on, by the length that is known', () => {
  // 54 of 60 seconds is exactly 0.9. A length of 100 from the video itself outranks the given 60,
  // and 54 no longer suffices.
  expect([isWatched(53.9, 0, 60), isWatched(54, 0, 60), isWatched(54, 100, 60)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(isWatched(54, 0)).toBe(false);
});

test('a course starts with a lesson; with a question only when it has nothing else', () => {
  const question = { id: 'q', isQuestionAndAnswer: true } as Lesson;
  const lesson = { id: 'l' } as Lesson;
  expect(firstLessonOf([question, lesson])).toBe(lesson);
  expect(firstLessonOf([question])).toBe(question);
  expect(firstLessonOf([])).toBeUndefined();
});
