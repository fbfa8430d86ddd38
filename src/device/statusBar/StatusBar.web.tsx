/*
 * Draws nothing itself: while mounted it puts `ground` on the theme colour tag and the root
 * element, and on leaving it sets both to black.
 */
import { useEffect } from 'react';

import type { StatusBarComponent } from './types';

const BLACK = '#000000';

function surroundWith(color: string) {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  document.documentElement.style.backgroundColor = color;
}

export const StatusBar: StatusBarComponent = ({ ground }) => {
  useEffect(() => {
    surroundWith(ground);
    return () => surroundWith(BLACK);
  }, [ground]);
  return null;
};
