/*
 * Runs the paged list against small fake readers, each test giving its own `read` and driving the
 * hook through `loadMore` or a new key. Together they cover failure and repetition, overlapping
 * pages, late answers, empty pages and the two ways a list ends: no `next`, or a `next` equal to
 * the page's own beginning.
 */
import { act, renderHook } from '@testing-library/react-native';

import { getProjectErrorForCode } from '@/utils/errors';
import { usePages } from './usePages';

const failure = getProjectErrorForCode('generic');
const shelf = ['a', 'b', 'c', 'd', 'e'];

test('a failed page is asked for again, a press too many asks for nothing, and each item stands once', async () => {
  const asked: (number | undefined)[] = [];
  let fails = false;
  const read = async (from = 0) => {
    asked.push(from);
    if (fails) return failure;
    // The shelf moved by one meanwhile: pages overlap.
    const items = shelf.slice(Math.max(from - 1, 0), from + 2);
    return { items, next: from + 2 < shelf.length ? from + 2 : undefined };
  };
  const { result } = renderHook(() => usePages('shelf', read, (item) => item));
  expect(result.current.isLoadingFirst).toBe(true);
  await act(async () => {});
  fails = true;
  // Both presses fall into one request, so `asked` gains a single 2 here.
  await act(async () => void (await Promise.all([result.current.loadMore(), result.current.loadMore()])));
  expect(result.current).toMatchObject({ items: ['a', 'b'], hasFailed: true, hasMore: true });
  fails = false;
  await act(() => result.current.loadMore());
  await act(() => result.current.loadMore());
  await act(() => result.current.loadMore());
  expect(result.current).toMatchObject({ items: shelf, hasFailed: false, hasMore: false });
  // Page 0 gives a and b, 2 fails once and then gives b, c and d, and 4 gives d and e without a
  // `next`. The third press after the failure therefore reads nothing.
  expect(asked).toEqual([0, 2, 2, 4]);
});

test('a new key starts anew, and the answer to the old one stays away', async () => {
  let answer = (_: { items: string[] }) => {};
  const read = jest.fn(() => new Promise<{ items: string[] }>((resolve) => (answer = resolve)));
  const { result, rerender } = renderHook(({ key }: { key: string }) => usePages(key, read, (item) => item), {
    initialProps: { key: 'mo' },
  });
  // The reading for the new key overwrites `answer`, so the old resolver has to be kept before the
  // rerender.
  const answerOld = answer;
  rerender({ key: 'moon' });
  await act(async () => answer({ items: ['moon'] }));
  await act(async () => answerOld({ items: ['mole'] }));
  expect(result.current.items).toEqual(['moon']);
});

test('pages that bring nothing new are passed over, and a place that repeats itself is the end', async () => {
  // The first press reads place 1, finds it empty and goes straight on to 2 for b. The second
  // reads place 3, whose `next` is 3 again, and that ends the list.
  const pages = [
    { items: ['a'], next: 1 },
    { items: [], next: 2 },
    { items: ['b'], next: 3 },
    { items: ['b'], next: 3 },
  ];
  const read = async (from = 0) => pages[from];
  const { result } = renderHook(() => usePages('pages', read, (item) => item));
  await act(async () => {});
  await act(() => result.current.loadMore());
  expect(result.current.items).toEqual(['a', 'b']);
  await act(() => result.current.loadMore());
  expect(result.current).toMatchObject({ items: ['a', 'b'], hasMore: false });
});
