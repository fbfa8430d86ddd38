/*
 * Tries the hook without a real keyboard: the listeners it registers are caught by name, and
 * `send` calls them as the system would.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { useKeyboardReveal } from './useKeyboardReveal';

const listeners = new Map<string, (event?: unknown) => void>();
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Keyboard, 'addListener').mockImplementation(((name: string, listener: () => void) => {
    listeners.set(name, listener);
    return { remove: () => listeners.delete(name) };
  }) as never);
});
afterEach(() => jest.useRealTimers());

function setUp() {
  const offset = { current: 100 };
  // Moves the offset as a real list would, so that a second reveal starts from where the first one
  // ended.
  const scrollTo = jest.fn((to: number) => {
    offset.current = to;
  });
  const { result } = renderHook(() => useKeyboardReveal(scrollTo, offset));
  const reveal = (distance: number) =>
    act(() => {
      // The hook waits for two nested animation frames before it scrolls; 100 ms of fake time let
      // both pass.
      result.current.revealInput(distance);
      jest.advanceTimersByTime(100);
    });
  return { offset, scrollTo, result, reveal };
}

const send = (name: string, height?: number) =>
  act(() => listeners.get(name)?.({ endCoordinates: { height } }));

// From 100 the list goes to 160, then to 220. The start of the first reveal is kept, so closing
// leads back to 100, not to 160.
test('the list makes room for the keyboard, and goes back to where it was before the first field', () => {
  const { scrollTo, result, reveal } = setUp();
  send('keyboardDidShow', 300);
  expect(result.current.keyboardPad).toBe(300);
  reveal(60);
  reveal(60);
  expect(scrollTo).toHaveBeenLastCalledWith(220);
  send('keyboardDidHide');
  expect(scrollTo).toHaveBeenLastCalledWith(100);
  expect(result.current.keyboardPad).toBe(0);
});

// The reveal ends at 160, and 184 is 24 away. The hook goes back only below 24, so this is the
// nearest offset that stays.
test('whoever has scrolled on stays there', () => {
  const { offset, scrollTo, reveal } = setUp();
  reveal(60);
  offset.current = 184;
  send('keyboardDidHide');
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
