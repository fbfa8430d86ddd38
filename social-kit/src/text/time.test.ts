/*
 * Checks that a shown age changes by itself as time passes, without a new render from outside.
 */
import { act, renderHook } from '@testing-library/react-native';

import { clock } from '@/utils/clock';
import { useTimeDifference } from './time';

it('grows older on an open page', () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 19, 9) });
  clock.reset();
  const written = clock.now();
  const { result } = renderHook(() => useTimeDifference(written));
  const texts = [result.current];
  // The steps add up: 1, 5, 60 and 1500 minutes after writing. The last is 25 hours, which counts
  // as one day.
  for (const minutes of [1, 4, 55, 24 * 60]) {
    act(() => jest.advanceTimersByTime(minutes * 60_000));
    texts.push(result.current);
  }
  expect(texts).toEqual(['Just now', '1 min ago', '5 mins ago', '1 hour ago', '1 day ago']);
  jest.useRealTimers();
});
