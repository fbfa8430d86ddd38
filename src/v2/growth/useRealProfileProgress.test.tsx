/*
 * Runs `useRealProfileProgress` against a mocked backend and a fake clock. `read` stands for the
 * backend's answer to 'getProfileProgress', `open` mounts the hook with the profile in
 * `profileId`, and `pass` moves the clock on. Each test sets the answer first, then opens the hook
 * and lets time go by.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { executeCloudFunction } from '@/api';
import type { Profile } from '@/api/profile/types';
import type { ProfileProgress } from '@/api/profileProgress/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { DAY_MS } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';
import { useRealProfileProgress } from './useRealProfileProgress';

jest.mock('@/api');
jest.mock('@/services/auth', () => ({ currentUser: () => undefined, onMemberChange: () => {} }));

const read = jest.fn<Promise<unknown>, []>();
const figures = (dailyMissionsCompletedCount: number) => ({ dailyMissionsCompletedCount }) as ProfileProgress;
const answer = (count: number) => ({ data: figures(count) });
/**
 * The async form also lets promises settle between timers, so `pass(0)` is enough for an answer
 * that is ready at once.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/**
 * `Contexts` reads this when it renders, so a test has to set it before `open`.
 */
let profileId = '';
const Contexts = ({ children }: PropsWithChildren) => (
  <ProfileContext value={{ ...profileDefaults, currentProfile: { id: profileId } as Profile }}>
    {children}
  </ProfileContext>
);
const open = () => renderHook(() => useRealProfileProgress(), { wrapper: Contexts });

beforeEach(() => {
  jest.useFakeTimers();
  read.mockReset();
  // Other functions, such as those for notes and reflections, get an empty list, so `read` counts
  // the progress calls alone.
  jest
    .mocked(executeCloudFunction)
    .mockImplementation(async (name) => (name === 'getProfileProgress' ? read() : { data: [] }));
});
afterEach(() => jest.useRealTimers());

it('tries once more, then says that there are no figures', async () => {
  profileId = 'failing';
  // The failure is a resolved value, not a rejected promise.
  read.mockResolvedValue(getProjectErrorForCode('generic'));
  const { result } = open();
  // Pins the second attempt to 3000 ms: one read at 2999, two a millisecond later. Only when that
  // one has failed too does `hasLoaded` become true.
  await pass(2999);
  expect([read.mock.calls.length, result.current.hasLoaded]).toEqual([1, false]);
  await pass(1);
  expect([read.mock.calls.length, result.current.hasLoaded]).toEqual([2, true]);

  read.mockResolvedValue(answer(1));
  act(() => result.current.retryProgress());
  expect(result.current.hasLoaded).toBe(false);
  await pass(0);
  expect(result.current.progress).toMatchObject(figures(1));
});

it('reads once after a burst of events, for all screens that show the figures', async () => {
  profileId = 'nora';
  read.mockResolvedValue(answer(1));
  const { result } = open();
  await pass(0);
  // A second hook stays mounted from here on, so the single read expected below is shared by two
  // users of the figures.
  expect(open().result.current.progress).toMatchObject(figures(1));
  await pass(0);

  read.mockClear();
  read.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 50, answer(2))));
  // The first event would lead to a read at 2500 ms, but the second, at 1000, moves it to 3500. At
  // 3499 nothing has been read. The last 100 ms take in the read at 3500 and its answer 50 ms
  // later.
  requestLevelRefresh();
  await pass(1000);
  requestLevelRefresh();
  await pass(2499);
  expect(read).not.toHaveBeenCalled();
  await pass(100);
  expect(read).toHaveBeenCalledTimes(1);
  expect(result.current.progress).toMatchObject(figures(2));
});

it('shows no missions and no week of ten days ago as those of today', async () => {
  const told = {
    missions: [{ id: 'a', title: 'Listen', progress: 1, targetValue: 2 }],
    weekActivity: [{ hasSession: true }],
    allTime: { sessionsStarted: 3 },
  };
  read.mockResolvedValue({ data: told });
  jest.setSystemTime(Date.now() + DAY_MS);
  const { result } = open();
  await pass(0);
  expect(result.current.progress).toMatchObject(told);
  // From here on each read fails, so what is shown ten days later is still the old answer. Ten
  // days always lead into another week, so the weekly figures go as well as the missions, while
  // the all-time ones stay.
  read.mockResolvedValue(getProjectErrorForCode('generic'));
  await pass(10 * DAY_MS);
  expect(result.current.progress).toMatchObject({
    missions: [],
    weekActivity: undefined,
    allTime: told.allTime,
  });
});
