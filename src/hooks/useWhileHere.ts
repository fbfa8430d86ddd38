import { use, useLayoutEffect, useRef } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { stay } from '@/navigation/whereabouts';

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
    const hideWaiting = showWaiting();
    const found = await answer.finally(hideWaiting);
    if (awaited.current === own && isHere()) await then(found);
  };
}
