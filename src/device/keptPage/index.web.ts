import type * as phone from '@/device/keptPage';
import { log } from '@/utils/log';
import { isMissingCode } from './isMissingCode';
import { openNewestPage } from './openNewestPage';

/**
 * Browsers take up to a minute to look for a newer service worker, and few stay that long. One with another address
 * is taken at once.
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

/** A screen whose code is missing stays failed until the page is loaded anew. Gives whether that is on its way. */
export const renewPage = ((error) => {
  const isMissing = isMissingCode(error);
  if (isMissing) void openNewestPage();
  return isMissing;
}) satisfies typeof phone.renewPage;
