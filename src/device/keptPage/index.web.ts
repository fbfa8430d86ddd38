import type * as phone from '@/device/keptPage';
import { log } from '@/utils/log';

/** Lets the browser keep this build's files, once nothing else is waiting for the connection. */
export const keepPage = (() => {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  setTimeout(() => {
    navigator.serviceWorker
      .register('/serviceWorker.js')
      .catch((error) => log('[APP]', 'The page can not be kept for later', error));
  }, 3000);
}) satisfies typeof phone.keepPage;

/**
 * A screen whose code could not be fetched, for lack of a connection or because a newer build took the place of
 * this one, stays failed until the page is loaded anew. Gives whether that is on its way.
 */
export const renewPage = ((error) => {
  const isMissingCode = (error as Error | undefined)?.name === 'AsyncRequireError';
  if (isMissingCode) window.location.reload();
  return isMissingCode;
}) satisfies typeof phone.renewPage;
