import type { PropsWithChildren } from 'react';
import { KeyboardStickyView, useKeyboardState } from 'react-native-keyboard-controller';

/** Rides on top of the keyboard and takes no room without it. */
export function KeyboardBar({ children }: PropsWithChildren) {
  const isVisible = useKeyboardState((state) => state.isVisible);
  return isVisible ? <KeyboardStickyView>{children}</KeyboardStickyView> : null;
}
