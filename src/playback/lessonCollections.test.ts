/*
 * Checks which collection wins when several could hold a lesson. The rows go down the order of
 * preference, the first two offering a lower source as well.
 */
import { getAllCollectionsForLessonId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { findLessonCollection, hintLessonCollection } from './lessonCollections';

jest.mock('@/api/contentGroup', () => ({ getAllCollectionsForLessonId: jest.fn() }));

const lesson = { id: 'calm' } as Lesson;
const group = (id: string) => ({ id }) as ContentGroup;
const today = (lessonId: string) =>
  ({ id: 'today', subType: 'dailyKelo', data: [{ id: lessonId }] }) as ContentGroup;

test.each<[string, { hinted?: string; todays?: string; downloaded?: string }, string]>([
  ['today’s sessions, if it is one of them', { todays: 'calm', hinted: 'course' }, 'today'],
  ['the card it was opened from', { hinted: 'course', downloaded: 'path' }, 'course'],
  ['its download, which may have to do without the backend', { downloaded: 'path' }, 'path'],
  ['the first collection that holds it', {}, 'known'],
])('a lesson plays within %s', async (_, { hinted, todays = 'another', downloaded }, expected) => {
  // The backend has an answer in each row, so another result proves that an earlier source was
  // preferred.
  jest.mocked(getAllCollectionsForLessonId).mockResolvedValue([group('known')]);
  // Hints outlive a test, but each search removes its lesson's hint, even when today's sessions
  // win.
  if (hinted) hintLessonCollection(lesson.id, Promise.resolve(group(hinted)));
  const found = await findLessonCollection(lesson, undefined, [today(todays)], async () =>
    downloaded ? group(downloaded) : undefined,
  );
  expect(found?.id).toBe(expected);
});
