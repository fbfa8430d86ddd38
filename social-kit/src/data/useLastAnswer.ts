import { useState } from 'react';

import type { LiveMany } from './useMany';

/** While the next question is on its way, and while none is asked, the last answer stands. */
export function useLastAnswer<T>(live: LiveMany<T>): LiveMany<T> {
  const [last, setLast] = useState<T[]>();
  if (live.data && live.data !== last) setLast(live.data);
  return live.state === 'loading' && last ? { ...live, state: 'ready', data: last } : live;
}
