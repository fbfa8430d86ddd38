/**
 * Roads: what a person does with the application, walked in a real browser at the size of a phone.
 *
 * Each file `e2e/<what it is about>.road.ts` holds a few of them:
 *
 *   import { road } from './harness';
 *
 *   road('a saved note is there after a reload', { scenario: 'new-member' }, async ({ page, signIn }) => {
 *     await signIn('Iris Tavenor');
 *     await page.getByRole('button', { name: 'Take note' }).click();
 *     ...
 *   });
 *
 * - Files run side by side, a few of them after each other with the same backend and browser. Every road starts from a
 *   fresh scenario, an empty device and the same Friday morning (`NOW`), in the zone UTC.
 * - `putAway(ms)` is the phone in a pocket for so long: the clocks of page and backend go on together.
 * - `backend` is in the same process: `backend.switches.set('offline', true)`, `backend.clock.set(...)`,
 *   `backend.store.get('profiles/member-new')`, `backend.recorded()`.
 * - Find things as a person does: by role and name, or by their text. Wait for what shows up
 *   (`await page.getByText('Saved').waitFor()`), never for a time. What is written reaches the backend a moment
 *   later: `await eventually(() => assert.equal(...))`. After closing something, `nothingOpen` comes before a reload.
 * - What still moves takes a key (`press('Enter')`): a press of the mouse may land beside it.
 * - An error that the page doesn't catch fails the road. A failed road leaves a picture in `.kelo/roads/`.
 *
 * Run all with `npm test -- roads`, one file with `npm test -- roads today`; `HEADED=1` shows the browser. Without
 * building anew: `CHROMIUM=/usr/bin/chromium npx tsx --test e2e/today.road.ts`. Against what is being written, with
 * `EXPO_PUBLIC_LOCAL_BACKEND=/ npx expo start` beside it: `KELO_BUILD=http://localhost:8081`.
 */
import { mkdirSync, readdirSync, statSync } from 'fs';
import { join } from 'path';
import { after, test } from 'node:test';
import { chromium, type Browser, type BrowserContext, type Locator, type Page } from 'playwright-core';

import { startBackend, type Backend } from '../backend/startBackend';
import type { Scenario } from '../backend/types';

export const NOW = Date.parse('2027-03-19T10:00:00Z');
export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;
const PATIENCE_MS = 45_000;
const pictures = join(__dirname, '..', '.kelo', 'roads');

export type Road = {
  page: Page;
  /** For a second window, or for what belongs to the device: `context.setOffline(true)`. */
  context: BrowserContext;
  backend: Backend;
  /** Opens the application signed out and signs in with this person's Google account. */
  signIn: (name: string) => Promise<void>;
  /** A page on another, empty device. */
  otherDevice: () => Promise<Page>;
  /** Leaves the open page for so long, and comes back to it: overnight, for a day. */
  putAway: (ms: number) => Promise<void>;
};

export type RoadOptions = {
  scenario?: Scenario;
  /** Where the road starts; "/" unless given. */
  address?: string;
  /** A large window, and a mouse in place of fingers. */
  isDesktop?: boolean;
  /** Lets the browser keep the build's files, for what is tried without a connection. */
  keepsFiles?: boolean;
};

let running: Promise<{ backend: Backend; browser: Browser }> | undefined;

/** What `npm run preview -- --build` built last. */
export function newestBuild() {
  const folder = join(__dirname, '..', '.kelo', 'preview');
  const finished = readdirSync(folder).filter((name) => !name.includes('.'));
  const builds = finished.map((name) => join(folder, name));
  return builds.sort((one, other) => statSync(other).mtimeMs - statSync(one).mtimeMs)[0];
}

async function start() {
  const staticDir = process.env.KELO_BUILD ?? newestBuild();
  const [backend, browser] = await Promise.all([
    startBackend({ staticDir, now: NOW }),
    chromium.launch({ executablePath: process.env.CHROMIUM, headless: !process.env.HEADED }),
  ]);
  return { backend, browser };
}

after(async () => {
  const { backend, browser } = (await running) ?? {};
  await browser?.close();
  await backend?.close();
});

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
const shiftClock = (shift: number) => `globalThis.clockShift = (globalThis.clockShift ?? 0) + ${shift};`;

/** What a page is told when it is left and seen again. */
const showPage = (state: 'hidden' | 'visible') => `
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: '${state}' });
  document.dispatchEvent(new Event('visibilitychange'));`;

export function road(name: string, options: RoadOptions, walk: (road: Road) => Promise<void>) {
  test(name, async () => {
    const { backend, browser } = await (running ??= start());
    backend.reset({ scenario: options.scenario ?? 'established', now: NOW });
    const contexts: BrowserContext[] = [];
    const errors: string[] = [];

    async function newDevice() {
      const context = await browser.newContext({
        baseURL: backend.url,
        viewport: options.isDesktop ? { width: 1280, height: 800 } : { width: 390, height: 844 },
        hasTouch: !options.isDesktop,
        timezoneId: 'UTC',
        locale: 'en-US',
        colorScheme: 'dark',
        serviceWorkers: options.keepsFiles ? 'allow' : 'block',
      });
      contexts.push(context);
      context.setDefaultTimeout(PATIENCE_MS);
      await context.addInitScript(SHIFTED_CLOCK);
      await context.addInitScript(shiftClock(backend.clock.now() - Date.now()));
      // Without its development server a page would load itself anew with every screen that comes later.
      if (process.env.KELO_BUILD) await context.routeWebSocket(/\/(hot|message)$/, () => {});
      const page = await context.newPage();
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      return page;
    }

    const page = await newDevice();
    async function putAway(ms: number) {
      await page.evaluate(showPage('hidden'));
      backend.clock.set(backend.clock.now() + ms);
      for (const context of contexts) {
        await context.addInitScript(shiftClock(ms));
        for (const open of context.pages()) await open.evaluate(shiftClock(ms));
      }
      await page.evaluate(showPage('visible'));
    }
    try {
      await page.goto(options.address ?? '/');
      await walk({
        page,
        context: contexts[0],
        backend,
        signIn: (person) => signIn(page, person),
        otherDevice: newDevice,
        putAway,
      });
      if (errors.length) throw new Error(`The page failed: ${errors.join('\n')}`);
    } catch (error) {
      mkdirSync(pictures, { recursive: true });
      const picture = join(pictures, `${name.replace(/[^\w]+/g, '-')}.png`);
      await page.screenshot({ path: picture }).catch(() => {});
      (error as Error).message += `\nPicture: ${picture}${errors.length ? `\n${errors.join('\n')}` : ''}`;
      throw error;
    } finally {
      await Promise.all(contexts.map((context) => context.close()));
    }
  });
}

/** For what reaches the backend a moment after it shows: repeats the check until it passes. */
export async function eventually(check: () => void) {
  for (const end = Date.now() + PATIENCE_MS; ; await new Promise((resolve) => setTimeout(resolve, 100)))
    try {
      return check();
    } catch (error) {
      if (Date.now() > end) throw error;
    }
}

/** Whether the top of it stands in the window as it is, without scrolling there. */
export async function isInSight(thing: Locator) {
  const box = await thing.boundingBox();
  return !!box && box.y >= 0 && box.y < thing.page().viewportSize()!.height;
}

export async function signIn(page: Page, person: string) {
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByRole('button', { name: person }).click();
  await page.waitForURL(({ pathname }) => !pathname.startsWith('/Onboarding/Login'));
  await nothingOpen(page);
}

/**
 * After the last thing was closed: once the browser's way back to it is gone too. That happens a moment later, and
 * would cancel a reload.
 */
export const nothingOpen = (page: Page) => page.waitForFunction(() => !history.state?.depth);

/**
 * Opens the page anew without a connection; the road needs `keepsFiles`. Chromium tells a page that comes out of the
 * service worker of a lost connection only when it is lost again.
 */
export async function reloadOffline(page: Page) {
  const context = page.context();
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await context.setOffline(false);
  await context.setOffline(true);
}
