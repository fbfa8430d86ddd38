/** What members meet while a release is being uploaded: its page is there already, and one of its scripts isn't. */
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';

import { expect, test as roads } from './harness';
import { leadHostedTo } from './hosted';
import { startHost } from './releaseHost';

type Upload = { folder: string; host: Awaited<ReturnType<typeof startHost>> };

const test = roads.extend<Upload>({
  // Each test gets a copy, because publishNext rewrites files and the release itself serves the
  // other tests too.
  folder: async ({}, use) => {
    const folder = mkdtempSync(join(tmpdir(), 'release-'));
    cpSync(process.env.KELO_RELEASE!, folder, { recursive: true });
    await use(folder);
    rmSync(folder, { recursive: true });
  },
  // Built on the folder, so it is also taken down first: the host closes before its files are
  // removed.
  host: async ({ folder }, use) => {
    const host = await startHost(folder);
    await use(host);
    host.close();
  },
});

test.use({ serviceWorkers: 'allow' });

const startButton = (page: Page) => page.getByRole('button', { name: 'Start your growth journey' });
const language = (page: Page) => page.locator('html').getAttribute('lang');

/** Another release in the place of this one: its page speaks another language, and its first script has another name. */
function publishNext(folder: string) {
  // The text must contain what is to be replaced. Otherwise a build that looks different would
  // pass through unchanged, and the test would prove nothing.
  const change = (file: string, from: string | RegExp, to: string) => {
    const text = readFileSync(join(folder, file), 'utf8');
    expect(text).toMatch(from);
    writeFileSync(join(folder, file), text.replace(from, to));
  };
  // Takes the script's path from the page itself. A path that ends in "start-4f2a.js" becomes one
  // that ends in "start-second.js", as the hyphen is no word character and stops the match.
  const [script] = /\/_expo\/[^"]*\/start-\w+\.js/.exec(readFileSync(join(folder, 'index.html'), 'utf8'))!;
  const next = script.replace(/\w+\.js$/, 'second.js');
  // A copy under the new name: the old file stays, so the release before can still load it.
  cpSync(join(folder, script), join(folder, next));
  change('index.html', script, next);
  change('index.html', 'lang="en"', 'lang="en-GB"');
  change('serviceWorker.js', script, next);
  // A browser installs a service worker again only when its file has changed.
  change('serviceWorker.js', /version = '\w+'/, "version = 'second'");
  return next;
}

test('while a release is being uploaded the one before goes on', async ({
  context,
  backend,
  folder,
  host,
}) => {
  const page = await context.newPage();
  await leadHostedTo(backend.url, context);
  await page.goto(host.address);
  // Only a page that a service worker controls can be served by it, so the reloads below must wait
  // for this.
  await page.waitForFunction(() => !!navigator.serviceWorker.controller);

  const script = publishNext(folder);
  // Withheld before the reload, so the host answers with its page in place of the script.
  host.missing.add(script);
  await page.reload();
  // Must come before the check on installing, which would also be false when no attempt has begun
  // yet.
  await expect.poll(() => host.asked.includes(script)).toBe(true);
  const isInstalling = async () => !!(await navigator.serviceWorker.getRegistration())?.installing;
  await expect.poll(() => page.evaluate(isInstalling)).toBe(false);
  await page.reload();
  await startButton(page).waitFor();
  // The worker that could not be installed has not taken over, so the page still comes from the
  // first release.
  expect(await language(page)).toBe('en');

  host.missing.clear();
  // Reloads until the new language shows, with 4 seconds between tries, as the new worker needs
  // time to install and take over.
  await expect(async () => {
    await page.reload();
    await startButton(page).waitFor();
    expect(await language(page)).toBe('en-GB');
  }).toPass({ intervals: [4000] });
});

/**
 * Each entry has the start of a script's file name and the words shown while it is missing. A
 * button is named only where the visitor has to press one: the application tries again by itself.
 */
const late = {
  'the application': { file: 'start', says: 'Kelo couldn’t be loaded. Trying again…' },
  'its first screen': {
    file: 'OnboardingNavigator',
    says: 'Something went wrong',
    press: 'Try again',
  },
};

for (const [part, { file, says, press }] of Object.entries<{ file: string; says: string; press?: string }>(
  late,
))
  test(`a first visit finds its way when ${part} is uploaded late`, async ({
    browser,
    backend,
    folder,
    host,
  }) => {
    // A device that nobody follows: no page catches the error of a script that isn't one.
    const context = await browser.newContext();
    const page = await context.newPage();
    await leadHostedTo(backend.url, context);
    const scripts = '/_expo/static/js/web';
    // Built names go on after the hyphen with a part that changes, so the file is found by its
    // beginning.
    const script = readdirSync(join(folder, scripts)).find((name) => name.startsWith(`${file}-`));
    // The host compares whole paths from the root, so the folder belongs to the entry.
    host.missing.add(`${scripts}/${script}`);
    await page.goto(host.address);
    await page.getByText(says).waitFor();
    host.missing.clear();
    if (press) await page.getByRole('button', { name: press }).click();
    await startButton(page).waitFor();
    await context.close();
  });
