import type * as phone from '@/device/keptPage';
import { log } from '@/utils/log';
import { isMissingCode } from './isMissingCode';
import { openNewestPage } from './openNewestPage';

/**
 * A browser may take up to a minute until it looks for a newer service worker, and few members stay that long. A worker
 * with another address is loaded at once, so the build's version stands in the address.
 */
async function keepNewestBuild() {
  const worker = await fetch('/serviceWorker.js', { cache: 'no-cache' });
  const [, version] = /version = '(\w+)'/.exec(await worker.text()) ?? [];
  if (version) await navigator.serviceWorker.register(`/serviceWorker.js?${version}`);
}

/** Lets the browser keep the newest build's files, once nothing else is waiting for the connection. */
export const keepPage = (() => {
  if (__DEV__ || !('serviceWorker' in navigator)) return;
  const keep = () =>
    keepNewestBuild().catch((error) => log('[APP]', 'The page can not be kept for later', error));
  setTimeout(keep, 3000);
}) satisfies typeof phone.keepPage;

/**
 * If the error says that a screen's code could not be loaded, this loads the whole page anew. Tells whether it does.
 */
export const renewPage = ((error) => {
  const isMissing = isMissingCode(error);
  if (isMissing) void openNewestPage();
  return isMissing;
}) satisfies typeof phone.renewPage;
