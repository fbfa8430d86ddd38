import { useEffect, useState } from 'react';

/** True as long as `isTrue` is, and for so much longer: something still moves out of sight. */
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
