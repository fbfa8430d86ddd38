const LIMIT_MS = 4000;

/** What was answered for a script that wasn't there yet may be kept by the browser, and would come again. */
const checkScripts = (signal: AbortSignal) =>
  performance
    .getEntriesByType('resource')
    .filter(({ name }) => name.includes('/_expo/'))
    .map(({ name }) => fetch(name, { cache: 'no-cache', signal }));

/**
 * Loads the application anew in its newest build. A plain reload would open the page that the service worker has kept.
 * The worker prefers what it finds in the cache "next", and uses it once. Without a connection the kept page opens.
 */
export async function openNewestPage() {
  // Safari has a signal that does this by itself only from version 16 on.
  const abort = new AbortController();
  setTimeout(() => abort.abort(), LIMIT_MS);
  try {
    await Promise.all(checkScripts(abort.signal));
    if (navigator.serviceWorker?.controller) {
      const page = await fetch('/', { cache: 'reload', signal: abort.signal });
      if (page.ok) await (await caches.open('next')).put('/', page);
    }
  } catch {
    // No connection.
  }
  window.location.reload();
}
