import { useEffect } from 'react';

import type { UseKeepAwake } from './types';

export const useKeepAwake = ((active = true) => {
  useEffect(() => {
    if (!active || !navigator.wakeLock) return undefined;
    let lock: Promise<WakeLockSentinel | undefined> | undefined;
    // The browser drops the lock with every hidden tab, and refuses it on a low battery.
    const ask = () => {
      if (document.visibilityState === 'visible')
        lock = navigator.wakeLock.request('screen').catch(() => undefined);
    };
    ask();
    document.addEventListener('visibilitychange', ask);
    return () => {
      document.removeEventListener('visibilitychange', ask);
      void lock?.then((held) => held?.release());
    };
  }, [active]);
}) satisfies UseKeepAwake;
