import { use, useLayoutEffect } from 'react';
import { NavigationContext } from '@react-navigation/native';

import { ToastContext } from '@/contexts/ToastContext';

/**
 * Stands beside bars and buttons at the lower edge of the screen: messages show above them, `height` from the edge. It
 * counts as long as no other screen lies over its own.
 */
export function MessageFoot({ height }: { height: number }) {
  const { keepFree } = use(ToastContext);
  const screen = use(NavigationContext);
  // A layout effect, because React ends only those when the shell freezes a hidden tab (`v2/shell/Frozen.tsx`).
  useLayoutEffect(() => {
    if (height <= 0) return undefined;
    let release: (() => void) | undefined;
    const leave = () => {
      release?.();
      release = undefined;
    };
    const stand = () => {
      release = release ?? keepFree(height);
    };
    if (screen?.isFocused() ?? true) stand();
    const listeners = [screen?.addListener('focus', stand), screen?.addListener('blur', leave)];
    return () => {
      listeners.forEach((remove) => remove?.());
      leave();
    };
  }, [height, keepFree, screen]);
  return null;
}
