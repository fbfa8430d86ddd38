/** What is typed or chosen while the answer to something earlier is on its way is what counts in the end. */
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { slowConnection } from './networkSteps';
import { openTab, press } from './steps';

test.use({ as: 'Nora Ellenby' });

const MINUTE_MS = 60_000;
type Stored = { firstName: string; lastName: string; country?: string; currentPathId: string };

async function openAccountForm(page: Page) {
  await press(page, 'Account');
  await press(page, 'Settings');
  await press(page, 'Edit account details');
}

test('a name typed back to its old form, and one that is corrected elsewhere', async ({
  page,
  backend,
  putAway,
}) => {
  const path = 'profiles/member-established';
  // Reads the store at each call, so it can be polled while a write is on its way.
  const stored = () => backend.store.get<Stored>(path)!.firstName;
  const name = page.getByLabel('First name');
  await openAccountForm(page);
  backend.switches.set('slow:1000', true);
  await name.fill('Nor');
  await name.blur();
  // Typed but not yet left, so nothing has been sent for it. It equals the name from before the
  // test, and a comparison with that old name would wrongly find nothing to save.
  await name.fill('Nora');
  await expect.poll(stored).toBe('Nor');
  await putAway(MINUTE_MS);
  // The store says 'Nor' by now, yet an answer or a refresh may not overwrite what is being typed.
  await expect(name).toHaveValue('Nora');
  await name.blur();
  await expect.poll(stored).toBe('Nora');

  backend.switches.set('slow:1000', false);
  // It arrives, and the page never hears so.
  const commit = /documents:commit/;
  // The request is fetched but never fulfilled, so the page goes on waiting for its answer.
  await page.route(commit, async (route) => void (await route.fetch()));
  await name.fill('Nroa');
  await name.blur();
  await expect.poll(stored).toBe('Nroa');
  await page.goto('about:blank');
  await page.unroute(commit);
  await page.goto('/');
  // The unanswered write is kept in localStorage and sent again. It must be through before the
  // correction below, or 'Nroa' could land on top of it.
  await page.waitForFunction(
    () => !Object.keys(localStorage).some((key) => key.startsWith('waiting-writes:')),
  );
  backend.store.patch<Stored>(path, { firstName: 'Nora' });
  await page.reload();
  await openAccountForm(page);
  await expect(name).toHaveValue('Nora');
});

test('details that the browser filled in are saved together, however soon the page is closed', async ({
  page,
  backend,
}) => {
  await openAccountForm(page);
  await page.getByLabel('Country').waitFor();
  await page.evaluate(() => {
    // The prototype's setter writes past any tracking a framework has put on the element itself,
    // so the input event after it counts as a real change, as with a browser's autofill.
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
    for (const [label, text] of Object.entries({
      'First name': 'Ada',
      'Last name': 'Ray',
      Country: 'Chile',
    })) {
      const field = document.querySelector(`[aria-label="${label}"]`)!;
      set!.call(field, text);
      field.dispatchEvent(new Event('input', { bubbles: true }));
    }
  });
  // Slows the answers so that the reload comes while the save is still on its way.
  backend.switches.set('slow:1000', true);
  await press(page, 'Save');
  await page.reload();
  backend.switches.set('slow:1000', false);
  await expect
    .poll(() => backend.store.get<Stored>('profiles/member-established'))
    .toMatchObject({ firstName: 'Ada', lastName: 'Ray', country: 'Chile' });
});

test('a path that is chosen again after another device chose one', async ({
  page: tablet,
  backend,
  otherDevice,
  signIn,
  putAway,
}) => {
  const phone = await otherDevice();
  await phone.goto('/');
  await signIn('Nora Ellenby', phone);
  const choose = async (page: Page, name: string, id: string) => {
    await press(page, 'All paths');
    await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
    await page.getByText(`Now on: ${name}`).waitFor();
    // Waiting for the store after each choice fixes the order between the two devices.
    await expect.poll(() => backend.store.get<Stored>('profiles/member-established')!.currentPathId).toBe(id);
  };
  for (const page of [phone, tablet]) await openTab(page, 'Paths');
  await choose(phone, 'Calm Under Pressure', 'course-calm');
  await choose(tablet, 'Four Evenings Off', 'path-evenings');
  // The phone chose this path before and has to send it again, because the tablet's choice came in
  // between.
  await choose(phone, 'Calm Under Pressure', 'course-calm');
  // After six minutes away the tablet must show the phone's last choice and not its own.
  await putAway(6 * MINUTE_MS);
  await tablet.getByRole('heading', { name: 'Calm Under Pressure', level: 1 }).waitFor();
});

test('a comment stands once, though the page was closed before its answer came', async ({
  context,
  backend,
}) => {
  const connection = await slowConnection(context);
  const page = await context.newPage();
  const card = page.getByRole('article', { name: 'Small Steps, Long Roads' });
  const field = card.getByPlaceholder('Add a comment…');
  const arrived = () =>
    backend.store.list<{ text: string }>('socialComments').filter(({ data }) => data.text === 'The old tree')
      .length;
  await page.goto('/');
  await press(page, '8 comments');
  await field.fill('The old tree');
  // Held before Enter, so that the comment reaches the store while its answer stays behind.
  connection.hold();
  await field.press('Enter');
  await expect.poll(arrived).toBe(1);
  await page.goto('about:blank');
  connection.release();

  await page.goto('/');
  // 8 comments and the new one make 9, although the page never heard that it was stored.
  await press(page, '9 comments');
  // With no answer the text was kept, so the member may well send it again.
  await expect(field).toHaveValue('The old tree');
  await field.press('Enter');
  await expect(field).toHaveValue('');
  await card.getByText('9 comments').last().waitFor();
  // The second sending must be recognised as the same comment: the store still holds one, and the
  // card still says 9.
  expect(arrived()).toBe(1);
});
