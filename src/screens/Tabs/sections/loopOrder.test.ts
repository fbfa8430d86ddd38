/*
 * Runs `loopOrder` over six groups and compares the ids, joined to a string, by date, by category
 * and for an older build.
 */
import type { AuthorInfo } from '@/api/authors/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import { DAY_MS } from '@/utils/dateFormat';
import { loopOrder } from './loopOrder';

const NOW = 1_800_000_000_000;
const group = (id: string, authorInfo: AuthorInfo) => ({ id, authorInfo }) as ContentGroup;
const inDays = (days: number) => ({ releaseDate: NOW + days * DAY_MS });

/**
 * E is 8 days away, past the 7 days of announcement, and so is in no result. D comes before C
 * because the later release goes first.
 */
const groups = [
  group('A', { categoryId: 'mind' }),
  group('B', { ...inDays(-1), isNew: true }),
  group('C', { ...inDays(3), categoryId: 'body' }),
  group('D', inDays(5)),
  group('E', inDays(8)),
  group('F', { categoryId: 'body' }),
];

test.each([
  ['who is to come, then who is new, then the others', undefined, 480, 'DCBAF'],
  ['the chosen category, each part as it was', 'body', 480, 'CFABD'],
  ['nobody with a date, in builds that can’t announce them', undefined, 375, 'AF'],
])('the loop begins with %s', (_, categoryId, build, order) => {
  expect(
    loopOrder(groups, categoryId, NOW, build)
      .map(({ id }) => id)
      .join(''),
  ).toBe(order);
});
