import { useEffect, useState } from 'react';

/** False for the first picture, so that what changes with it moves there instead of standing there. */
export function useIsDrawn() {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setDrawn(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDrawn;
}
