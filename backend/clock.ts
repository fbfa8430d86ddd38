import type { Clock } from './types';

/** Starts at `start`, or at the real time, and runs on. */
export function createClock(start = Date.now()): Clock {
  let offset = start - Date.now();
  return {
    now: () => Date.now() + offset,
    set: (time) => {
      offset = time - Date.now();
    },
  };
}
