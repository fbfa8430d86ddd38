import { useEffect } from 'react';

import { afterIdle } from '@/device/animation/afterIdle';
import type { LateCode } from './types';

/** On a busy device `requestIdleCallback` might otherwise wait for very long. */
const AT_LATEST = { timeout: 500 };

const quietMoment = () =>
  new Promise<unknown>((resolve) => {
    if (!globalThis.requestIdleCallback?.(resolve, AT_LATEST)) resolve(undefined);
  });

/**
 * Loads the code of the screens that members may open next, while they look at this one: one at a time, in this order.
 * Such a screen is then drawn at once when it opens. The list must be the same one at each drawing.
 */
export function useCodeAhead(screens: readonly LateCode[], canBegin: boolean) {
  useEffect(() => {
    if (!canBegin) return undefined;
    let isLeft = false;
    const cancel = afterIdle(async () => {
      for (const screen of screens) {
        await quietMoment();
        if (isLeft) return;
        // If this fails, the screen loads its code when it is opened.
        await screen.fetch().catch(() => {});
      }
    });
    return () => {
      isLeft = true;
      cancel();
    };
  }, [screens, canBegin]);
}
