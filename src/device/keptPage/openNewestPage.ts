const LIMIT_MS = 4000;

/**
 * Loads the application anew in its newest build. A reload by itself opens the page that the service worker keeps;
 * what is left for it here goes before that, once. Without a connection the kept one has to do.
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
