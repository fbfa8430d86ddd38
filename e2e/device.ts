/**
 * A page on an empty device, the size of a phone. The browser takes longer to read the application's code than to walk
 * most roads, so a page that nothing was changed about is emptied and serves the next road too.
 */
import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core';

import type { Backend } from '../backend/startBackend';

export const BLANK = 'about:blank';
export const PATIENCE_MS = 45_000;

export type Place = { backend: Backend; browser: Browser; spare?: Device };
export type Device = {
  context: BrowserContext;
  page: Page;
  browserItself: CDPSession;
  /** Takes the page's clock back to the true time. */
  resetClock: () => Promise<void>;
};
export type DeviceOptions = { isDesktop?: boolean; keepsFiles?: boolean; isNew?: boolean };
/** What a sign-in leaves on a device: the mark of who was in last, and the sign-in service's own records. */
export type SignIn = { mark: string; records: object[] };

/** The page's clock goes beside the backend's. Texts: what the compiler adds to functions is unknown in a page. */
const SHIFTED_CLOCK = `{
  const Real = Date;
  Date = class extends Real {
    constructor(...given) {
      if (given.length) super(...given);
      else super(Date.now());
    }
    static now() {
      return Real.now() + (globalThis.clockShift ?? 0);
    }
  };
}`;
export const shiftClock = (shift: number) =>
  `globalThis.clockShift = (globalThis.clockShift ?? 0) + ${shift};`;

const RECORDS = `new Promise((resolve, reject) => {
  const asked = indexedDB.open('firebaseLocalStorageDb', 1);
  asked.onerror = reject;
  asked.onupgradeneeded = () => asked.result.createObjectStore('firebaseLocalStorage', { keyPath: 'fbase_key' });
  asked.onsuccess = () => {
    const changed = asked.result.transaction('firebaseLocalStorage', 'readwrite');
    const done = use(changed.objectStore('firebaseLocalStorage'));
    changed.oncomplete = () => {
      asked.result.close();
      resolve(done.result);
    };
  };
})`;

export const readSignIn = (page: Page) =>
  page.evaluate<SignIn>(`(async () => {
    const use = (store) => store.getAll();
    return { mark: localStorage.getItem('member:id'), records: await ${RECORDS} };
  })()`);

const restoreSignIn = (page: Page, { mark, records }: SignIn) =>
  page.evaluate(`(async () => {
    const use = (store) => ${JSON.stringify(records)}.map((record) => store.put(record)).at(-1);
    localStorage.setItem('member:id', ${JSON.stringify(mark)});
    await ${RECORDS};
  })()`);

async function openContext({ backend, browser }: Place, options: DeviceOptions) {
  const context = await browser.newContext({
    baseURL: backend.url,
    viewport: options.isDesktop ? { width: 1280, height: 800 } : { width: 390, height: 844 },
    hasTouch: !options.isDesktop,
    timezoneId: 'UTC',
    locale: 'en-US',
    colorScheme: 'dark',
    serviceWorkers: options.keepsFiles ? 'allow' : 'block',
  });
  context.setDefaultTimeout(PATIENCE_MS);
  await context.addInitScript(SHIFTED_CLOCK);
  // Without its development server a page would load itself anew with every screen that comes later.
  if (process.env.KELO_BUILD) await context.routeWebSocket(/\/(hot|message)$/, () => {});
  return context;
}

async function newDevice(place: Place, options: DeviceOptions): Promise<Device> {
  const context = await openContext(place, options);
  const page = await context.newPage();
  return { context, page, browserItself: await context.newCDPSession(page), resetClock: async () => {} };
}

/** Whether the next road may have its page, and it the last one's. */
export const isUsual = ({ isDesktop, keepsFiles, isNew }: DeviceOptions) =>
  !isDesktop && !keepsFiles && !isNew;

/** Nobody is signed in on it, or the member who left `signIn`. */
export async function openDevice(place: Place, options: DeviceOptions = {}, signIn?: SignIn) {
  const { backend } = place;
  const spare = isUsual(options) ? place.spare : undefined;
  if (spare) place.spare = undefined;
  const device = spare ?? (await newDevice(place, options));
  const { context, page, browserItself } = device;
  const clock = await context.addInitScript(shiftClock(backend.clock.now() - Date.now()));
  device.resetClock = () => clock.dispose();
  if (!spare && !signIn) return device;
  await browserItself.send('Storage.clearDataForOrigin', { origin: backend.url, storageTypes: 'all' });
  // A file of the application's own: what is kept belongs to its address.
  await page.goto('/serviceWorker.js');
  await page.evaluate('sessionStorage.clear()');
  if (signIn) await restoreSignIn(page, signIn);
  await page.goto(BLANK);
  await browserItself.send('Page.resetNavigationHistory');
  return device;
}

/** What stays with a page or its window once it was done. */
const LASTING = /^(add|emulate|expose|on$|once$|route|context$|setViewport|setExtra|clock$)/;

/** The same page, which tells when something is done to it that would reach the next road. */
export const watched = (page: Page, onChange: () => void) =>
  new Proxy(page, {
    get(target, name) {
      if (LASTING.test(String(name))) onChange();
      const value = Reflect.get(target, name) as unknown;
      return typeof value === 'function' ? value.bind(target) : value;
    },
  });

/** At rest, before the backend begins anew. */
export async function keepForNext(place: Place, device: Device) {
  if (place.spare || device.context.pages().length > 1) return device.context.close();
  await device.page.goto(BLANK);
  await device.resetClock();
  place.spare = device;
}
