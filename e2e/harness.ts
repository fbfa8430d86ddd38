/**
 * Roads: what a person does with the application, walked in a real browser at the size of a phone. They are tests of
 * Playwright, with a few fixtures of ours:
 *
 *   import { expect, test } from './harness';
 *
 *   test.use({ as: 'Nora Ellenby' });
 *
 *   test('a saved note is there after a reload', async ({ page, backend }) => {
 *     await page.getByRole('button', { name: 'Take note' }).click();
 *     await expect(page.getByText('Saved')).toBeVisible();
 *     await expect.poll(() => backend.store.get('notes/…')).toBeTruthy();
 *   });
 *
 * - Every road starts from a fresh scenario, an empty device and the same Friday morning (`NOW`), in the zone UTC. `page`
 *   is the application, open at `address`. What else Playwright can set holds here too: a desktop is
 *   `test.use({ viewport: { width: 1280, height: 800 }, hasTouch: false })`, and a road without a connection needs
 *   `test.use({ serviceWorkers: 'allow' })`.
 * - A road that prepares something first takes `context` in place of `page`, and opens one when it is ready:
 *   `const page = await context.newPage()`.
 * - Several settings in one file: `test.describe(() => { test.use(…); test(…); })`.
 * - Only roads about signing in, or about what a new member meets, walk there with `signIn`: it takes longer than most
 *   of them.
 * - Find things as a person does: by role and name, or by their text. Wait for what shows up, never for a time. After
 *   closing something, `nothingOpen` comes before a reload.
 * - What still moves takes a key (`press('Enter')`): a press of the mouse may land beside it.
 * - An error that the page doesn't catch fails the road. What a failed one leaves is in `.kelo/roads/`.
 */
import { expect, test as base, type BrowserContext, type Page } from '@playwright/test';

import { startBackend, type Backend } from '../backend/startBackend';
import type { Scenario } from '../backend/types';

export { expect };
export type { Backend };

export const NOW = Date.parse('2027-03-19T10:00:00Z');
export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;

export type Settings = {
  /** Who is signed in when the page opens: a member with a Google account. */
  as: string | undefined;
  scenario: Scenario;
  /** Where the page opens. */
  address: string;
};

export type Fixtures = {
  /**
   * In the same process: `backend.switches.set('offline', true)`, `backend.clock.set(...)`,
   * `backend.store.get('profiles/member-new')`, `backend.recorded()`.
   */
  backend: Backend;
  /** Signs in through the interface, with this person's Google account. */
  signIn: (person: string, on?: Page) => Promise<void>;
  /** A page on another, empty device. */
  otherDevice: () => Promise<Page>;
  /** Leaves the open page for so long, and comes back to it: overnight, for a day. The backend's clock goes on, too. */
  putAway: (ms: number) => Promise<void>;
  /** Makes a device part of the road: its clock goes beside the backend's, and its errors count. */
  follow: (context: BrowserContext) => Promise<void>;
};

/**
 * The sign-ins that roads have left, by member. They hold for every scenario, so only the first road of each member has
 * to sign in.
 */
type SignIn = Awaited<ReturnType<BrowserContext['storageState']>>;
const signedIn = new Map<string, SignIn>();

/**
 * Playwright may close the page in which it restores a sign-in before the browser's database has stored it. On a busy
 * machine the sign-in is then lost, and the road would wait for something that only members see.
 */
async function restore(context: BrowserContext, signIn: SignIn) {
  const isThere = async () =>
    JSON.stringify(await context.storageState({ indexedDB: true })).includes('firebase:authUser');
  for (let tries = 0; tries < 5 && !(await isThere()); tries += 1) await context.setStorageState(signIn);
}

/**
 * Runs in the page and shifts its clock. It leaves the timers alone, which Playwright's own clock would replace too.
 */
function shiftClock(ms: number) {
  const page = globalThis as { clockShift?: number };
  const isShifted = page.clockShift !== undefined;
  page.clockShift = ms;
  if (isShifted) return;
  const Real = Date;
  Date = class extends Real {
    constructor(...given: [number]) {
      super(...(given.length ? given : ([Date.now()] as [number])));
    }
    static now() {
      return Real.now() + page.clockShift!;
    }
  } as DateConstructor;
}

/** Runs in the page, when it is left and seen again. */
function show(state: string) {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
  document.dispatchEvent(new Event('visibilitychange'));
}

/** Lets a device's clock go beside the backend's. */
async function join(context: BrowserContext, { clock }: Backend) {
  await context.addInitScript(shiftClock, clock.now() - Date.now());
  // Expo's development server tells a page to reload when another screen's code was built. Without this connection it
  // can't.
  if (process.env.KELO_BUILD) await context.routeWebSocket(/\/(hot|message)$/, () => {});
}

async function walkIn(page: Page, person: string) {
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByRole('button', { name: person }).click();
  await page.waitForURL(({ pathname }) => !pathname.startsWith('/Onboarding/Login'));
  await nothingOpen(page);
}

export const test = base.extend<Settings & Fixtures, { server: Backend }>({
  as: [undefined, { option: true }],
  scenario: ['established', { option: true }],
  address: ['/', { option: true }],

  server: [
    async ({}, use) => {
      const backend = await startBackend({ staticDir: process.env.KELO_PREVIEW, isPlain: true, now: NOW });
      await use(backend);
      await backend.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ server }, use) => use(server.url),

  storageState: async ({ as, browser, server }, use) => {
    if (as && !signedIn.has(as)) {
      server.reset({ scenario: 'established', now: NOW });
      const context = await browser.newContext({ baseURL: server.url, serviceWorkers: 'block' });
      await join(context, server);
      const page = await context.newPage();
      await page.goto('/');
      await walkIn(page, as);
      const left = await context.storageState({ indexedDB: true });
      // Keeps only the records of the sign-in, and the note of who was signed in last.
      for (const origin of left.origins)
        origin.localStorage = origin.localStorage.filter(({ name }) => name === 'member:id');
      signedIn.set(as, left);
      await context.close();
    }
    await use(as ? signedIn.get(as) : undefined);
  },

  // `storageState` is asked for first, because the sign-in in it needs the backend too.
  backend: async ({ server, scenario, storageState }, use) => {
    server.reset({ scenario, now: NOW });
    await use(server);
  },

  follow: async ({ backend }, use) => {
    const errors: string[] = [];
    await use(async (context) => {
      context.on('weberror', (error) => errors.push(error.error().stack ?? error.error().message));
      await join(context, backend);
    });
    expect(errors, 'errors that the page did not catch').toEqual([]);
  },

  context: async ({ context, as, follow }, use) => {
    const signIn = as && signedIn.get(as);
    if (signIn) await restore(context, signIn);
    await follow(context);
    await use(context);
  },

  page: async ({ page, as, address }, use) => {
    // What is pressed may have to wait until Firebase knows the member, so the road begins after that.
    await Promise.all([page.goto(address), as && page.waitForResponse(/accounts:lookup/)]);
    await use(page);
  },

  signIn: ({ page }, use) => use((person, on = page) => walkIn(on, person)),

  otherDevice: async ({ browser, follow }, use) => {
    const devices: BrowserContext[] = [];
    await use(async () => {
      const device = await browser.newContext({ storageState: undefined });
      devices.push(device);
      await follow(device);
      return device.newPage();
    });
    for (const device of devices) await device.close();
  },

  putAway: async ({ page, browser, backend }, use) =>
    use(async (ms) => {
      await page.evaluate(show, 'hidden');
      backend.clock.set(backend.clock.now() + ms);
      const shift = backend.clock.now() - Date.now();
      for (const context of browser.contexts()) {
        await context.addInitScript(shiftClock, shift);
        for (const open of context.pages()) await open.evaluate(shiftClock, shift);
      }
      await page.evaluate(show, 'visible');
    }),
});

/**
 * Call it after the last thing was closed, before a reload. Its entry leaves the browser's history a moment later, and
 * that would cancel the reload.
 */
export const nothingOpen = (page: Page) => page.waitForFunction(() => !history.state?.depth);

/** Use it for texts that the covered page shows too: that page can still be seen until the other one has come in. */
export const inFront = (page: Page) => page.locator(':not([inert] *)');

/**
 * Reloads the page without a connection; the road needs `serviceWorkers: 'allow'`. Chromium tells a page that comes
 * from the service worker only of the next change, so the connection has to be lost once more.
 */
export async function reloadOffline(page: Page) {
  const context = page.context();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await context.setOffline(false);
  await context.setOffline(true);
}
