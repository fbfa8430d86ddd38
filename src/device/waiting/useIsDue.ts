import { useEffect, useState } from 'react';

import type { LateCode } from './types';

/** The waiting mark shows only after this time. */
const PATIENCE_MS = 300;

/** False until the screen's code is here, or takes so long that the waiting mark has to show. */
export function useIsDue({ fetch, isFetched }: LateCode) {
  const [isDue, setDue] = useState(isFetched);
  useEffect(() => {
    if (isDue) return undefined;
    const show = () => setDue(true);
    // An error is thrown when the screen is drawn.
    void fetch().then(show, show);
    const timer = setTimeout(show, PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isDue, fetch]);
  return isDue;
}
