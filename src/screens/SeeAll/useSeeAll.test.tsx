/*
 * Checks when `useSeeAll` stops asking for pages and how it splits a collection into lessons. The
 * mocked backend call hands out prepared answers, and the tests compare the items shown and the
 * offsets asked for.
 */
import { act, renderHook } from '@testing-library/react-native';

import { getSeeAllData } from '@/api/appData';
import type { TabSection } from '@/api/appData/types';
import { useSeeAll } from './useSeeAll';

jest.mock('@/api/appData', () => ({ getSeeAllData: { orError: jest.fn() } }));
const read = getSeeAllData.orError as jest.Mock;

const section: TabSection = { type: 'collectionList', key: 'new', pagination: { size: 2, offset: 0 } };
/**
 * Each letter is one item, so 'ab' is a full page of two. `offset` is where the following page
 * starts, not this one.
 */
const answer = (ids: string, canLoadMore?: boolean, offset = 0) => ({
  list: [...ids].map((id) => ({ id, data: [] })),
  initialListLength: ids.length,
  pagination: { size: 2, offset, canLoadMore },
});

test.each([
  ['the backend has no more', [answer('ab', true, 2), answer('c', false, 3)], 'abc', 2],
  ['a page is empty, whatever it promises', [answer('ab', true, 2), answer('', true, 4)], 'ab', 2],
  ['the first page is not full', [answer('a', true, 2)], 'a', 1],
])('reads on until %s', async (_, answers, shown, requests) => {
  // The mock is shared, so answers and calls left by the previous case must go first.
  read.mockReset();
  for (const each of answers) read.mockResolvedValueOnce(each);
  const { result } = renderHook(() => useSeeAll(section));
  // Four calls exceed the two requests a case expects at most, so a needless read would show up in
  // the offsets below. Each is awaited, so a page lands before the next call.
  for (let scrolls = 0; scrolls < 4; scrolls++) await act(async () => result.current.loadMore());
  expect(result.current).toMatchObject({ hasMore: false, hasFailed: false });
  expect(result.current.items.map(({ id }) => id).join('')).toBe(shown);
  // Offset 0 comes from the section itself and 2 from the first answer.
  expect(read.mock.calls.map(([{ pagination }]) => pagination.offset)).toEqual([0, 2].slice(0, requests));
});

test('a collection’s lessons come at once, each as a card of its own', async () => {
  const lessons = [{ id: 'one' }, { id: 'two' }];
  // The answer has no pagination, as lessons are expected on a single page.
  read.mockReset().mockResolvedValue({ list: [{ id: 'group', data: lessons }] });
  const { result } = renderHook(() => useSeeAll(section, true));
  await act(async () => {});
  expect(result.current.items).toMatchObject([
    { highlightItemId: 'one', data: [{ id: 'one' }] },
    { highlightItemId: 'two', data: [{ id: 'two' }] },
  ]);
  expect(result.current.hasMore).toBe(false);
});
