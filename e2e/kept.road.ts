/** What a member typed is there after a reload, whether or not it could be saved, and goes out when that works. */
import type { Page } from '@playwright/test';

import { expect, reloadOffline, test } from './harness';
import { openTab, press } from './steps';

test.use({ as: 'Nora Ellenby' });

/**
 * Playwright matches a label by substring unless exact is set, so without it a label that merely
 * contains the word would match too.
 */
const reflections = (page: Page) => page.getByLabel('Reflections', { exact: true });

/**
 * What is typed into a field is its value and not text of the page, so getByText would not find
 * it. This waits until some input or textarea holds exactly this text; a longer or shorter value
 * does not count. The function runs in the browser, which is why the text is handed over as an
 * argument instead of being read from the closure.
 */
const holds = (page: Page, text: string) =>
  page.waitForFunction(
    (wanted) =>
      [...document.querySelectorAll<HTMLInputElement>('input, textarea')].some(
        (field) => field.value === wanted,
      ),
    text,
  );

/**
 * Resolves as soon as no key with this prefix is left, and so at once if there was none to begin
 * with. It proves something only after the test has seen the text in a field or in the store,
 * which is why it comes last.
 */
const nothingKept = (page: Page) =>
  page.waitForFunction(() => !Object.keys(localStorage).some((key) => key.startsWith('unsaved-')));

/** From now on the browser keeps nothing, and the backend is out of reach. */
async function leaveToPage(page: Page) {
  // Changing the prototype makes writes to both localStorage and sessionStorage throw. The change
  // belongs to the document that is open now: a reload would bring a working setItem back, so
  // tests that call this must not navigate afterwards.
  await page.evaluate(`Storage.prototype.setItem = () => { throw new Error('The storage is full'); }`);
  // Set on the context, so that a test can go online again through its own context while setItem
  // still throws.
  await page.context().setOffline(true);
}

test('a refused line of the journal says so, and is saved later', async ({ page, backend }) => {
  await openTab(page, 'Journal');
  // Comes before the typing, so that the first write of the line is refused already.
  backend.switches.set('refuse-writes:journaling', true);
  await page.getByRole('textbox', { name: 'What are you thankful for today? 3.' }).fill('Rain on the roof');
  await page.getByText('Not saved').waitFor();
  // The reload drops whatever the page held in memory. A text that stands in the field afterwards
  // was kept somewhere else, and the message has to come back with it.
  await page.reload();
  await openTab(page, 'Journal');
  await holds(page, 'Rain on the roof');
  await page.getByText('Not saved').waitFor();

  // Nothing is typed or pressed after the refusal ends: the reload alone has to send the line
  // again. The store is polled because that write comes at some moment after the page has loaded.
  backend.switches.set('refuse-writes:journaling', false);
  await page.reload();
  const stored = 'profiles/member-established/journaling/19-MAR-2027';
  await expect.poll(() => JSON.stringify(backend.store.get(stored))).toMatch(/Rain on the roof/);
  await nothingKept(page);
  await openTab(page, 'Journal');
  await holds(page, 'Rain on the roof');
  // count() looks once and does not wait, so it must follow the wait for the field; on a journal
  // that is not drawn yet it would be zero for the wrong reason.
  expect(await page.getByText('Not saved').count()).toBe(0);
});

test('a note and a line that waited for a connection outlive their refusal', async ({
  page,
  context,
  backend,
}) => {
  const player = page.getByRole('region', { name: 'Player' });
  const note = player.getByRole('textbox', { name: 'My notes' });
  const line = page.getByRole('textbox', { name: 'What are you thankful for today? 3.' });
  // Counts the entries by their key prefix and accepts more than asked for, so that another
  // waiting write beside the note and the line does no harm.
  const waits = (count: number) =>
    page.waitForFunction(
      (wanted) =>
        Object.keys(localStorage).filter((key) => key.startsWith('waiting-writes:')).length >= wanted,
      count,
    );
  const playToday = async () => {
    await openTab(page, 'For you');
    await page.getByRole('button', { name: 'Play Now' }).first().click();
    await note.waitFor();
  };
  // Both the journal and the player are opened once while there is a connection, before the test
  // takes it away.
  await openTab(page, 'Journal');
  await line.waitFor();
  await playToday();
  // The refusals are prepared before the connection goes, but can strike only when a write reaches
  // the backend. Until then the note is kept in the browser and counts as saved.
  backend.switches.set('refuse-writes:notes', true);
  backend.switches.set('refuse-writes:journaling', true);
  await context.setOffline(true);
  await note.fill('From the tunnel');
  await player.getByText('Saved', { exact: true }).waitFor();
  await player.getByRole('button', { name: 'Back' }).first().click();
  await openTab(page, 'Journal');
  await line.fill('Rain on the roof');
  // Two entries are expected, one for the note and one for the line. Leaving the page before both
  // are in localStorage could lose one of them.
  await waits(2);
  // The writes are refused only at the next start.
  await page.goto('about:blank');
  // The connection returns while the blank page is open, so the page on which the texts were typed
  // has no chance to send them itself.
  await context.setOffline(false);
  await page.goto('/');
  await openTab(page, 'Journal');
  await page.getByText('Not saved', { exact: true }).waitFor();

  backend.switches.clear();
  await page.reload();
  await openTab(page, 'Journal');
  await holds(page, 'Rain on the roof');
  await playToday();
  await expect(note).toHaveValue('From the tunnel');
  await nothingKept(page);
});

test('a refused reflection is answered nowhere until it is saved', async ({ page, backend }) => {
  await openTab(page, 'Journal');
  const row = reflections(page);
  // Set before the submit. The text then has to stay in a field as something unsent, even in the
  // longer list of reflections.
  backend.switches.set('refuse-writes:reflection', true);
  await row.getByPlaceholder('Add your answer…').first().fill('The next lamp');
  await row.getByRole('button', { name: 'Submit' }).first().click();
  await page.getByText('Something went wrong. Please try again.').waitFor();
  await press(page, 'See more reflections');
  await page.getByRole('heading', { name: 'Reflections' }).waitFor();
  await holds(page, 'The next lamp');
  // getByText does not look at the value of a text field. Together with the wait before it, a
  // count of zero means that the words stand in a field and nowhere as a given answer.
  expect(await page.getByText('The next lamp', { exact: true }).count()).toBe(0);

  await page.reload();
  await openTab(page, 'Journal');
  await holds(page, 'The next lamp');
  // As with the journal line, no second submit follows; the reload sends the answer, and it then
  // appears as text in the row.
  backend.switches.set('refuse-writes:reflection', false);
  await page.reload();
  await openTab(page, 'Journal');
  await row.getByText('The next lamp', { exact: true }).waitFor();
  await nothingKept(page);
});

test('a changed reflection outlives a reload, and takes the place of the old one', async ({
  page,
  backend,
}) => {
  // A function, so that expect.poll reads the store afresh on each try.
  const stored = () =>
    JSON.stringify(backend.store.get('profiles/member-established/reflection/19-MAR-2027'));
  // It is offered on other days, too.
  const card = reflections(page)
    .getByText('Which promise to yourself would you like to keep this week?', { exact: true })
    .locator('..');
  // Locators are looked up anew at each use. These therefore stay valid across reloads and while
  // the card changes between showing an answer and showing a field.
  const field = card.getByPlaceholder('Add your answer…');
  const edit = card.getByRole('button', { name: 'Edit' });
  const submit = async (text: string) => {
    await field.fill(text);
    await card.getByRole('button', { name: 'Submit' }).click();
    await card.getByText(text, { exact: true }).waitFor();
  };
  await openTab(page, 'Journal');
  // What was answered on an earlier day stays there.
  await edit.click();
  await submit('To rest');
  // The first answer must be in the store before the next edit begins; otherwise the later check
  // that it is still there would say nothing about the unsent change.
  await expect.poll(stored).toContain('"To rest"');
  await edit.click();
  await field.fill('To sleep');
  await page.reload();
  await openTab(page, 'Journal');
  await expect(field).toHaveValue('To sleep');
  // The draft came back into the field without being submitted, so the store must still hold the
  // old answer.
  expect(stored()).toContain('"To rest"');
  // The same question can stand on another day. The draft belongs to the 19th: it must not show on
  // the 16th, and must be there again on the way back.
  await press(page, 'TUE 16');
  await page.getByRole('heading', { name: 'Tue, Mar 16' }).waitFor();
  await expect(page.locator('input[value="To sleep"]')).toHaveCount(0);
  await press(page, 'FRI 19');
  await expect(field).toHaveValue('To sleep');
  await submit('To sleep early');
  await expect.poll(stored).toContain('"To sleep early"');
  await nothingKept(page);
});

test.describe(() => {
  // Set inside this group, so that the tests outside it keep their own setting. The test in here
  // also reloads without a connection.
  test.use({ serviceWorkers: 'allow' });

  test('a note that waits for a connection stands in the journal after a new start', async ({
    page,
    context,
  }) => {
    // Called twice: after a reload in which only writes fail, and after one that is offline
    // altogether. The absent text is checked after the note has appeared, when the journal is
    // drawn.
    const isThere = async () => {
      await openTab(page, 'Journal');
      await page.getByText('“From the tunnel”').waitFor();
      await expect(page.getByText('Listen tonight')).toHaveCount(0);
    };
    const player = page.getByRole('region', { name: 'Player' });
    await page.getByRole('button', { name: 'Play Now' }).first().click();
    // Cuts off requests whose address contains ":commit" or ":beginTransaction", as if the
    // connection were gone, and lets others through. The journal can thus still be read while the
    // note cannot leave.
    await context.route(/:(commit|beginTransaction)/, (route) => route.abort('internetdisconnected'));
    await player.getByRole('textbox', { name: 'My notes' }).fill('From the tunnel');
    await player.getByText('Saved', { exact: true }).waitFor();
    await page.reload();
    await isThere();
    await reloadOffline(page);
    await isThere();
  });
});

test('a refused name is still in the form when it is opened anew', async ({ page, backend }) => {
  const openForm = async () => {
    await press(page, 'Account');
    await press(page, 'Settings');
    await press(page, 'Edit account details');
  };
  await openForm();
  backend.switches.set('refuse-writes:profiles', true);
  await page.getByLabel('First name').fill('Eleonora');
  // The form is left without pressing Save, and the message shows that the change was tried all
  // the same.
  await page.goBack();
  await page.getByText('Your change could not be saved.').waitFor();
  backend.switches.set('refuse-writes:profiles', false);
  await page.reload();
  await openForm();
  await holds(page, 'Eleonora');
  await press(page, 'Save');
  await expect.poll(() => backend.store.get('profiles/member-established')?.firstName).toBe('Eleonora');
  await nothingKept(page);
});

test.describe(() => {
  // Undoes the member set for the whole file, because this test signs in by itself.
  test.use({ as: undefined, scenario: 'halfway' });

  test('a goal that was not sealed yet is there after a reload', async ({ page, backend, signIn }) => {
    const path = 'profiles/member-halfway';
    type Onboarding = { onboarding?: { currentStep?: string } };
    const read = () => backend.store.get<Onboarding>(path)?.onboarding;
    await signIn('Theo Marsdale');
    await page.getByText('Step 1 of 11').waitFor();
    // The first step must have reached the store, and no write may be waiting, before the store is
    // changed by hand. A late write could otherwise put the member back to step 1.
    await expect.poll(() => read()?.currentStep).toBe('NewOnboardingV40Step1');
    await page.waitForFunction(
      () => !Object.keys(localStorage).some((key) => key.startsWith('waiting-writes:')),
    );
    // The spread keeps the other onboarding fields beside the new step.
    const onboarding = { ...read(), currentStep: 'NewOnboardingV40Step8' };
    backend.store.patch<Onboarding>(path, { onboarding });
    // This reload lets the application take up step 8 from the store; the next one, after the
    // typing, is the one under test.
    await page.reload();
    await page.getByLabel('My biggest goal is...').fill('Two studios');
    await page.reload();
    await holds(page, 'Two studios');
  });
});

test('a note that only the open page holds is not called saved', async ({ page, context }) => {
  await page.getByRole('button', { name: 'Play Now' }).first().click();
  const player = page.getByRole('region', { name: 'Player' });
  const note = player.getByRole('textbox', { name: 'My notes' });
  await note.waitFor();
  // Comes after the player is open, since nothing more could be loaded from the backend
  // afterwards.
  await leaveToPage(page);
  await note.fill('Held by this page alone');
  // In the earlier test an offline note counts as saved because the browser keeps it. Here setItem
  // throws, so the same situation must read differently.
  await player.getByText('Not saved', { exact: true }).waitFor();
  await context.setOffline(false);
  // Storage is still broken at this point, so the message can change only because the note got out
  // over the connection.
  await player.getByText('Saved', { exact: true }).waitFor();
});

test('a line that only the open page holds is not called saved', async ({ page, context }) => {
  await openTab(page, 'Journal');
  const line = page.getByRole('textbox', { name: 'What are you thankful for today? 3.' });
  await line.waitFor();
  await leaveToPage(page);
  await line.fill('Held by this page alone');
  await page.getByText('Not saved', { exact: true }).waitFor();
  await context.setOffline(false);
  // For a line of the journal, success shows in the message going away, so the test waits for its
  // removal.
  await page.getByText('Not saved', { exact: true }).waitFor({ state: 'detached' });
});
