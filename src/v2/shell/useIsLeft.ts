import { useEffect, useState } from 'react';

const FREEZE_AFTER_MS = 250;

/** True a moment after a screen was left: the change to the other ends first, then the hidden one stops working. */
export function useIsLeft(shownInstead: number | boolean) {
  const [leftFor, setLeftFor] = useState<number | boolean>(false);
  useEffect(() => {
    if (shownInstead === false) return undefined;
    const timer = setTimeout(() => setLeftFor(shownInstead), FREEZE_AFTER_MS);
    return () => {
      clearTimeout(timer);
      setLeftFor(false);
    };
  }, [shownInstead]);
  return shownInstead !== false && leftFor !== false;
}
