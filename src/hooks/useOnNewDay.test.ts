/*
 * Moves fake time over two midnights and counts how often the hook reads anew.
 */
import { act, renderHook } from '@testing-library/react-native';

import { clock } from '@/utils/clock';
import { useOnNewDay } from './useOnNewDay';

it('reads anew once after each midnight, when clocks that differ by seconds agree on the day', () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 19, 23, 59, 50) });
  clock.reset();
  const refresh = jest.fn();
  renderHook(() => useOnNewDay(refresh));
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  // From 23:59:50 this reaches 00:00:10, still within the 15 seconds the hook waits; the next 10
  // seconds pass them.
  pass(20);
  expect(refresh).not.toHaveBeenCalled();
  pass(10);
  expect(refresh).toHaveBeenCalledTimes(1);
  pass(24 * 60 * 60);
  pass(15);
  expect(refresh).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
