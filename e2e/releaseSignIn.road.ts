/**
 * The ways to sign in, in the finished release. In a local build stand-ins take the place of the providers' own pages.
 */
import type { Page } from '@playwright/test';

import { SCRIPT } from './googleAccounts';
import { test as base, expect } from './harness';
import { leadHostedTo } from './hosted';
import { startHost } from './releaseHost';

const openSheet = (page: Page) => page.getByRole('button', { name: 'Start your growth journey' }).click();

/** The sheet with the ways in. */
const test = base.extend<{ sheet: Page }>({
  // What stands before use prepares each test, and what follows it runs afterwards. The routes are
  // laid before the page opens, so its very first requests are led as well. At the end each test
  // also has to show that no stranger was asked.
  sheet: async ({ context, backend }, use) => {
    const host = await startHost();
    const strangers = await leadHostedTo(backend.url, context);
    const page = await context.newPage();
    await page.goto(host.address);
    await openSheet(page);
    await use(page);
    // Something may still be on its way.
    await context.unrouteAll({ behavior: 'ignoreErrors' });
    expect([...strangers]).toEqual([]);
    host.close();
  },
});

const google = (sheet: Page) => sheet.getByRole('button', { name: 'Continue with Google' });

/** Presses the button, and gives the pop-up. */
async function openGoogle(sheet: Page) {
  // Listening begins before the click, because a pop-up that opens at once would otherwise be
  // missed.
  const opened = sheet.waitForEvent('popup');
  await google(sheet).click();
  return opened;
}

/**
 * The sheet can be used again and tells of no error. The loading sign must be gone first, since a
 * check for something hidden passes at once, even before an error had time to appear.
 */
async function isFree(sheet: Page) {
  await sheet.getByRole('alert', { name: 'Loading' }).waitFor({ state: 'hidden' });
  await sheet.getByText('Choose how you want to join').waitFor();
  await expect(sheet.getByText('Sign In Error')).toBeHidden();
}

test('analytics hear of the visit', async ({ sheet }) => {
  // Runs inside the page and can use nothing from the test. Entries are only array-like, so they
  // are read by index. Without a dataLayer the result is undefined and the wait goes on.
  const isCounted = () =>
    (window as { dataLayer?: ArrayLike<unknown>[] }).dataLayer?.some(
      ({ 0: kind, 1: name }) => kind === 'event' && name === 'register_button_click',
    );
  // Nothing is pressed here, since the fixture has already pressed the button that opens the
  // sheet.
  await sheet.waitForFunction(isCounted);
});

test('terms and privacy policy are pages of the website', async ({ sheet }) => {
  for (const title of ['Terms & Conditions', 'Privacy Policy']) {
    await sheet.getByRole('link', { name: title }).click();
    await sheet.frameLocator('iframe').getByRole('heading', { name: title }).waitFor();
    // Back to the sheet, where the next title's link is.
    await sheet.goBack();
  }
});

test('an account chosen in Google’s pop-up signs in', async ({ sheet }) => {
  const popup = await openGoogle(sheet);
  await popup.getByRole('button', { name: 'Nora' }).click();
  await sheet.waitForURL('**/RedesignPreview');
  await sheet.getByLabel('Daily streak: 4').waitFor();
});

test('after a pop-up that was closed, refused or left open the sheet is as before', async ({ sheet }) => {
  await (await openGoogle(sheet)).close();
  await isFree(sheet);
  await (await openGoogle(sheet)).getByRole('button', { name: 'Refuse' }).click();
  await isFree(sheet);
  // Left open on purpose: the page gets no answer from it and only notices that it has the focus
  // again.
  await openGoogle(sheet);
  // Back on the page, with the pop-up still open behind it.
  await sheet.evaluate(() => window.dispatchEvent(new Event('focus')));
  await isFree(sheet);
});

test('a pop-up that the browser keeps from opening is told, and can be tried again', async ({ sheet }) => {
  await sheet.evaluate(() => {
    const open = window.open;
    // Gives null, as browsers do for a pop-up they block, but only once: the first call puts the
    // real function back, so the second try opens a window.
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await google(sheet).click();
  await sheet.getByText('Your browser kept Google’s window from opening.').waitFor();
  await sheet.getByRole('button', { name: 'OK' }).click();
  await openGoogle(sheet);
});

test('Google out of reach is told, and can be tried again', async ({ sheet, context }) => {
  // The first two requests for the script fail and later ones pass. The route is laid before the
  // reload, so the page asks for it anew.
  await context.route(SCRIPT, (route) => route.abort(), { times: 2 });
  await sheet.reload();
  await openSheet(sheet);
  // A request that was cut off has no response, so this waits for the first one that gets through.
  // It begins before the press so as not to miss it.
  const script = sheet.waitForResponse(SCRIPT);
  await google(sheet).click();
  await sheet.getByText('Google can’t be reached.').waitFor();
  // The second try comes only after the script has arrived.
  await script;
  await sheet.getByRole('button', { name: 'OK' }).click();
  await openGoogle(sheet);
});
