/**
 * When a window's screen goes away, React Native never reports that the window is gone: the next one waits no longer
 * than this.
 */
const LONGEST_CLOSING_MS = 1000;

/** Windows over one and the same screen or window: the first in line is open, the others wait. */
export function createTurns() {
  const line: (() => void)[] = [];

  function leave(open: () => void) {
    const place = line.indexOf(open);
    if (place < 0) return;
    line.splice(place, 1);
    if (place === 0) line[0]?.();
  }

  return {
    /** Calls `open` once no other window is in the way. */
    wait(open: () => void) {
      line.push(open);
      if (line[0] === open) open();
    },
    /** Call it when the window closes or gives up waiting. It returns a function: call that once the window is gone. */
    close(open: () => void) {
      if (line[0] !== open) leave(open);
      const late = setTimeout(() => leave(open), LONGEST_CLOSING_MS);
      return () => {
        clearTimeout(late);
        leave(open);
      };
    },
  };
}
