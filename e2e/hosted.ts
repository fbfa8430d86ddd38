/** For a build that knows only the hosted services: its page reaches the local backend, which speaks their protocols. */
import type { BrowserContext, Route } from '@playwright/test';
import { WebSocket } from 'ws';

import { imitateGoogle } from './googleAccounts';

/** What `scripts/test.mjs` calls the hosted project, and what the local backend calls its own. */
const HOSTED = 'made-up';
const LOCAL = 'kelo-local';
const asLocal = (text: string) => text.replaceAll(HOSTED, LOCAL);

const services: Record<string, string> = {
  'pictures.invalid': '/pictures',
  'search.invalid': '/search',
  'social.invalid': '/social',
  'website.invalid': '/website',
};

/** Where the local backend answers for a hosted address; nothing for one that it doesn't know. */
function localPath({ hostname, pathname, search }: URL) {
  const rest = asLocal(pathname + search);
  if (/^(identitytoolkit|securetoken)\.googleapis\.com$/.test(hostname)) return `/${hostname}${rest}`;
  if (/^(firestore|firebaseremoteconfig)\.googleapis\.com$/.test(hostname)) return rest;
  if (hostname === `europe-west1-${HOSTED}.cloudfunctions.net`) return `/${LOCAL}/europe-west1${rest}`;
  const service = services[hostname];
  return service && service + rest;
}

const openToAll = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': '*',
  'access-control-allow-methods': '*',
  'access-control-expose-headers': '*',
  'content-security-policy': 'frame-ancestors *',
};

/** Google Analytics accepts every device here, and counts nothing. */
const analytics: Record<string, object> = {
  'firebase.googleapis.com': { measurementId: 'G-1', appId: '1:1:web:1' },
  'firebaseinstallations.googleapis.com': {
    fid: 'd'.repeat(22),
    refreshToken: 'made-up',
    authToken: { token: 'made-up', expiresIn: '604800s' },
  },
  'www.googletagmanager.com': {},
};

async function answer(route: Route, address: string) {
  const request = route.request();
  if (request.method() === 'OPTIONS') return route.fulfill({ status: 204, headers: openToAll });
  const { host, origin, referer, ...headers } = request.headers();
  const postData = request.postData();
  const response = await route.fetch({
    url: address,
    headers,
    postData: postData === null ? undefined : asLocal(postData),
  });
  const isJson = /json/.test(response.headers()['content-type'] ?? '');
  // A document's name holds its project, and Firestore's client refuses documents of another project.
  const body = isJson ? (await response.text()).replaceAll(LOCAL, HOSTED) : undefined;
  return route.fulfill({ response, headers: { ...response.headers(), ...openToAll }, body });
}

/** Gives the hosts that were asked though nothing stands in for them. */
export async function leadHostedTo(backend: string, context: BrowserContext) {
  const strangers = new Set<string>();
  const isElsewhere = ({ hostname }: URL) => hostname !== new URL(backend).hostname;

  await context.route(isElsewhere, (route) => {
    const url = new URL(route.request().url());
    const path = localPath(url);
    if (path) return answer(route, backend + path);
    const counted = analytics[url.hostname];
    if (counted) return route.fulfill({ headers: openToAll, json: counted });
    strangers.add(url.hostname);
    return route.abort();
  });
  await imitateGoogle(context);

  await context.routeWebSocket(isElsewhere, (page) => {
    const url = new URL(page.url());
    const path = localPath(url);
    if (!path) {
      strangers.add(url.hostname);
      return page.close();
    }
    const service = new WebSocket(backend.replace('http', 'ws') + path);
    const isOpen = new Promise((resolve) => service.once('open', resolve));
    page.onMessage((message) => void isOpen.then(() => service.send(message)));
    page.onClose(() => service.close());
    service.on('message', (message, isBinary) => page.send(isBinary ? (message as Buffer) : String(message)));
    service.on('close', () => void page.close());
    service.on('error', () => void page.close());
  });
  return strangers;
}
