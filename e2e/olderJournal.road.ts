/*
 * Follows the journal as Nora Ellenby on a clock that stands at 19 March 2027: writing a
 * reflection, moving through the calendar, changing notes and leaving the page open overnight.
 * What is written is checked on the page and, for the reflection, in the backend's store too.
 * Requests are made to fail by a switch, which has to be set before the tap that sends them and
 * cleared before the retry.
 */
import { expect, DAY_MS, test } from './harness';

test.use({ as: 'Nora Ellenby', address: '/App/Journal' });

test('what is written in the form stands on its day', async ({ page, backend }) => {
  await page.getByText('Begin writing...').click();
  const answer = page.getByPlaceholder('Write what comes first');
  await answer.fill('The lamp at the end of the pier');
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: /The lamp at the end of the pier/ }).waitFor();
  const reflections = 'profiles/member-established/reflection/19-MAR-2027';
  // The whole record is searched as text, so it does not matter which field holds the answer.
  // Polling is needed because the card can show the words before they are stored.
  await expect.poll(() => JSON.stringify(backend.store.get(reflections))).toMatch(/end of the pier/);

  await page.getByRole('button', { name: /choose a day/ }).click();
  const month = (name: string) => page.getByRole('heading', { name }).waitFor();
  // Two steps back lead from March to January, whose first week holds December 31.
  await page.getByRole('button', { name: 'Previous month' }).click();
  await page.getByRole('button', { name: 'Previous month' }).click();
  // January begins in a week of December.
  backend.switches.set('fail:getJournalOverview', true);
  await page.getByRole('button', { name: /^December 31/ }).click();
  await month('December 2026');
  const failed = page.getByText("Couldn't load this month. Tap to try again.");
  await failed.waitFor();
  backend.switches.set('fail:getJournalOverview', false);
  await failed.click();
  await failed.waitFor({ state: 'detached' });
  // Each heading is awaited before the next press, so no month is skipped on the way back to
  // March.
  for (const name of ['January 2027', 'February 2027', 'March 2027']) {
    await page.getByRole('button', { name: 'Next month' }).click();
    await month(name);
  }
  await page.getByRole('button', { name: /^March 10/ }).click();
  await page.getByRole('button', { name: 'Go to this date' }).click();
  await page.getByText('10 Mar 2027').waitFor();
  await page.getByText('A woman on the night train').waitFor();

  // A day that can't be read never shows another day's words.
  backend.switches.set('fail:getJournalData', true);
  await page.getByRole('button', { name: /^TUE 9/ }).click();
  await page.getByText("Couldn't load this day. Tap to try again.").waitFor();
  // The words of 10 March must leave even though nothing could be read for the 9th.
  await page.getByText('A woman on the night train').waitFor({ state: 'detached' });
  backend.switches.set('fail:getJournalData', false);
  await page.getByText("Couldn't load this day. Tap to try again.").click();
  await page.getByText('REFLECTION').waitFor();
});

test('a changed note shows at once, on today’s session and on an earlier day', async ({ page }) => {
  const change = async (before: string, after: string) => {
    await page.getByRole('button', { name: before }).click();
    const note = page.getByRole('textbox', { name: 'Note' });
    // The text box itself must hold the old note before it is filled; a text that came in later
    // could replace the new one.
    await note.and(page.getByText(before)).waitFor();
    await note.fill(after);
    await page.getByRole('button', { name: 'Back', exact: true }).last().click();
    // Checked right after going back, with no reload, since the card has to follow the change by
    // itself.
    await page.getByRole('button', { name: after }).waitFor();
  };
  await change('Listen tonight, on the way home.', 'Heard it twice.');
  await page.getByRole('button', { name: /choose a day/ }).click();
  await page.getByRole('button', { name: /^March 4/ }).click();
  await page.getByRole('button', { name: 'Go to this date' }).click();
  await change('The surprise is the bakery.', 'It was the bakery.');
});

test('the next morning today can be pressed', async ({ page, putAway }) => {
  await page.getByRole('button', { name: /^THU 18/ }).click();
  await page.getByText('18 Mar 2027').waitFor();
  // One day on from Friday the 19th makes Saturday the 20th today, and its button must have become
  // pressable.
  await putAway(DAY_MS);
  await page.getByRole('button', { name: /^SAT 20/ }).click();
  await page.getByText('Today', { exact: true }).waitFor();
  await putAway(DAY_MS);
  // Nobody taps the 21st: whoever stood on today is taken along to the new today.
  await page.getByRole('button', { name: /^SUN 21/, pressed: true }).waitFor();
});
