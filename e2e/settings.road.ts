/*
 * Takes a signed-in member through the settings: appearance, the help page, signing out, deleting
 * the account and editing its details. The roads start with the member that `test.use` names,
 * except the deletion, which clears that choice and signs in by itself. Where a failure is wanted,
 * a switch of the backend is turned on, the message is awaited, and the same step is repeated with
 * the switch off.
 */
import { expect, nothingOpen, test } from './harness';
import { button, openSettings, press } from './steps';

test.use({ as: 'Nora Ellenby' });

test('the chosen appearance outlives a reload', async ({ page }) => {
  // Pressed twice, as some people do: the second press meets the next page and must not select its texts.
  await button(page, 'Account').dblclick();
  await page.getByRole('heading', { name: 'Daily mission' }).waitFor();
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  await press(page, 'Settings');
  await page.getByRole('radio', { name: 'Light appearance' }).click();
  await page.reload();
  await openSettings(page);
  // `checked` is part of the query, so this waits for the stored choice and not merely for the
  // radio to be there.
  await page.getByRole('radio', { name: 'Light appearance', checked: true }).waitFor();
});

test('a page of the website shows the dark ground until it has come', async ({ page }) => {
  await page.emulateMedia({ colorScheme: 'dark' });
  // The handler neither answers, continues nor aborts, so these requests stay pending and the
  // frame remains without its page.
  await page.route('**/website/**', () => {});
  await openSettings(page);
  await page.getByRole('button', { name: 'Help & support' }).click();
  const frame = page.locator('iframe');
  await expect(frame).toBeInViewport({ ratio: 1 });
  // A patch of 20 by 20 pixels is taken with the frame shown and again with it hidden. Equal bytes
  // mean that the waiting frame looks just like the ground behind it.
  const look = () => page.screenshot({ clip: { x: 100, y: 400, width: 20, height: 20 } });
  const waiting = await look();
  await frame.evaluate((element) => (element.style.visibility = 'hidden'));
  expect(waiting.equals(await look())).toBe(true);
});

test('signing out in the settings leads to the intro', async ({ page }) => {
  await openSettings(page);
  const question = page.getByText('Are you sure you want to log out?');
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  // The dialog has a "Log out" button too. Until it is gone, the next press would find two buttons
  // of that name and fail.
  await question.waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Log out' }).click();
  await question.waitFor();
  await page.getByRole('button', { name: 'Log out' }).last().click();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  await nothingOpen(page);
  // The reload proves that the member is really signed out, and that not only the screen has
  // changed.
  await page.reload();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
});

test.describe(() => {
  test.use({ as: undefined });

  test('an account that could not be deleted stays', async ({ page, signIn, backend }) => {
    await signIn('Nora Ellenby');
    await openSettings(page);
    const deleteAccount = async () => {
      await page.getByRole('button', { name: 'Delete account' }).click();
      await page.getByRole('button', { name: 'Continue', exact: true }).click();
      // Names match in part by default, so without `exact` this would also find "Delete account".
      await page.getByRole('button', { name: 'Delete', exact: true }).click();
    };
    backend.switches.set('fail:deleteAccount', true);
    await deleteAccount();
    await page.getByText('We could not delete your account.').waitFor();
    await page.getByRole('button', { name: 'OK' }).click();

    // The failed deletion leaves the member signed in with the settings open, so the same three
    // presses work again.
    backend.switches.set('fail:deleteAccount', false);
    await deleteAccount();
    await page.getByText('Your account has been successfully deleted.').waitFor();
    await page.getByRole('button', { name: 'OK' }).click();
    await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
    // Nothing on the device names the member any more.
    await page.waitForFunction(() => !JSON.stringify(localStorage).includes('member-established'));
  });
});

test('account details: what was typed is kept, and a refusal is told', async ({ page, backend }) => {
  await openSettings(page);
  const editAccount = page.getByRole('button', { name: 'Edit account details' });
  const firstName = page.getByLabel('First name');
  await editAccount.click();
  await firstName.fill(' Norah ');
  // One level up at a time, here with the field still being edited.
  await page.goBack();
  await editAccount.waitFor();
  await page.goBack();
  // Save was not pressed: leaving the page was enough to keep the new first name.
  await page.getByRole('heading', { name: 'Norah Ellenby' }).waitFor();

  await page.getByRole('button', { name: 'Settings' }).click();
  await editAccount.click();
  backend.switches.set('refuse-writes:profiles', true);
  await firstName.fill('Eleonora');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Your change could not be saved.').waitFor();
  backend.switches.set('refuse-writes:profiles', false);
  // The field isn't filled again, so the refused text must still stand in it for this second try.
  await page.getByRole('button', { name: 'Save' }).click();
  await editAccount.waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('heading', { name: 'Eleonora Ellenby' }).waitFor();
});
