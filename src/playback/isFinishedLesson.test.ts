/*
 * Checks when a lesson counts as heard, trying the limit from both sides: 94 of 100 is too little,
 * 95 is enough.
 */
import type { LessonPlaybackState } from '@/api/profile/types';
import { isFinishedLesson } from './isFinishedLesson';

// The row of unknown length matters because 0 >= 0 * 0.95 holds, which would count an unplayed
// lesson as heard.
test.each<[string, Partial<LessonPlaybackState> | undefined, string[], boolean]>([
  ['never played', undefined, ['other'], false],
  ['begun', { progress: 94, totalLength: 100 }, [], false],
  ['all but heard to its end', { progress: 95, totalLength: 100 }, [], true],
  ['finished, and begun again', { progress: 5, totalLength: 100, isFinished: true }, [], true],
  ['finished long ago', undefined, ['a'], true],
  ['of unknown length', { progress: 0, totalLength: 0 }, [], false],
])('whether a lesson counts as heard that was %s', (_, state, finished, isHeard) => {
  expect(isFinishedLesson('a', state ? { a: state as LessonPlaybackState } : {}, finished)).toBe(isHeard);
});
