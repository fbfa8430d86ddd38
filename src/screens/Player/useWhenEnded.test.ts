/*
 * Plays the order of focus and end through `useWhenEnded` and counts the runs.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useWhenEnded } from './useWhenEnded';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

test('what follows a lesson waits for who is writing a note, and comes once for each end', () => {
  jest.useFakeTimers();
  const follow = jest.fn();
  const { rerender } = renderHook(({ hasEnded }: { hasEnded: boolean }) => useWhenEnded(hasEnded, follow), {
    initialProps: { hasEnded: false },
  });
  // Sets both conditions, renders, lets the hook's timer fire and gives the total of runs so far.
  const after = (isFocused: boolean, hasEnded: boolean) => {
    mockIsFocused = isFocused;
    rerender({ hasEnded });
    act(() => jest.runAllTimers());
    return follow.mock.calls.length;
  };
  expect(after(false, true)).toBe(0);
  expect(after(true, true)).toBe(1);
  // Leaving and coming back within the same end adds no run; only `hasEnded` turning false arms
  // the hook again, as the next line shows.
  expect([after(false, true), after(true, true)]).toEqual([1, 1]);
  expect([after(true, false), after(true, true)]).toEqual([1, 2]);
  jest.useRealTimers();
});
