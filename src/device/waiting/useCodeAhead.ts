import { useEffect } from 'react';

import { afterIdle } from '@/device/animation/afterIdle';
import type { LateCode } from './types';

/** A slow device may have no quiet moment for long. */
const AT_LATEST = { timeout: 500 };

const quietMoment = () =>
  new Promise<unknown>((resolve) => {
    if (!globalThis.requestIdleCallback?.(resolve, AT_LATEST)) resolve(undefined);
  });

/**
 * Fetches the screens that members may open next, while they look at this one: one at a time, in this order. Then they
 * stand there from their first picture on. The list must stay the same.
 */
export function useCodeAhead(screens: readonly LateCode[], canBegin: boolean) {
  useEffect(() => {
    if (!canBegin) return undefined;
    let isLeft = false;
    const cancel = afterIdle(async () => {
      for (const screen of screens) {
        await quietMoment();
        if (isLeft) return;
        // Whatever fails here is fetched again when it is needed.
        await screen.fetch().catch(() => {});
      }
    });
    return () => {
      isLeft = true;
      cancel();
    };
  }, [screens, canBegin]);
}
