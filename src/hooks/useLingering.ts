import { useEffect, useState } from 'react';

/** True while `isTrue` is, and for `forMs` after that: for what is still seen moving away. */
export function useLingering(isTrue: boolean, forMs: number) {
  const [isLingering, setLingering] = useState(isTrue);
  if (isTrue && !isLingering) setLingering(true);
  useEffect(() => {
    if (isTrue) return;
    const timer = setTimeout(() => setLingering(false), forMs);
    return () => clearTimeout(timer);
  }, [isTrue, forMs]);
  return isLingering;
}
