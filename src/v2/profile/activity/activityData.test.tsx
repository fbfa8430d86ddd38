/*
 * Runs the three hooks that load activity data against mocked reads. Most answers are held back as
 * promises that a test resolves by hand, so it can make them arrive late, out of order or as
 * failures. The cases check that a hook shows only what belongs to the present month, days or
 * query, and how it reports loading and errors.
 */
import { act, renderHook } from '@testing-library/react-native';

import {
  getJournalCalendarOverview,
  getJournalTabData,
  searchJournalHistory,
  type JournalHistory,
} from '@/api/journal';
import type { JournalCalendarDay, JournalTabData } from '@/api/journal/types';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { useRealActivityDays } from './useRealActivityDays';
import { useRealActivityMonth } from './useRealActivityMonth';
import { useRealActivitySearch } from './useRealActivitySearch';

// Jest lifts this call above the imports, so the helper has to be made inside the factory.
jest.mock('@/api/journal', () => {
  const read = (id: number) => {
    // One mock stands behind both ways of asking, so calls are counted together whichever of them
    // a hook takes.
    const ask = jest.fn();
    return { id, ask, orError: ask, options: {} };
  };
  return {
    getJournalCalendarOverview: read(1),
    getJournalTabData: read(2),
    searchJournalHistory: read(3),
  };
});

jest.mock('@/services/auth', () => ({ currentUser: () => undefined, onMemberChange: () => {} }));

/**
 * Failures are resolved as values and not thrown, since orError hands the error back as its
 * answer.
 */
const failure = getProjectErrorForCode();
/**
 * Holds only empty lists and a lesson id, which is enough for a day to count as loaded.
 */
const day = (dailyLessonId: string) =>
  ({
    journalQuestions: [],
    reflectionQuestions: [],
    notes: [],
    dailyLesson: { id: dailyLessonId },
  }) as unknown as JournalTabData;

it('shows of a month only its own days, however late another one answers', async () => {
  // Keeps the resolver of each request under its start date, so the test decides which month
  // answers first.
  const answers: Record<string, (days: JournalCalendarDay[] | ProjectError) => void> = {};
  const read = jest.mocked(getJournalCalendarOverview.orError);
  read.mockImplementation((start) => new Promise((resolve) => (answers[start] = resolve)));
  const marked = (date: string) => ({ date, hasJournal: true, hasNote: false, hasReflection: false });

  const { result, rerender } = renderHook(
    ({ month }: { month: number }) => useRealActivityMonth(2028, month),
    {
      initialProps: { month: 0 },
    },
  );
  // February is asked for while January is still open. 2028 is a leap year, hence the 29th as the
  // end.
  rerender({ month: 1 });
  expect(read).toHaveBeenLastCalledWith('2028-02-01', '2028-02-29');
  // The answer also holds 31 January, which must not turn up as a day of February.
  await act(async () => answers['2028-02-01']([marked('2028-02-09'), marked('2028-01-31')]));
  // January comes in last. Were it taken, day 5 would replace day 9.
  await act(async () => answers['2028-01-01']([marked('2028-01-05')]));
  expect([...result.current.datesByDay.keys()]).toEqual([9]);

  rerender({ month: 2 });
  await act(async () => answers['2028-03-01'](failure));
  expect(result.current).toMatchObject({ hasError: true, isLoading: false });
});

it('reads each day once, and after a failure only the one that is missing', async () => {
  const read = jest.mocked(getJournalTabData.orError);
  // Only the 12th fails, so the retry below has exactly one day to fetch.
  read.mockImplementation(async (date) => (date.startsWith('2026-08-12') ? failure : day(date)));
  const { result, rerender } = renderHook(
    ({ days }: { days: number[] }) => useRealActivityDays(2026, 7, days),
    {
      initialProps: { days: [13, 12] },
    },
  );
  // An empty act lets the pending promises settle and their state updates go through.
  await act(async () => {});
  expect(read.mock.calls).toEqual([['2026-08-13T12:00:00.000Z'], ['2026-08-12T12:00:00.000Z']]);
  expect(result.current).toMatchObject({ hasError: true, days: [{ day: 13 }] });

  // Forgets the earlier calls, so the next expectation sees the retry alone: the 12th is read
  // again, the 13th is not.
  read.mockClear().mockImplementation(async (date) => day(date));
  await act(async () => result.current.retry());
  expect(read.mock.calls).toEqual([['2026-08-12T12:00:00.000Z']]);
  expect(result.current).toMatchObject({ hasError: false, days: [{ day: 13 }, { day: 12 }] });

  // The 13th is already loaded, so the count stays at the one call made by the retry.
  rerender({ days: [13] });
  await act(async () => {});
  expect(read).toHaveBeenCalledTimes(1);
});

it('shows a day once all newer ones are there or have failed', async () => {
  const answers: Record<string, (data: JournalTabData | ProjectError) => void> = {};
  const read = jest.mocked(getJournalTabData.orError);
  read.mockImplementation((date) => new Promise((resolve) => (answers[date.slice(0, 10)] = resolve)));
  const { result } = renderHook(() => useRealActivityDays(2026, 5, [13, 12, 11, 10]));
  // Pairs the days on show with the day that is still waited for.
  const shown = () => [result.current.days.map((one) => one.day), result.current.awaited];

  // The 12th is there, but the newer 13th is open, so nothing is shown yet.
  await act(async () => answers['2026-06-12'](day('b')));
  expect(shown()).toEqual([[], 13]);
  // A failed day no longer holds up the others: the 12th appears and the wait moves on to the
  // 11th.
  await act(async () => answers['2026-06-13'](failure));
  expect(shown()).toEqual([[12], 11]);
  // The 10th has arrived but stays back behind the open 11th.
  await act(async () => answers['2026-06-10'](day('d')));
  expect(shown()).toEqual([[12], 11]);
  // The 11th releases itself and the 10th together. The error of the 13th remains.
  await act(async () => answers['2026-06-11'](day('c')));
  expect(shown()).toEqual([[12, 11, 10], undefined]);
  expect(result.current).toMatchObject({ isLoading: false, hasError: true });
});

it('searches when the typing stops, and never shows what an earlier search found for a failed one', async () => {
  jest.useFakeTimers();
  const answers: Record<string, (found: JournalHistory | ProjectError) => void> = {};
  const search = jest.mocked(searchJournalHistory.orError);
  search.mockImplementation((query) => new Promise((resolve) => (answers[query] = resolve)));
  const found = (text: string) => ({ notes: [{ text }], reflections: [] });
  const { result, rerender } = renderHook(({ query }: { query: string }) => useRealActivitySearch(query), {
    initialProps: { query: '   ' },
  });
  // Changes the query and then moves the fake clock inside act, so the timers that fire and the
  // updates they cause are dealt with before the next step.
  const type = (query: string, wait: number) => {
    rerender({ query });
    return act(async () => jest.advanceTimersByTime(wait));
  };
  expect(result.current.isLoading).toBe(false);
  // Each change starts the wait of 400 ms anew: after 300 and 399 ms nothing has been asked,
  // though 699 have passed.
  await type('b', 300);
  await type('br', 399);
  expect(search).not.toHaveBeenCalled();
  // The same query again does not restart the wait, so this last millisecond completes it.
  await type('br', 1);
  await type('bread', 400);
  expect(search.mock.calls).toEqual([['br'], ['bread']]);

  // The answer for "br" comes after "bread" was asked, so it is passed over and the hook goes on
  // loading.
  await act(async () => answers.br(found('late')));
  expect(result.current).toMatchObject({ isLoading: true, result: { notes: [] } });
  await act(async () => answers.bread(found('bread')));
  expect(result.current).toMatchObject({ isLoading: false, result: found('bread') });

  // After the failure the notes must be empty, not those still known from "bread".
  await type('salt', 400);
  await act(async () => answers.salt(failure));
  expect(result.current).toMatchObject({ hasError: true, result: { notes: [] } });
  // Emptying the query clears the error without any wait.
  await type('', 0);
  expect(result.current).toMatchObject({ hasError: false, isLoading: false });
  jest.useRealTimers();
});
