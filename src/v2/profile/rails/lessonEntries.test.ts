/*
 * Checks which played lessons are listed, in what order, and the details that a row shows.
 */
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import { lessonEntry, playedLessons } from './lessonEntries';

const state = (linkedContentId: string, day?: number, linkedContentType = 'lesson') =>
  ({
    linkedContentId,
    linkedContentType,
    totalLength: 300,
    updatedAtDate: day && new Date(2027, 2, day, 12),
  }) as unknown as LessonPlaybackState;

it('lists lessons by their last play, undated ones last', () => {
  // 'story' has the latest date but is no lesson, so it is left out.
  const states = [state('undated'), state('old', 2), state('story', 9, 'story'), state('new', 5)];
  const played = playedLessons(Object.fromEntries(states.map((each) => [each.linkedContentId, each])));
  expect(played.map(({ linkedContentId }) => linkedContentId)).toEqual(['new', 'old', 'undated']);
});

// 20 seconds round to 0 and are lifted to 1 minute. A length of 0 gives way to the state's 300, so
// 5. 750 is 12.5 minutes, rounded to 13.
it.each([
  [20, 5, '1 min · Mar 5'],
  [0, 5, '5 min · Mar 5'],
  [750, undefined, '13 min'],
])('a lesson of %i seconds reads as expected', (totalLength, day, meta) => {
  expect(lessonEntry({ totalLength } as Lesson, state('a', day)).meta).toBe(meta);
});
