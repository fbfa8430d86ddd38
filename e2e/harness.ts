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
import { chromium, type BrowserContext, type Locator, type Page } from 'playwright-core';

import { startBackend, type Backend } from '../backend/startBackend';
import type { Scenario } from '../backend/types';
import {
  BLANK,
  isUsual,
  keepForNext,
  openDevice,
  PATIENCE_MS,
  readSignIn,
  shiftClock,
  watched,
  type Device,
  type Place,
  type SignIn,
} from './device';

export const NOW = Date.parse('2027-03-19T10:00:00Z');
export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;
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
  /** A browser page that has loaded nothing before, for what is about loading. Others have had the application already. */
  isNew?: boolean;
};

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

/** What a page is told when it is left and seen again. */
const showPage = (state: 'hidden' | 'visible') => `
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: '${state}' });
  document.dispatchEvent(new Event('visibilitychange'));`;

/** By the member's name. */
const signIns = new Map<string, SignIn>();

/** It holds for every scenario, so only the first road of a member walks there. */
async function signInOf(place: Place, person: string) {
  const known = signIns.get(person);
  if (known) return known;
  place.backend.reset({ scenario: 'established', now: NOW });
  const device = await openDevice(place);
  await device.page.goto('/');
  await signIn(device.page, person);
  const left = await readSignIn(device.page);
  await keepForNext(place, device);
  signIns.set(person, left);
  return left;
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
    const devices: Device[] = [];
    const errors: string[] = [];
    const onError = (error: Error) => errors.push(error.stack ?? error.message);

    async function newDevice(left?: SignIn) {
      const device = await openDevice(place, options, left);
      devices.push(device);
      device.page.on('pageerror', onError);
      return device;
    }

    const device = await newDevice(signedIn);
    const { page } = device;
    let isSpare = isUsual(options);
    const onChange = () => {
      isSpare = false;
    };
    async function putAway(ms: number) {
      onChange();
      await page.evaluate(showPage('hidden'));
      backend.clock.set(backend.clock.now() + ms);
      for (const { context } of devices) {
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
        page: watched(page, onChange),
        get context() {
          onChange();
          return device.context;
        },
        backend,
        signIn: (person) => signIn(page, person),
        otherDevice: async () => (await newDevice()).page,
        putAway,
      });
      if (errors.length) throw new Error(`The page failed: ${errors.join('\n')}`);
      page.off('pageerror', onError);
      if (isSpare) await keepForNext(place, devices.shift()!);
    } catch (error) {
      mkdirSync(pictures, { recursive: true });
      const picture = join(pictures, `${name.replace(/[^\w]+/g, '-')}.png`);
      await page.screenshot({ path: picture }).catch(() => {});
      (error as Error).message += `\nPicture: ${picture}${errors.length ? `\n${errors.join('\n')}` : ''}`;
      throw error;
    } finally {
      await Promise.all(devices.map(({ context }) => context.close()));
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
