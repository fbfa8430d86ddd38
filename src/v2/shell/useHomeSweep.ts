import { useState } from 'react';

/** Grows each time the feed comes back into view; its first appearance does not count. */
export function useHomeSweep(isVisible: boolean) {
  const [sweep, setSweep] = useState({ wasVisible: isVisible, key: 0 });
  if (sweep.wasVisible !== isVisible)
    setSweep({ wasVisible: isVisible, key: isVisible ? sweep.key + 1 : sweep.key });
  return sweep.key;
}
