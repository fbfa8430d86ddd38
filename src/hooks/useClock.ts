import { useSyncExternalStore } from 'react';

import { watchAppPresence } from '@/device/appState';
import { clock } from '@/utils/clock';
import { MINUTE_MS } from '@/utils/dateFormat';

function watchMinutes(listener: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  function tick() {
    clearTimeout(timer);
    timer = setTimeout(tick, MINUTE_MS - (clock.now() % MINUTE_MS));
    listener();
  }
  tick();
  // Timers rest while the device sleeps.
  const release = watchAppPresence(tick);
  return () => {
    clearTimeout(timer);
    release();
  };
}

/** What the clock says while something is drawn: `read` is asked again with each minute, and on every return. */
export const useClock = <T extends string | number | boolean | undefined>(read: () => T) =>
  useSyncExternalStore(watchMinutes, read);
