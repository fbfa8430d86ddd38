/*
 * Replaces the published build while a page is open and checks which build the member gets. The
 * `site` fixture serves a copy of the build from a folder of its own, and `change` and `remove`
 * edit that copy as a new release would. The roads first wait until the service worker controls
 * the page, because what they test is its kept files against the changed ones on the server.
 */
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page, Route } from '@playwright/test';

import { startBackend, type Backend } from '../backend/startBackend';
import { expect, NOW, test as roads } from './harness';
import { openTab } from './steps';

const SCRIPTS = '_expo/static/js/web';

type Site = {
  backend: Backend;
  /** Puts another text in place of the first in a published file. */
  change: (file: string, from: string | RegExp, to: string) => void;
  /** Takes a script away, and gives its address. */
  remove: (name: string) => string;
};

/**
 * These roads run on a build that is replaced while people use it. The page's language tells which build it is from.
 */
const test = roads.extend<{ site: Site }>({
  site: async ({}, use) => {
    // Each test gets a fresh copy, so its edits reach neither the real build nor another test.
    const folder = mkdtempSync(join(tmpdir(), 'build-'));
    cpSync(process.env.KELO_PREVIEW!, folder, { recursive: true });
    const backend = await startBackend({ staticDir: folder, isPlain: true, now: NOW });
    await use({
      backend,
      change(file, from, to) {
        const text = readFileSync(join(folder, file), 'utf8');
        // `replace` leaves a text without a match as it is. Without this check a road could go on
        // with an unchanged build and notice nothing.
        expect(text).toMatch(from);
        writeFileSync(join(folder, file), text.replace(from, to));
      },
      remove(name) {
        const file = readdirSync(join(folder, SCRIPTS)).find((other) => other.startsWith(`${name}-`))!;
        rmSync(join(folder, SCRIPTS, file));
        return `/${SCRIPTS}/${file}`;
      },
    });
    await backend.close();
    rmSync(folder, { recursive: true });
  },
  baseURL: ({ site }, use) => use(site.backend.url),
});

// `filesKept` waits for a controlling service worker, which would never come if workers were
// blocked.
test.use({ serviceWorkers: 'allow' });

const language = (page: Page) => page.locator('html').getAttribute('lang');
const filesKept = (page: Page) => page.waitForFunction(() => !!navigator.serviceWorker.controller);

test('a new build takes over at the next start, and an open page keeps its own', async ({
  page,
  signIn,
  site: { change, remove },
}) => {
  await signIn('Nora Ellenby');
  await filesKept(page);

  // Taken away only after the files are kept. The Journal opened below can then come only from the
  // open page's own build.
  const gone = remove('JournalScreen');
  change('serviceWorker.js', `"${gone}",`, '');
  // A browser installs a new worker only if the script differs from the one it has.
  change('serviceWorker.js', /version = '\w+'/, "version = 'second'");
  change('index.html', 'lang="en"', 'lang="en-GB"');
  await page.addInitScript(() =>
    navigator.serviceWorker?.addEventListener('controllerchange', () =>
      document.documentElement.setAttribute('data-renewed', ''),
    ),
  );
  await page.reload();
  // The former worker still answers this first reload. The new one takes control during the visit,
  // which the attribute shows, and the second reload brings `en-GB`.
  expect(await language(page)).toBe('en');
  await page.locator('html[data-renewed]').waitFor();

  await openTab(page, 'Journal');
  await page.getByRole('heading', { name: 'Journal' }).waitFor();
  await page.reload();
  expect(await language(page)).toBe('en-GB');
});

test('a demanded update opens the newest build at once', async ({ page, site: { backend, change } }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  await filesKept(page);

  // There is no new service worker yet, so the page that it keeps is still the former one.
  change('index.html', 'lang="en"', 'lang="en-GB"');
  backend.switches.set('force-update', true);
  // Safari has it from version 16 on.
  await page.addInitScript(() => Reflect.deleteProperty(AbortSignal, 'timeout'));
  await page.reload();
  expect(await language(page)).toBe('en');
  // The reload still gave the kept page, so this press has to get past the worker's files to reach
  // the new one.
  await page.getByRole('button', { name: 'Update', exact: true }).click();
  await page.locator('html[lang="en-GB"]').waitFor();
});

test('a script that the host adds to the page may be missing', async ({
  context,
  site: { backend, change },
}) => {
  // The lookahead matches the empty place before the first such script, so the tag is inserted and
  // nothing is replaced.
  change('index.html', /(?=<script src)/, '<script src="/added.js"></script>');
  const page = await context.newPage();
  const held: Route[] = [];
  await page.route(/\/start-/, (route) => void held.push(route));
  // The load event can't come while the start script is held, so the road waits only for the
  // answer to begin.
  await page.goto(backend.url, { waitUntil: 'commit' });
  // The page was read whole, but the application hasn't started.
  await page.waitForFunction(() => document.readyState === 'interactive');
  await expect(page.getByRole('status')).toBeEmpty();
  await expect.poll(() => held.length).toBe(1);
  await held[0].continue();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  await filesKept(page);
});
