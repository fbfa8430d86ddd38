const LIMIT_MS = 4000;

/**
 * Loads the application anew in its newest build. A plain reload would open the page that the service worker has kept.
 * The worker prefers what it finds in the cache "next", and uses it once. Without a connection the kept page opens.
 */
export async function openNewestPage() {
  try {
    if (navigator.serviceWorker?.controller) {
      const page = await fetch('/index.html', { cache: 'reload', signal: AbortSignal.timeout(LIMIT_MS) });
      if (page.ok) await (await caches.open('next')).put('/index.html', page);
    }
  } catch {
    // No connection.
  }
  window.location.reload();
}
