/*
 * Checks the page around the application: which addresses open and for whom, what works without a
 * connection, how much a first visit loads, and what is shown when a version, a script, a browser
 * or a font lets it down. Tests that have to listen, block or change something before the first
 * load open a page of their own from the context. The others start on the page they are given and
 * reload it where a change has to take effect.
 */
import { gzipSync } from 'node:zlib';
import type { Request } from '@playwright/test';

import { expect, reloadOffline, test } from './harness';
import { openTab } from './steps';

test('an address opens for a member, with the way home beneath it', async ({ page, signIn }) => {
  await page.goto('/Settings');
  // Nobody is signed in yet: the sign-in, and no trace of the settings.
  await page.waitForURL('**/Onboarding/Login');
  await signIn('Nora Ellenby');
  await page.goto('/Settings');
  await page.getByText('Settings').first().waitFor();
  // Settings was opened by its address, yet going back leads to the home screen and not out of the
  // application.
  await page.goBack();
  await page.waitForURL('**/RedesignPreview');
  await page.goto('/no/such/place');
  await page.waitForURL('**/RedesignPreview');
});

test.describe(() => {
  // A page can load without a connection only if a service worker answers for it, so this group
  // allows them.
  test.use({ serviceWorkers: 'allow', as: 'Nora Ellenby' });

  test('the page opens without a connection, on today’s session and the member’s path', async ({ page }) => {
    const path = page.getByRole('heading', { name: 'Money Foundations' });
    // The path is opened once with a connection, so that its content has been loaded before the
    // connection goes.
    await openTab(page, 'Paths');
    await path.waitFor();
    await reloadOffline(page);
    await page.waitForURL('**/RedesignPreview');
    await page.getByRole('button', { name: 'Play' }).first().waitFor();
    await openTab(page, 'Paths');
    await path.waitFor();
  });
});

test.describe(() => {
  test.use({ serviceWorkers: 'allow' });

  test('the maker’s pages and Firebase’s are no part of the application', async ({ page }) => {
    // Only a page under the worker's control shows whether the worker leaves other addresses
    // alone. Without this wait they could come straight from the server and prove nothing.
    await page.waitForFunction(() => !!navigator.serviceWorker.controller);
    await page.goto('/website/faq/');
    await page.getByRole('heading', { name: 'Frequently asked questions' }).waitFor();
    // Stands in for Firebase's page. If the application took the address for itself, this text
    // would not appear.
    await page.route('**/__/auth/action', (route) =>
      route.fulfill({ contentType: 'text/html', body: 'Choose a new password' }),
    );
    await page.goto('/__/auth/action');
    await page.getByText('Choose a new password').waitFor();
  });
});

/** What a first visit may weigh, in compressed kilobytes. */
const FIRST_LOAD = { scripts: 370, allFiles: 465 };

/**
 * `body` gives the unpacked bytes, so text is packed again to come near to what travels. Images
 * and other packed formats count as they are. A script of 300,000 bytes that packs to 90,000
 * weighs 90.
 */
async function weigh(file: Request) {
  const response = (await file.response())!;
  const bytes = await response.body();
  // Fonts of type ttf are in the list because they aren't packed in themselves. A file without a
  // content type counts unpacked.
  const isText = /text|json|ttf/.test(response.headers()['content-type']);
  return (isText ? gzipSync(bytes) : bytes).length / 1000;
}

test('the sign-in comes with little code', async ({ context, backend }) => {
  const page = await context.newPage();
  const files: Request[] = [];
  // Has to be set up before the page is opened, or the first files would be missing from the sum.
  page.on('requestfinished', (file) => files.push(file));
  await page.goto(backend.url);
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  // Waits until no more files come. A request whose answer nobody reads is never reported as finished.
  for (let known = 0; known < files.length; await page.waitForTimeout(2000)) known = files.length;
  // Rounds once, after adding up, so the fractions of many small files aren't lost: 0.4 three
  // times gives 1, not 0.
  const weightOf = async (some: Request[]) =>
    Math.round((await Promise.all(some.map(weigh))).reduce((sum, weight) => sum + weight, 0));
  const found = {
    scripts: await weightOf(files.filter((file) => file.resourceType() === 'script')),
    allFiles: await weightOf(files),
  };
  // Guards the limits below: if no scripts were noticed, their sum would be 0 and would pass any
  // upper limit.
  expect(found.scripts).toBeGreaterThan(100);
  expect(found.scripts).toBeLessThanOrEqual(FIRST_LOAD.scripts);
  expect(found.allFiles).toBeLessThanOrEqual(FIRST_LOAD.allFiles);
});

test.describe(() => {
  test.use({ as: 'Nora Ellenby' });

  test('a version that is no longer served leads to the store only', async ({ page, backend }) => {
    backend.switches.set('force-update', true);
    await page.reload();
    await page.getByRole('button', { name: 'Update', exact: true }).waitFor();
    // Counts what is in the document, hidden or not, so the home screen may not even lie beneath
    // the notice.
    await expect(page.getByText('Play Now')).toHaveCount(0);
  });
});

test('a covered screen can not be reached', async ({ page }) => {
  // A handle holds on to this very button. A locator would search again after the next screen has
  // come, and might find another one or none.
  const start = await page.getByRole('button', { name: 'Start your growth journey' }).elementHandle();
  // `focus` does nothing on an element that is hidden or inert, so asking right afterwards whether
  // it has the focus tells whether it can be reached. The first call, before anything covers the
  // button, shows that the question works.
  const takesFocus = () =>
    start?.evaluate((button) => ((button as HTMLElement).focus(), button.matches(':focus')));
  expect(await takesFocus()).toBe(true);
  await start?.click();
  await page.getByRole('button', { name: 'Continue with Google' }).waitFor();
  expect(await takesFocus()).toBe(false);
});

test('a screen whose code did not arrive comes with the next try', async ({ page }) => {
  // Kept in a constant because `unroute` removes the rule only if it gets the same function as
  // `route`.
  const cut = (url: URL) => url.pathname.includes('OnboardingNavigator');
  await page.context().route(cut, (route) => route.abort());
  await page.reload();
  await page.getByText('Something went wrong').waitFor();
  await page.context().unroute(cut);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
});

test('a browser that is too old says so', async ({ context, backend }) => {
  const page = await context.newPage();
  // Runs before the page's own scripts and takes away one newer method, which makes this browser
  // look like an older one.
  await page.addInitScript(() => Reflect.deleteProperty(Array.prototype, 'findLast'));
  // Waits only until the answer begins to arrive, so the test doesn't depend on the page ever
  // finishing its load.
  await page.goto(backend.url, { waitUntil: 'commit' });
  await page.getByText('Kelo needs a newer browser.').waitFor();
});

// Makes one test for each window size, with the size in its title, so a failure tells which one it
// was.
for (const [width, height] of [
  [390, 844],
  [320, 568],
])
  test(`the first words stand still while their fonts come, ${width} × ${height}`, async ({
    context,
    backend,
  }) => {
    const page = await context.newPage();
    await page.setViewportSize({ width, height });
    const isFont = (url: URL) => /\.(woff2|ttf)$/.test(url.pathname);
    // The handler neither answers nor cancels, so the fonts stay on their way for good. Cancelling
    // would be a quick failure, which is another case than a slow font.
    await context.route(isFont, () => {});
    await page.goto(backend.url);
    // Measured inside the page, where each frame can be seen. It returns the height of the word on
    // the splash, and how long the splash stayed after the application had drawn its first text.
    const first = await page.evaluate(async () => {
      const until = async (isTrue: () => boolean) => {
        while (!isTrue()) await new Promise(requestAnimationFrame);
      };
      // Has to be read first, because the splash is gone at the end of this function.
      const { y } = document.querySelector('#splash b')!.getBoundingClientRect();
      await until(() => !!document.getElementById('root')!.textContent);
      const since = performance.now();
      await until(() => !document.getElementById('splash'));
      return { y, ms: performance.now() - since };
    });
    // They don't come at all: it is over after a second.
    expect(first.ms).toBeGreaterThan(500);

    // Now the fonts may come. The same word in the application has to settle less than 4 pixels
    // from its place on the splash: 300 and 302.5 pass, 300 and 304 don't.
    await context.unroute(isFont);
    await page.reload();
    const words = page.locator('#root').getByText('self growth', { exact: true });
    await expect.poll(async () => Math.abs((await words.boundingBox())!.y - first.y)).toBeLessThan(4);
  });
