import { useEffect, useState } from 'react';

import type { LateCode } from './types';

/** A quick answer comes before it. */
const PATIENCE_MS = 300;

/** False until a screen can be drawn whole, or takes so long that its mark has to show. */
export function useIsDue({ fetch, isFetched }: LateCode) {
  const [isDue, setDue] = useState(isFetched);
  useEffect(() => {
    if (isDue) return undefined;
    const show = () => setDue(true);
    // A failure shows when it is drawn.
    void fetch().then(show, show);
    const timer = setTimeout(show, PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isDue, fetch]);
  return isDue;
}
