import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';

/** Runs once for each end. Over the player the member may be writing a note: what follows waits until they are back. */
export function useWhenEnded(hasEnded: boolean, run: () => void) {
  const isFocused = useIsFocused();
  const isHandled = useRef(false);
  const handle = useEffectEvent(run);
  useEffect(() => {
    if (!hasEnded) isHandled.current = false;
    if (!hasEnded || !isFocused || isHandled.current) return undefined;
    // The timer lets the lesson be counted for the week first: what follows shows the week's progress.
    const timer = setTimeout(() => {
      isHandled.current = true;
      handle();
    });
    return () => clearTimeout(timer);
  }, [hasEnded, isFocused]);
}
