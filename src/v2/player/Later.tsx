import type { PropsWithChildren } from 'react';

import { useIsDrawn } from '@/hooks/useIsDrawn';

/** Draws its children once what stands around it can be seen: the player opens at once, and its sound comes between. */
export function Later({ children }: PropsWithChildren) {
  return useIsDrawn() && children;
}
