import { useEffect, useEffectEvent, useState } from 'react';

/** Counts down the seconds until `onElapsed` is called. `left` is undefined while nothing is counted. */
export function useCountdown(seconds: number, onElapsed: () => void) {
  const [left, setLeft] = useState<number>();
  const tick = useEffectEvent(() => {
    if (!left) return;
    if (left > 1) {
      setLeft(left - 1);
      return;
    }
    setLeft(undefined);
    onElapsed();
  });
  useEffect(() => {
    if (left === undefined) return undefined;
    const timer = setTimeout(() => tick(), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return { left, start: () => setLeft(seconds), stop: () => setLeft(undefined) };
}
