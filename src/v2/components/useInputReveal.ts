import { useEffect, useRef } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { useStable } from '@/hooks/useStable';

/** What stays free between a field and the keyboard. */
const GAP = 24;

/**
 * Asks the list around a field to move up by as much as the keyboard covers of it. Browsers tell of no keyboard
 * and bring the field into view themselves.
 */
export function useInputReveal(onReveal?: (distance: number) => void) {
  const ref = useRef<TextInput>(null);
  const isFocused = useRef(false);
  const keyboardTop = useRef<number>(undefined);
  const isWanted = !!onReveal;

  const reveal = useStable(() => {
    if (!isFocused.current || keyboardTop.current === undefined) return;
    ref.current?.measureInWindow((_x, y, _width, height) => {
      const covered = y + height + GAP - (keyboardTop.current ?? Infinity);
      if (covered > 0) onReveal?.(covered);
    });
  });

  useEffect(() => {
    if (!isWanted) return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
        keyboardTop.current = endCoordinates.screenY;
        reveal();
      }),
      Keyboard.addListener('keyboardDidHide', () => {
        keyboardTop.current = undefined;
      }),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [isWanted, reveal]);

  return {
    ref,
    onFocus: () => {
      isFocused.current = true;
      // When the focus moves from one field to the next, the keyboard stays open, and no event tells where it is.
      if (Keyboard.isVisible()) keyboardTop.current = keyboardTop.current ?? Keyboard.metrics()?.screenY;
      reveal();
    },
    onBlur: () => {
      isFocused.current = false;
    },
  };
}
