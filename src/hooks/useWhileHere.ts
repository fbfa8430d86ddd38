import { use, useLayoutEffect, useRef } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { stay } from '@/navigation/whereabouts';

/** The sign goes this soon after the member. */
const LOOK_MS = 250;

/**
 * Awaits what is to be opened: the member sees that it is on its way, and `then` never runs once they have asked for
 * something else here, or have left. `page` is what the component itself changes between.
 */
export function useWhileHere(page?: unknown) {
  const { showWaiting } = use(ActivityIndicatorContext);
  const awaited = useRef<object>(undefined);
  useLayoutEffect(
    () => () => {
      awaited.current = undefined;
    },
    [page],
  );

  return async <T>(answer: Promise<T>, then: (answer: T) => unknown) => {
    const isHere = stay();
    const own = (awaited.current = {});
    const isAwaited = () => awaited.current === own && isHere();
    const hide = showWaiting();
    const watch = setInterval(() => isAwaited() || hide(), LOOK_MS);
    const found = await answer.finally(() => {
      clearInterval(watch);
      hide();
    });
    if (isAwaited()) await then(found);
  };
}
