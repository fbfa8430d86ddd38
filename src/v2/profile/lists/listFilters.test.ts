/*
 * Checks that chips carry their counts and that a filter with no entries left falls back to all.
 */
import type { MyListEntry } from '@/v2/profile/myList';
import { listFilters } from './listFilters';

/**
 * Entries have only a kind and a title, which is enough for filtering.
 */
const list = (...kinds: MyListEntry['kind'][]) => kinds.map((kind) => ({ kind, title: kind }) as MyListEntry);

it('offers the kinds that there are, and all of them once the chosen one is gone', () => {
  const both = listFilters(list('session', 'course', 'session'), 'course');
  expect(both.chips.map(({ label }) => label)).toEqual(['All 3', 'Sessions 2', 'Courses 1']);
  expect(both.shown).toHaveLength(1);
  expect(listFilters(list('session', 'session'), 'course')).toMatchObject({
    filter: 'all',
    shown: { length: 2 },
  });
});
