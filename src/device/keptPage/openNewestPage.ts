const LIMIT_MS = 4000;

/**
 * Some hosts send their page instead of a script that is missing, and the browser's cache may have kept that. So it
 * compares its scripts with those of the host.
 */
async function refreshScripts(signal: AbortSignal) {
  const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/_expo/'));
  await Promise.all(
    scripts.map(async ({ name }) => (await fetch(name, { cache: 'no-cache', signal })).blob()),
  );
}

/**
 * Loads the application anew in its newest build. A plain reload would open the page that the service worker has kept.
 * The worker prefers what it finds in the cache "next", and uses it once. Without a connection the kept page opens.
 */
export async function openNewestPage() {
  // `AbortSignal.timeout` would need Safari 16.
  const abort = new AbortController();
  setTimeout(() => abort.abort(), LIMIT_MS);
  try {
    await refreshScripts(abort.signal);
    if (navigator.serviceWorker?.controller) {
      const page = await fetch('/', { cache: 'reload', signal: abort.signal });
      if (page.ok) await (await caches.open('next')).put('/', page);
    }
  } catch {
    // No connection.
  }
  window.location.reload();
}
