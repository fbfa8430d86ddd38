/*
 * Checks what the play count hook shows before, without and after an answer from the backend,
 * including the change of day. The clock and the app's presence events are driven by hand, and
 * counts kept by one rendering are meant to be found by the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { getDailyPlayCount } from '@/api/dailySessionPlays';
import { clock } from '@/utils/clock';
import { useDailyPlayCount } from './useDailyPlayCount';

jest.mock('@/api/dailySessionPlays', () => ({
  ...jest.requireActual('@/api/dailySessionPlays'),
  getDailyPlayCount: jest.fn(),
}));

const answer = jest.mocked(getDailyPlayCount);
const counted = (count: number) => ({
  label: count ? `${count} joined` : '',
  count,
  shouldShowCount: count > 0,
});
const settle = () => act(async () => {});
afterEach(() => clock.reset());

it('shows the day’s figure at once when a card is drawn again, and drops it on the next day', async () => {
  // Holds the listener registered last, so that the test can send the app away and bring it back.
  let change = (_: string) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  // Ten minutes before midnight, local time.
  clock.set(new Date(2027, 2, 19, 23, 50).getTime());
  answer.mockResolvedValueOnce(counted(7));
  renderHook(() => useDailyPlayCount('l'));
  await settle();

  // From here on the backend has no figure, so the 7 can only come from what was kept. It is
  // expected before `settle`, on the first render.
  answer.mockResolvedValue(undefined);
  const { result } = renderHook(() => useDailyPlayCount('l'));
  expect(result.current).toMatchObject({ label: '7 joined', count: 7, shouldShowCount: true });
  // The scope is part of the key, so today's figure does not serve for all time.
  expect(renderHook(() => useDailyPlayCount('l', 'allTime')).result.current.count).toBeUndefined();
  await settle();

  const { result: next } = renderHook(() => useDailyPlayCount('l'));
  await settle();
  clock.set(new Date(2027, 2, 20, 0, 10).getTime());
  // Coming back makes the hook read the day again. The new day gives a new key, for which nothing
  // is kept.
  await act(async () => {
    change('background');
    change('active');
  });
  expect(next.current).toMatchObject({ label: 'Today’s conversation is open', shouldShowCount: false });
});

it('has a text of its own when the backend has none', async () => {
  answer.mockResolvedValueOnce(counted(0));
  const { result } = renderHook(() => useDailyPlayCount('m'));
  await settle();
  expect(result.current).toMatchObject({ label: 'Today’s conversation is open', count: 0 });
});
