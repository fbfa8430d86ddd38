import type { keepPage as phone } from '@/device/keptPage';
import { log } from '@/utils/log';

/** Lets the browser keep this build's files, once nothing else is waiting for the connection. */
export const keepPage = (() => {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  setTimeout(() => {
    navigator.serviceWorker
      .register('/serviceWorker.js')
      .catch((error) => log('[APP]', 'The page can not be kept for later', error));
  }, 3000);
}) satisfies typeof phone;
