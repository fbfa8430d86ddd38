/**
 * Roads: what a person does with the application, walked in a real browser at the size of a phone.
 *
 * Each file `e2e/<what it is about>.road.ts` holds a few of them:
 *
 *   import { road } from './harness';
 *
 *   road('a saved note is there after a reload', { as: 'Iris Tavenor' }, async ({ page }) => {
 *     await page.getByRole('button', { name: 'Take note' }).click();
 *     ...
 *   });
 *
 * - A few roads are walked side by side, many after each other with the same backend and browser. Every road starts from
 *   a fresh scenario, an empty device and the same Friday morning (`NOW`), in the zone UTC.
 * - `as` names who is signed in at its beginning. Only roads about signing in, or about what a new member meets, walk
 *   there with `signIn`: it takes longer than most of them.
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
import { closeSync, mkdirSync, openSync, readdirSync, statSync } from 'fs';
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
  /** Signs in through the interface, with this person's Google account. */
  signIn: (name: string) => Promise<void>;
  /** A page on another, empty device. */
  otherDevice: () => Promise<Page>;
  /** Leaves the open page for so long, and comes back to it: overnight, for a day. */
  putAway: (ms: number) => Promise<void>;
};

export type RoadOptions = {
  scenario?: Scenario;
  /** Who is signed in when the page opens: a member with a Google account. */
  as?: string;
  /** Where the road starts; "/" unless given. */
  address?: string;
  /** A large window, and a mouse in place of fingers. */
  isDesktop?: boolean;
  /** Lets the browser keep the build's files, for what is tried without a connection. */
  keepsFiles?: boolean;
};

type Place = { backend: Backend; browser: Browser };
/** What a browser keeps for a page. */
type Kept = Awaited<ReturnType<BrowserContext['storageState']>>;

const BLANK = 'about:blank';
/** Most roads are hers: a member with a long history. */
export const asNora: RoadOptions = { as: 'Nora Ellenby' };
/** For a road that prepares something first: it opens the page by itself. */
export const asNoraLater: RoadOptions = { ...asNora, address: BLANK };

let running: Promise<Place> | undefined;

/** What `npm run preview -- --build` built last. */
export function newestBuild() {
  const folder = join(__dirname, '..', '.kelo', 'preview');
  const finished = readdirSync(folder).filter((name) => !name.includes('.'));
  const builds = finished.map((name) => join(folder, name));
  return builds.sort((one, other) => statSync(other).mtimeMs - statSync(one).mtimeMs)[0];
}

/** A road's page is gone before faster machine code has earned what making it costs. */
const PLAIN_CODE = '--js-flags=--no-opt --no-maglev';

async function start() {
  const staticDir = process.env.KELO_BUILD ?? newestBuild();
  // First: where it can't start, no backend would be left running.
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM,
    headless: !process.env.HEADED,
    args: [PLAIN_CODE],
  });
  const backend = await startBackend({ staticDir, isPlain: true, now: NOW });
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

async function openDevice({ backend, browser }: Place, options: RoadOptions = {}, kept?: Kept) {
  const context = await browser.newContext({
    baseURL: backend.url,
    viewport: options.isDesktop ? { width: 1280, height: 800 } : { width: 390, height: 844 },
    hasTouch: !options.isDesktop,
    timezoneId: 'UTC',
    locale: 'en-US',
    colorScheme: 'dark',
    serviceWorkers: options.keepsFiles ? 'allow' : 'block',
    storageState: kept,
  });
  context.setDefaultTimeout(PATIENCE_MS);
  await context.addInitScript(SHIFTED_CLOCK);
  await context.addInitScript(shiftClock(backend.clock.now() - Date.now()));
  // Without its development server a page would load itself anew with every screen that comes later.
  if (process.env.KELO_BUILD) await context.routeWebSocket(/\/(hot|message)$/, () => {});
  return context;
}

/** By the member's name. */
const signIns = new Map<string, Kept>();

/**
 * What a sign-in leaves on a device: the sign-in service's own record, and the mark of who was in last. It holds for
 * every scenario, so only the first road of a member walks there.
 */
async function signInOf(place: Place, person: string) {
  const known = signIns.get(person);
  if (known) return known;
  place.backend.reset({ scenario: 'established', now: NOW });
  const context = await openDevice(place);
  const page = await context.newPage();
  await page.goto('/');
  await signIn(page, person);
  const { origins } = await context.storageState({ indexedDB: true });
  await context.close();
  const isMark = ({ name }: { name: string }) => name === 'member:id';
  const kept = {
    cookies: [],
    origins: origins.map((all) => ({ ...all, localStorage: all.localStorage.filter(isMark) })),
  };
  signIns.set(person, kept);
  return kept;
}

const names = new Set<string>();

/** `npm test` has a few processes walk side by side: a road belongs to the first one that comes to it. */
function isTaken(name: string) {
  const taken = process.env.KELO_ROADS_TAKEN;
  if (!taken) return false;
  try {
    closeSync(openSync(join(taken, encodeURIComponent(name)), 'wx'));
    return false;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    return true;
  }
}

export function road(name: string, options: RoadOptions, walk: (road: Road) => Promise<void>) {
  if (names.has(name)) throw new Error(`Two roads are called "${name}".`);
  names.add(name);
  test(name, async (context) => {
    if (isTaken(name)) return context.skip();
    const place = await (running ??= start());
    const { backend } = place;
    const signedIn = options.as ? await signInOf(place, options.as) : undefined;
    backend.reset({ scenario: options.scenario ?? 'established', now: NOW });
    const contexts: BrowserContext[] = [];
    const errors: string[] = [];

    async function newDevice(kept?: Kept) {
      const context = await openDevice(place, options, kept);
      contexts.push(context);
      const page = await context.newPage();
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      return page;
    }

    const page = await newDevice(signedIn);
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
      const address = options.address ?? '/';
      // Until the sign-in service knows the member, what is pressed may wait for it.
      const isKnown = options.as && address !== BLANK && page.waitForResponse(/accounts:lookup/);
      await Promise.all([page.goto(address), isKnown]);
      await walk({
        page,
        context: contexts[0],
        backend,
        signIn: (person) => signIn(page, person),
        otherDevice: () => newDevice(),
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
