import { useState } from 'react';

import type { LiveMany } from './useMany';

/** Shows the last answer while the next one is on its way, and while nothing is asked. */
export function useLastAnswer<T>(live: LiveMany<T>): LiveMany<T> {
  const [last, setLast] = useState<T[]>();
  if (live.data && live.data !== last) setLast(live.data);
  return live.state === 'loading' && last ? { ...live, state: 'ready', data: last } : live;
}
