import { use, useLayoutEffect, useRef } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { stay } from '@/navigation/whereabouts';

/** How often we check whether the member has left: the sign that something is on its way goes then. */
const LOOK_MS = 250;

/**
 * Waits for an answer that opens something. Meanwhile the member sees that it is on its way. `then` doesn't run if they
 * have asked for something else here or have left the screen. When the component itself shows different pages, `page`
 * says which.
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
