import { useEffect, useState } from 'react';

const SHOWN_MS = 2000;

/**
 * The controls over a video. They hide by themselves while it plays, and stay while it is paused or the member moves to
 * another place in it.
 */
export function useHidingControls(isPlaying: boolean) {
  const [areShown, setAreShown] = useState(true);
  const [isWinding, setIsWinding] = useState(false);
  const [lastUse, setLastUse] = useState(0);
  const isCounting = isPlaying && areShown && !isWinding;
  useEffect(() => {
    if (!isCounting) return undefined;
    const timer = setTimeout(() => setAreShown(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isCounting, lastUse]);

  return {
    areShown,
    show: () => setAreShown(true),
    toggle: () => setAreShown((before) => !before),
    setIsWinding,
    /** Runs what a control does; the controls then stay for a while longer. */
    using:
      <A extends unknown[]>(run: (...args: A) => void) =>
      (...args: A) => {
        run(...args);
        setLastUse((count) => count + 1);
      },
  };
}
