/** The journal tab: the day's lines, days before it, notes and reflections. */
import type { Page } from '@playwright/test';

import { expect, DAY_MS, HOUR_MS, inFront, test } from './harness';
import { openTab, press } from './steps';

// Walks the journal as a signed-in member on Friday, 19 March 2027, the harness's fixed morning.
// The roads type into lines, change the day or the tab, and wait for what the page then shows; one
// also looks into the backend's store. Each road starts from a fresh scenario, so none relies on
// what another wrote. The names of days, such as MON 15, and the counts hold only for that date
// and scenario.
test.use({ as: 'Nora Ellenby' });

/** A line of a question, as it is called for who can't see it. */
const line = (page: Page, question: string, number: number) =>
  page.getByRole('textbox', { name: `${question} ${number}.` });

/**
 * Without exact, Playwright would also take labels that merely contain the word, in upper or lower
 * case.
 */
const cards = (page: Page) => page.getByLabel('Reflections', { exact: true });

/** Waits until one of the fields says so. */
const written = (page: Page, text: string) =>
  page.waitForFunction(
    (wanted) => [...document.querySelectorAll('input')].some(({ value }) => value === wanted),
    text,
  );

test('a line is kept while it is typed', async ({ page, backend }) => {
  await openTab(page, 'Journal');
  for (const text of ['Today', 'DAILY JOURNAL', 'NOTES', 'REFLECTIONS'])
    await page.getByText(text, { exact: true }).waitFor();
  // Types key by key, as a person does, and leaves the tab right after the last one, so the text
  // has to be kept without a further step.
  await line(page, 'What are you thankful for today?', 3).pressSequentially('morning sun');
  await openTab(page, 'Network');
  await openTab(page, 'Journal');
  // Text in a field is its value, which getByText doesn't find, hence this look at the inputs.
  await written(page, 'morning sun');
  const stored = 'profiles/member-established/journaling/19-MAR-2027';
  // The line reaches the store some time after the typing. Waiting for it here keeps the reload
  // from coming before the write.
  await expect.poll(() => JSON.stringify(backend.store.get(stored))).toMatch(/morning sun/);
  await page.reload();
  await openTab(page, 'Journal');
  await written(page, 'morning sun');
});

test('a question is ticked once each of its lines is filled', async ({ page }) => {
  await openTab(page, 'Journal');
  const ticks = page.getByRole('img', { name: 'Answered' });
  // Filling the third line alone brings the tick, so this relies on the scenario having filled the
  // first two.
  await line(page, 'What are you thankful for today?', 3).fill('Rain');
  await ticks.waitFor();
  // Return goes on to the next line, also to the next question's.
  await line(page, 'What are you thankful for today?', 3).press('Enter');
  // Six lines are two questions of three lines each. With the one ticked above that makes three
  // ticks, and it works only if Enter moves the focus each time.
  for (let lines = 0; lines < 6; lines++) {
    await page.keyboard.type('A step');
    await page.keyboard.press('Enter');
  }
  await eventuallyCount(page, 3);

  await page.getByRole('checkbox', { name: 'Mark done' }).first().click();
  await page.getByRole('checkbox', { name: 'Mark done', checked: true }).waitFor();
  // One emptied line takes its question's tick away again, so three become two.
  await line(page, 'What would make today a good day?', 1).fill('');
  await eventuallyCount(page, 2);
});

/**
 * Waits for the exact number, as ticks come and go a moment after the typing. It may stand below
 * its first use, because the tests run only after the whole module has been evaluated.
 */
const eventuallyCount = (page: Page, count: number) =>
  page.waitForFunction(
    (wanted) => document.querySelectorAll('[role=img][aria-label=Answered]').length === wanted,
    count,
  );

test('days before it are there to be read, or to be filled', async ({ page }) => {
  await openTab(page, 'Journal');
  await press(page, 'MON 15');
  await page.getByRole('heading', { name: 'Mon, Mar 15' }).waitFor();
  for (const label of ['What I was thankful for', 'What I wanted to get done', 'What I learned'])
    await page.getByText(label).waitFor();
  // count() doesn't wait, so the labels above have to be there first; otherwise 0 could just mean
  // that the day isn't drawn yet.
  expect(await page.getByRole('textbox', { name: /thankful/ }).count()).toBe(0);

  await press(page, 'TUE 16');
  await page.getByRole('heading', { name: 'Tue, Mar 16' }).waitFor();
  await line(page, 'What are you thankful for today?', 1).fill('Late, but said');
  // Going to another day and back shows that the late line was kept, and that the day now shows it
  // as text.
  await press(page, 'MON 15');
  await page.getByText('What I learned').waitFor();
  await press(page, 'TUE 16');
  await page.getByText('Late, but said').waitFor();

  await press(page, 'FRI 19');
  const lastYear = page.getByRole('button', { name: /LAST YEAR TODAY/ });
  await lastYear.click();
  await page.getByText('What I was thankful for').waitFor();
  await lastYear.click();
  await page.getByText('What I was thankful for').waitFor({ state: 'detached' });
});

// The clock goes from Friday 10:00 by 22 hours to Saturday 8:00, then by a day each to Sunday and
// Monday. Friday, once chosen, stays through the night to Sunday. Choosing Sunday, which is then
// today, lets the journal move on to Monday by itself.
test('each morning the open journal shows the new day, but a chosen one stays', async ({ page, putAway }) => {
  const title = (name: string) => page.getByRole('heading', { name, exact: true }).waitFor();
  await openTab(page, 'Journal');
  const thankful = line(page, 'What are you thankful for today?', 3);
  await thankful.fill('Friday night');
  await putAway(22 * HOUR_MS);
  // Matches the same field only while its value attribute is empty, so it waits until Friday's
  // text has given way to the new day.
  await thankful.and(page.locator('[value=""]')).waitFor();
  await title('Today');

  await press(page, 'FRI 19');
  await page.getByText('Friday night').waitFor();
  await putAway(DAY_MS);
  await title('Fri, Mar 19');
  await press(page, 'SUN 21');
  await title('Today');

  // A new week.
  await putAway(DAY_MS);
  await page.getByRole('button', { name: 'MON 22' }).waitFor();
  await title('Today');
});

test("the day's notes stand in the journal as soon as they are written", async ({ page }) => {
  await openTab(page, 'Journal');
  await page.getByText('“Listen tonight, on the way home.”').waitFor();

  await press(page, 'MON 15');
  await page.getByRole('heading', { name: 'Mon, Mar 15' }).waitFor();
  // The button has no name to go by here, so it is found through the parent of the heading's text.
  await page.getByText('KELO SESSION OF THE DAY').locator('..').getByRole('button').click();
  const player = page.getByRole('region', { name: 'Player' });
  await player.getByRole('textbox', { name: 'My notes' }).fill('Said on a Friday');
  await player.getByText('Saved', { exact: true }).waitFor();
  await player.getByRole('button', { name: 'Back' }).first().click();
  // The note was written from Monday's session, but it stands under Friday, the day on which it
  // was written.
  await press(page, 'FRI 19');
  await page.getByText('“Said on a Friday”').waitFor();
});

test("the reflections begin with the day's own, whichever day is shown", async ({ page }) => {
  await openTab(page, 'Journal');
  await cards(page).waitFor();
  // At the second opening the row has all its cards before it is laid out, and has to scroll to the right one all the
  // same.
  await openTab(page, 'Paths');
  await openTab(page, 'Journal');
  for (const [day, question] of [
    ['FRI 19', 'What is the next lamp on your road?'],
    ['WED 17', 'Whose opinion could you carry back today?'],
    ['THU 18', 'Which promise to yourself would you like to keep this week?'],
  ]) {
    await press(page, day);
    await cards(page).scrollIntoViewIfNeeded();
    // A ratio of 1 asks for the whole question in view, so a row that stopped halfway fails.
    await expect(cards(page).getByText(question, { exact: true })).toBeInViewport({ ratio: 1 });
    // Moves the row on from the card just checked, so that the next day has to scroll it to its
    // own.
    await cards(page).getByRole('button', { name: 'See more reflections' }).scrollIntoViewIfNeeded();
  }
});

test('a reflection is answered in the row and in the list', async ({ page }) => {
  await openTab(page, 'Journal');
  const row = cards(page);
  await row.getByText('47 reflected').waitFor();
  const answer = row.getByPlaceholder('Add your answer…').first();
  const submit = row.getByRole('button', { name: 'Submit' }).first();
  // Spaces alone are no answer: they stay in the field after the press. The count below goes from
  // 47 to 48, by the one real answer.
  await answer.fill('   ');
  await submit.click();
  await expect(answer).toHaveValue('   ');
  await answer.fill('Small steps');
  await submit.click();
  await row.getByText('Small steps', { exact: true }).waitFor();
  await row.getByRole('button', { name: 'Edit' }).first().waitFor();
  await row.getByText('48 reflected').waitFor();

  await press(page, 'See more reflections');
  await page.getByRole('heading', { name: 'Reflections' }).waitFor();
  // The row under the list holds the same answer, so inFront leaves out what lies in an inert part
  // of the page.
  await page.getByText('Small steps', { exact: true }).and(inFront(page)).waitFor();
  await page.getByPlaceholder('Add your answer…').and(inFront(page)).first().fill('Two lamps');
  await page.getByRole('button', { name: 'Submit' }).first().click();
  await page.getByText('Two lamps', { exact: true }).and(inFront(page)).waitFor();
  await press(page, 'Back');
  // The answer given in the list has to show in the row too, without a reload.
  await row.getByText('Two lamps', { exact: true }).waitFor();
});
