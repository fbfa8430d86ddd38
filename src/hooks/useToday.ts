import { useSyncExternalStore } from 'react';

import { watchAppPresence } from '@/device/appState';
import { clock } from '@/utils/clock';
import { addDaysToDate, getStartOfLocalDay } from '@/utils/dateFormat';

const today = () => getStartOfLocalDay(clock.now());

function watchDays(listener: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        listener();
        wait();
      },
      Math.max(1, addDaysToDate(today(), 1).getTime() - clock.now()),
    );
  };
  wait();
  // Timers rest while the device sleeps.
  const release = watchAppPresence(listener);
  return () => {
    clearTimeout(timer);
    release();
  };
}

/** The start of the present day, for what stays on the screen beyond midnight. */
export const useToday = () => useSyncExternalStore(watchDays, today);
