/*
 * Checks how boardProgress places a person on a board, both from the members' own counts of
 * finished lessons and from one total for the board. It also checks how memberNames splits a long
 * list.
 */
import type { BoardMember } from '@/v2/catalogue/mentorLookups';
import { MENTORS } from '@/v2/samples/mentorSeeds';
import { boardProgress, memberNames } from './boardProgress';

/**
 * The lesson's id carries the count, so a test can tell from it which member was picked as the
 * next.
 */
const member = (finishedCount: number, lessonCount = 3): BoardMember => ({
  name: `M${finishedCount}`,
  finishedCount,
  lessonCount,
  realAuthorId: 'author',
  courseContentGroupId: 'course',
  nextLessonId: `next-${finishedCount}`,
});

// In the first row 3 of 3 is passed and 1 of 3 is open, so the second member is current. A course
// without lessons counts as passed, since 0 is not less than 0, yet it keeps the board from being
// complete.
test.each([
  ['begun', [member(3), member(1), member(0), member(0)], 'done current upcoming gold', false, 'next-1'],
  ['finished', [member(3), member(3)], 'done current', true, 'next-3'],
  ['with an empty course', [member(3), member(0, 0), member(0)], 'done done current', false, 'next-0'],
  ['without mentors', [], '', false, undefined],
])('a board %s', (_, roster, steps, isComplete, nextLesson) => {
  const progress = boardProgress({ done: 4, roster });
  expect(roster.map((__, place) => progress.stateOf(place)).join(' ')).toBe(steps);
  expect(progress.isComplete).toBe(isComplete);
  expect(progress.lessonTarget?.lessonId).toBe(nextLesson);
  expect(progress.fraction).toBeLessThanOrEqual(1);
});

test('sample boards go by the number of finished lessons, and open a course', () => {
  const progress = boardProgress({ done: 16, expertIndexes: [0, 1, 2] });
  // This needs 16 to cover the first sample course but not the first two together.
  expect(progress.stateOf(1)).toBe('current');
  expect(progress.lessonTarget).toBeUndefined();
  expect(progress.courseTarget).toBe(MENTORS[1]);
});

test('more than three names are told apart', () =>
  expect(memberNames(['A', 'B', 'C', 'D', 'E'].map((name) => ({ name })))).toEqual({
    first: 'A, B, C',
    others: ' + D, E',
  }));
