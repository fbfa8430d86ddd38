/*
 * Runs the search hook on fake timers against a mocked `searchLibrary`. `typed` stands for a
 * person typing, and the tests then look at which queries were sent and what the hook returns.
 * They cover the pause before a query, the filter for experts across pages, and the repeat after a
 * failure.
 */
import { act, renderHook } from '@testing-library/react-native';

import { searchLibrary } from '@/api/search';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLibrarySearch } from './useLibrarySearch';

jest.mock('@/api/search', () => ({ searchLibrary: { orError: jest.fn() } }));
const search = searchLibrary.orError as jest.Mock;

/**
 * An id that begins with `by` gets an author, any other an empty one, which the experts' filter
 * drops.
 */
const page = (nextPage: number | null, ...ids: string[]) => ({
  collections: { list: ids.map((id) => ({ id, authorId: id.startsWith('by') ? 'author' : '' })), nextPage },
});

beforeEach(() => {
  jest.useFakeTimers();
  // The default answer has no `collections` at all, which the hook takes for an empty last page.
  search.mockReset().mockResolvedValue({});
});
afterEach(() => jest.useRealTimers());

/**
 * The texts follow each other after 100 ms, too soon for the 350 ms of rest, so each new one
 * cancels the query before it. The last wait lets the final text through.
 */
async function typed(texts: readonly string[], options?: { onlyExperts: boolean }) {
  const { result } = renderHook(() => useLibrarySearch(options));
  for (const text of texts) {
    act(() => result.current.onChangeText(text));
    await act(() => jest.advanceTimersByTimeAsync(100));
  }
  await act(() => jest.advanceTimersByTimeAsync(350));
  return result;
}

// In the last row 'mome' and 'mom' are long enough, but each is replaced before its time is up.
test.each([
  ['two letters', ['mo'], []],
  ['the last text only, once it rests', ['mom', 'mome', 'momen'], ['momen']],
  ['nothing once the text is short again', ['mome', 'mom', 'mo'], []],
])('asks for %s', async (_, texts, asked) => {
  const { current } = await typed(texts);
  expect(search.mock.calls.map(([query]) => query)).toEqual(asked);
  expect(current.isLoadingData).toBe(false);
  expect(current.results.isEmpty).toBe(asked.length > 0);
});

test('the mentors’ search goes on until a page holds one of them', async () => {
  // The first page is asked for without a number, hence the default. Pages 1 and 2 hold no author
  // and come out empty after the filter; page 3 ends the search.
  search.mockImplementation(async (_, number = 1) =>
    number < 3 ? page(number + 1, `plain-${number}`) : page(null, 'by-3'),
  );
  const { current } = await typed(['calm'], { onlyExperts: true });
  expect(current.results).toMatchObject({ list: [{ id: 'by-3' }], hasMore: false });
});

test('a failed search is not an empty one, and can be repeated', async () => {
  search.mockResolvedValueOnce(getProjectErrorForCode('generic')).mockResolvedValue(page(null, 'found'));
  // Keeps `result` rather than its `current`, which would still show the failure after the repeat.
  const result = await typed(['calm']);
  expect(result.current.results).toMatchObject({ hasFailed: true, isEmpty: false });
  await act(() => result.current.results.onFetchMore());
  expect(result.current.results).toMatchObject({ hasFailed: false, list: [{ id: 'found' }] });
});
