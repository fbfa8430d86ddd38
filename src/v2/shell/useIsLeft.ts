import { useEffect, useState } from 'react';

const FREEZE_AFTER_MS = 250;

/** True a moment after the feed was left: the change of tabs ends first, then the hidden feed stops working. */
export function useIsLeft(shownInstead: number | false) {
  const [leftFor, setLeftFor] = useState<number | false>(false);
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
