/*
 * Walks the ways into the application: by e-mail, by a Google account, by linking the two and by a
 * link that signs in once. Other roads cover a lost password, closing what is open, two pages in
 * one browser and a backend that doesn't answer. Most start at the intro, and a sign-in counts as
 * done when the address leaves the login or reaches the home. `otherDevice` and `context.newPage`
 * differ on purpose: the first stands for a separate visitor, the second shares its storage with
 * the first page.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './harness';

test('a new member signs up by e-mail, and is told what is wrong first', async ({ page }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  await page.getByRole('button', { name: 'Continue with Email' }).click();
  // One letter is refused as a first name, and the password's seven characters are one short of
  // eight. The name is told first, the password only once the name is right.
  await page.getByLabel('First name').fill('R');
  await page.getByLabel('Last name').fill('Haverley');
  await page.getByLabel('Your email').fill('robin.haverley@example.com');
  await page.getByLabel('Password', { exact: true }).fill('1234567');
  const create = page.getByRole('button', { name: 'Create account' });
  await create.click();
  await page.getByText('Please enter a valid first name and try again.').waitFor();
  await page.getByLabel('First name').fill('Robin');
  await create.click();
  await page.getByText('at least 8 characters long').waitFor();
  // What was typed outlives a reload, but for the password.
  await page.reload();
  await page.getByLabel('First name').waitFor();
  await expect(page.getByLabel('Your email')).toHaveValue('robin.haverley@example.com');
  await expect(page.getByLabel('Password', { exact: true })).toHaveValue('');
  await page.getByLabel('Password', { exact: true }).fill('12345678');
  await create.click();
  // Any page outside the login will do, so this road doesn't depend on where a new member is led
  // first.
  await page.waitForURL(({ pathname }) => !pathname.startsWith('/Onboarding/Login'));
});

test('a Google account is linked to the account with the same e-mail', async ({ page, otherDevice }) => {
  // Takes the page as a parameter because the second device walks the same steps.
  const chooseFelix = async (on: Page) => {
    await on.getByRole('button', { name: 'Start your growth journey' }).click();
    await on.getByRole('button', { name: 'Continue with Google' }).click();
    await on.getByRole('button', { name: 'Felix Amberdon' }).click();
  };
  await chooseFelix(page);
  await page.getByText('Do you want to link accounts?').waitFor();
  await page.getByRole('button', { name: 'Continue', exact: true }).click();
  // A wrong password must link nothing and leave the form open, so that the right one can be typed
  // after the message.
  await page.getByLabel('Password', { exact: true }).fill('not this one');
  await page.getByRole('button', { name: 'Link account' }).click();
  await page.getByText('Linking Error').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByLabel('Password', { exact: true }).fill('kelo-demo');
  await page.getByRole('button', { name: 'Link account' }).click();
  await page.waitForURL('**/RedesignPreview');

  // Here the same choice leads straight to the home, without the question about linking. The link
  // is therefore known to the backend and not just to the first device.
  const second = await otherDevice();
  await second.goto('/');
  await chooseFelix(second);
  await second.waitForURL('**/RedesignPreview');
});

test('a lost password: the service out of reach is no sent e-mail', async ({ page, backend }) => {
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('link', { name: 'Forgot password?' }).click();
  await page.getByRole('heading', { name: 'Reset your password' }).waitFor();
  await page.getByLabel('Your email').last().fill('nobody@example.com');
  backend.switches.set('auth-off', true);
  await page.getByRole('button', { name: 'Reset password' }).click();
  await page.getByText('There is no connection to Kelo.').waitFor();
  backend.switches.set('auth-off', false);
  // The address is not typed again: the form has to keep it through the failure. The answer then
  // begins with "If", so it doesn't reveal whether such an account exists.
  await page.getByRole('button', { name: 'Reset password' }).click();
  await page.getByText('If your account is associated').waitFor();
  await page.getByText('or log in with email').waitFor();
});

test('the back button and Escape close what is open, one thing at a time', async ({ page }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  await page.getByRole('link', { name: 'Privacy Policy' }).click();
  await page.getByRole('heading', { name: 'Privacy Policy' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByText('Choose a Google account').waitFor();
  // Two things lie over the intro now, the panel for joining and the choice of a Google account on
  // top. Going back may close the choice only, and Escape then closes the panel.
  await page.goBack();
  await page.getByText('Choose a Google account').waitFor({ state: 'hidden' });
  await page.getByText('Choose how you want to join').waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('Choose how you want to join').waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
});

test('a new Google account confirms its names, then becomes a member', async ({ page }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByRole('button', { name: 'Sami Vesterholt' }).click();
  await page.getByRole('heading', { name: 'Confirm your info' }).waitFor();
  // Only the first name is changed. The account is created with whatever the form already holds
  // for the rest.
  await page.getByLabel('First name').fill('Samuel');
  await page.getByRole('button', { name: 'Create account' }).click();
  await page.waitForURL(({ pathname }) => !pathname.startsWith('/Onboarding/Login'));
});

test('a sign-in stays covered until the home is drawn', async ({ page }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByRole('button', { name: 'Nora Ellenby' }).waitFor();
  // Not awaited here: the watcher has to be in place before the press below, and it resolves only
  // after that press. Awaiting it at once would hang the road.
  const uncovered = page.evaluate(
    () =>
      new Promise<string[]>((resolve) => {
        let wasCovered = false;
        new MutationObserver((_, observer) => {
          const isCovered = !!document.querySelector('[role=alert][aria-label=Loading]');
          // Only the change from covered to uncovered counts, so a page that has no cover yet
          // doesn't end the watch. The headings are read in the same callback, before the browser
          // paints, and so show what a member sees first.
          if (wasCovered && !isCovered) {
            observer.disconnect();
            resolve([...document.querySelectorAll('h1')].map((heading) => heading.textContent));
          }
          wasCovered = isCovered;
        }).observe(document.body, { childList: true, subtree: true });
      }),
  );
  await page.getByRole('button', { name: 'Nora Ellenby' }).click();
  expect(await uncovered).toContain('For you');
});

const LINK = '/?deep_link_value=funnel_activate&deep_link_sub1=handoff-fresh';

test.describe(() => {
  test.use({ address: LINK });

  test('a link from the website signs in once', async ({ page, otherDevice }) => {
    await page.waitForURL('**/RedesignPreview');
    // The first visit has used the link up, so the same address must end at the sign-in here.
    const second = await otherDevice();
    await second.goto(LINK);
    await second.getByRole('button', { name: 'Start your growth journey' }).waitFor();
    await second.waitForURL('**/Onboarding/Login');
  });
});

test('two pages of one browser never show two members', async ({ page, context, signIn }) => {
  // A page of the same context shares cookies and storage with the first, which is what lets one
  // sign-in concern both.
  const other = await context.newPage();
  await other.goto('/');
  await other.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  await signIn('Nora Ellenby');
  await page.getByLabel('Daily streak: 4').waitFor();
  // This sign-in happens in the other page, while the streak of 0 is awaited in the first one,
  // which nobody has touched since it showed 4.
  await signIn('Iris Tavenor', other);
  // The former member's page is still there for a moment while it fades out.
  await page.getByLabel('Daily streak: 0').last().waitFor();
});

test('a silent backend ends at the sign-in, not at an empty page', async ({ page, backend }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  // Turned on only after the first load, so that it is the reload that meets the silence.
  backend.switches.set('hang:all', true);
  await page.reload();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
});
