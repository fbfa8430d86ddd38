import { useState } from 'react';

import { useStable } from './useStable';

type Handlers = Record<string, (...args: any[]) => any>;

/** Handlers of one identity that always run the latest version: for screens kept by `memo`. */
export function useStableHandlers<T extends Handlers>(handlers: T): T {
  const call = useStable((name: string, args: unknown[]) => handlers[name](...args));
  const [stable] = useState(
    () =>
      Object.fromEntries(
        Object.keys(handlers).map((name) => [name, (...args: unknown[]) => call(name, args)]),
      ) as T,
  );
  return stable;
}
