/*
 * Checks which lessons count as missed and how their age is worded. Dates are built from local
 * parts, since the code compares local days.
 */
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { clock } from '@/utils/clock';
import { formatRelativeDate, missedSessions } from './missedSessions';

const lesson = (id: string, publishedAtDate: Date) => ({ id, publishedAtDate }) as Lesson;
const joined = new Date(2027, 2, 1, 14);
/**
 * Months count from 0, so these run from March 18 back to March 11, all after the sign-up.
 */
const all = [...'abcdefgh'].map((id, index) => lesson(id, new Date(2027, 2, 18 - index, 6)));
const member = {
  finishedLessons: ['a'],
  lessonPlaybackStates: [{ linkedContentId: 'c' } as LessonPlaybackState],
  createdAtDate: joined,
};
const idsOf = (lessons: readonly Lesson[]) => lessons.map(({ id }) => id).join('');

test('the first five that were neither heard nor begun are missed', () => {
  // "a" is finished and "c" begun; of the six others the limit of five cuts off "h".
  expect(idsOf(missedSessions(all, member))).toBe('bdefg');
  expect(idsOf(missedSessions(all, undefined))).toBe('abcdefgh');
});

test('the day of the sign-up counts from its first minute', () => {
  const around = [
    lesson('same-day', new Date(2027, 2, 1, 0, 30)),
    lesson('before', new Date(2027, 1, 28, 23)),
  ];
  expect(idsOf(missedSessions(around, member))).toBe('same-day');
});

test.each([
  [20, 'Today'],
  [30, 'Yesterday'],
  [73, '3 days ago'],
])('what came out %i hours ago is of: %s', (hours, label) => {
  // With the clock at 10:00, 20 hours are less than a whole day, 30 hold one and 73 hold three.
  const now = jest.spyOn(clock, 'now').mockReturnValue(new Date(2027, 2, 19, 10).getTime());
  expect(formatRelativeDate(new Date(clock.now() - hours * 3600_000))).toBe(label);
  now.mockRestore();
});
