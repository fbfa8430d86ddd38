import { use, useLayoutEffect } from 'react';

import { ToastContext } from '@/contexts/ToastContext';

/** Stands beside bars and buttons at the lower edge of the screen: messages show above them, `height` from the edge. */
export function MessageFoot({ height }: { height: number }) {
  const { keepFree } = use(ToastContext);
  // The effect of a hidden tab's parts ends with the tab, a layout effect alone.
  useLayoutEffect(() => (height > 0 ? keepFree(height) : undefined), [height, keepFree]);
  return null;
}
