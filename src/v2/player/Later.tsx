import type { PropsWithChildren } from 'react';

import { useIsDrawn } from '@/hooks/useIsDrawn';

/**
 * Draws its children one picture later than what stands around them: the player opens at once, and the sound begins
 * before the rest is drawn.
 */
export function Later({ children }: PropsWithChildren) {
  return useIsDrawn() && children;
}
