// Keeps the files of one build, so that the page opens at once and without a connection. What a backend answers is
// never kept: requests for anything but these files pass by untouched.
const version = 'development';
const files = [];

/** Not `/index.html`: some hosts redirect that to `/`, and browsers refuse to open a kept page that was redirected. */
const keptPage = '/';
/** The cache in which a page that wants the newest build leaves the page that the next start opens with. */
const next = 'next';

/**
 * Fetches the page without the browser's own cache. While a new build is being published, the page may still belong to
 * another build than these files: then the installation fails, and is tried again later.
 */
async function ownPage() {
  const page = await fetch(keptPage, { cache: 'reload' });
  const scripts = [...(await page.clone().text()).matchAll(/<script src="(\/_expo\/[^"]+)"/g)];
  if (!page.ok || !scripts.length || !scripts.every(([, name]) => files.includes(name)))
    throw new Error('Another build’s page');
  return page;
}

/** Some hosts send the page instead of a file that is missing, and the browser's own cache may have kept that. */
async function ownFile(name) {
  for (const cache of ['default', 'reload']) {
    const answer = await fetch(name, { cache });
    if (answer.ok && !/html/.test(answer.headers.get('content-type'))) return answer;
  }
  throw new Error(`${name} is missing`);
}

/** The former build stays in use until all files are kept. If one is missing, the next try fetches only the rest. */
async function keep() {
  const page = await ownPage();
  const cache = await caches.open(version);
  const keepFile = async (name) => (await cache.match(name)) ?? cache.put(name, await ownFile(name));
  await Promise.all(files.map(keepFile));
  await cache.put(keptPage, page);
}

self.addEventListener('install', (event) => {
  // Takes over at once, even if pages of the former build are open: they still find their own files.
  self.skipWaiting();
  event.waitUntil(keep());
});

self.addEventListener('activate', (event) => {
  const dropOlder = async () => {
    const others = (await caches.keys()).filter((name) => name !== version && name !== next);
    // The browser lists the caches in the order in which they were made. The last one that is complete belongs to the
    // former build.
    const pages = await Promise.all(others.map((name) => caches.match(keptPage, { cacheName: name })));
    const former = others.findLast((_, place) => pages[place]);
    await Promise.all(others.filter((name) => name !== former).map((name) => caches.delete(name)));
    await self.clients.claim();
  };
  event.waitUntil(dropOlder());
});

/**
 * Answers with the kept page, without asking the host. The browser looks for a newer build behind it, and the next
 * start opens with that.
 */
async function page(request) {
  const chosen = await caches.match(keptPage, { cacheName: next });
  if (chosen) await caches.delete(next);
  return chosen ?? (await caches.match(keptPage, { cacheName: version })) ?? fetch(request);
}

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== self.location.origin) return;
  // No screens of the application: the company's own web pages may be on the same host, and Firebase's under `/__/`, to
  // which its mails about forgotten passwords lead.
  if (/^\/(website|__)\//.test(pathname)) return;
  if (request.mode === 'navigate') event.respondWith(page(request));
  else if (/^\/(_expo|assets)\//.test(pathname)) {
    const place = files.includes(pathname) ? { cacheName: version } : undefined;
    event.respondWith(caches.match(pathname, place).then((kept) => kept ?? fetch(request)));
  }
});
