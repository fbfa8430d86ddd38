// Keeps the files of one build, so that the page opens without a connection. What a backend answers is never
// kept: requests for anything but these files pass by untouched.
const version = 'development';
const files = [];

const keptPage = '/index.html';
const patience = 4000;

self.addEventListener('install', (event) => {
  event.waitUntil(caches.open(version).then((cache) => cache.addAll([keptPage, ...files])));
});

self.addEventListener('activate', (event) => {
  const dropOlder = async () => {
    const names = await caches.keys();
    await Promise.all(names.filter((name) => name !== version).map((name) => caches.delete(name)));
    await self.clients.claim();
  };
  event.waitUntil(dropOlder());
});

/** The newest page where there is a connection, and the kept one where there is none or it takes too long. */
async function page(request) {
  const kept = () => caches.match(keptPage, { cacheName: version });
  const late = new Promise((resolve) => setTimeout(resolve, patience)).then(kept);
  const fresh = fetch(request);
  const answer = await Promise.race([fresh, late]).catch(kept);
  return answer ?? fresh;
}

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== self.location.origin) return;
  if (request.mode === 'navigate') event.respondWith(page(request));
  else if (files.includes(pathname))
    event.respondWith(caches.match(pathname, { cacheName: version }).then((kept) => kept ?? fetch(request)));
});
