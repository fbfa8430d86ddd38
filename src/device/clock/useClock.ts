import { useSyncExternalStore } from 'react';

import { watchAppPresence } from '@/device/appState';
import { clock } from '@/utils/clock';
import { MINUTE_MS } from '@/utils/dateFormat';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;
let stopWatching: (() => void) | undefined;

function tick() {
  clearTimeout(timer);
  timer = setTimeout(tick, MINUTE_MS - (clock.now() % MINUTE_MS));
  [...listeners].forEach((listener) => listener());
}

function watchMinutes(listener: () => void) {
  listeners.add(listener);
  if (listeners.size === 1) {
    tick();
    // Timers stand still while the device sleeps.
    stopWatching = watchAppPresence(tick);
  }
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    clearTimeout(timer);
    stopWatching?.();
  };
}

/** What the clock says while something is drawn: `read` is asked again with each minute, and on every return. */
export const useClock = <T extends string | number | boolean | undefined>(read: () => T) =>
  useSyncExternalStore(watchMinutes, read);
