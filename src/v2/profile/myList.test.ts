/*
 * Checks the words and the kind that a saved group gets, and the order of the merged list. The
 * items come from the real `groupItem` and `sessionItem`, so the tests cover the way from API
 * shapes to sorted entries.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonFavorite } from '@/api/profile/types';
import { buildMyList, groupItem, sessionItem } from './myList';

const group = (id: string, fields: object = {}) =>
  ({ id, title: id, itemIds: [], ...fields }) as unknown as ContentGroup;
/**
 * A `savedAt` of 0 becomes no time at all in `sessionItem`, and the empty lesson title makes it
 * fall back on the favourite's.
 */
const session = (id: string, savedAt: number, order: number) =>
  sessionItem(
    {
      linkedContentId: id,
      linkedContentTitle: `Saved ${id}`,
      createdAtDate: new Date(savedAt),
    } as LessonFavorite,
    { id, title: '' } as Lesson,
    order,
  );

it.each([
  [{ type: 'bundle', itemIds: ['a'] }, 'Bundle', 'path'],
  [{ authorId: 'greta', itemIds: ['a', 'b'] }, 'Course · 2 lessons', 'expert'],
  [{ authorId: 'gone', itemIds: ['a'] }, 'Course · 1 lesson', 'course'],
  [{}, 'Path', 'course'],
])('names %j', (fields, meta, kind) => {
  const list = buildMyList([], [groupItem(group('g', fields), ['g'])], new Set(['greta']));
  expect(list).toMatchObject([{ meta, kind, order: 0 }]);
});

it('lists the latest first, and undated entries last with sessions ahead', () => {
  const savedIds = ['old', 'older', 'ten'];
  const groups = ['old', 'foreign', 'ten', 'older'].map((id) => groupItem(group(id), savedIds, { ten: 10 }));
  const sessions = [session('nine', 9, 1), session('undated', 0, 0), session('same', 10, 5)];
  const titles = buildMyList(sessions, groups, new Set()).map(({ title }) => title);
  // 'Saved same' and 'ten' tie at 10, so the higher order wins, 5 against 2. 'foreign' is not
  // among the saved ids, gets −1 and ends last.
  expect(titles).toEqual(['Saved same', 'ten', 'Saved nine', 'Saved undated', 'older', 'old', 'foreign']);
});
