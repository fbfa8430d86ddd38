/*
 * Checks that the hook gives the start of the new day after each of two midnights.
 */
import { act, renderHook } from '@testing-library/react-native';

import { clock } from '@/utils/clock';
import { useToday } from './useToday';

it('turns to the next day at each midnight', () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 19, 23, 59, 59) });
  clock.reset();
  const { result } = renderHook(useToday);
  const days = [result.current];
  // One second from 23:59:59 reaches the 20th, and a full day more the 21st.
  for (const seconds of [1, 24 * 60 * 60]) {
    act(() => jest.advanceTimersByTime(seconds * 1000));
    days.push(result.current);
  }
  expect(days).toEqual([19, 20, 21].map((day) => new Date(2027, 2, day).getTime()));
  jest.useRealTimers();
});
