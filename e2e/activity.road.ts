/*
 * Follows what a member did and wrote through the lists of the profile: notes and journal entries
 * by filter, search and day, saved items, and the month without a connection. Each test begins by
 * opening one of these lists and then works through its filters. The backend's switch makes one
 * request fail, to show that it can be tried again. The last test loads the month first and then
 * starts the page anew offline, so what it finds must have been kept on the device.
 */
import { expect, reloadOffline, test } from './harness';
import { openProfileList } from './steps';

// In this time zone a day ends before noon in UTC, so that a mix-up of the two would show.
test.use({ as: 'Nora Ellenby', timezoneId: 'Pacific/Auckland' });

test('what was written is found by its day and by its words', async ({ page, backend }) => {
  await openProfileList(page, 'My notes');
  await page.getByRole('radio', { name: 'Notes', checked: true }).waitFor();
  // The field is measured by its parent, the frame around the input. A part that isn't visible has
  // no box, and the test then fails.
  const [first, last, field] = await Promise.all(
    [
      page.getByRole('radio', { name: 'All' }),
      page.getByRole('radio', { name: 'Sessions' }),
      page.getByPlaceholder('Search journal').locator('..'),
    ].map(async (part) => (await part.boundingBox())!),
  );
  // The row must begin and end exactly where the field does: with a field at 16 that is 358 wide,
  // the last filter has to end at 374.
  expect([first.x, last.x + last.width], 'all filters, in line with the cards').toEqual([
    field.x,
    field.x + field.width,
  ]);

  await page.getByPlaceholder('Search journal').fill('lemon tree');
  // The words stand in a journal entry, so the filter for notes finds nothing. Changing the filter
  // keeps the search, and the entry appears.
  await page.getByText('No notes match “lemon tree”.').waitFor();
  await page.getByRole('radio', { name: 'Journal' }).click();
  const entry = page.getByRole('button', { name: /· JOURNAL/ }).first();
  await entry.click();
  // The entry leads to its own day, which has to be the pressed one in the calendar.
  await page.getByRole('button', { name: /^March 18,.* journal/, pressed: true }).waitFor();
  await page.getByText(/lemon tree/).waitFor();

  // Set before the month is changed, so that loading it fails, and cleared before the retry, which
  // would fail again otherwise.
  backend.switches.set('fail:getJournalOverview', true);
  await page.getByRole('button', { name: 'Previous month' }).click();
  const retry = page.getByRole('button', { name: 'Retry loading activity' });
  await retry.waitFor();
  backend.switches.set('fail:getJournalOverview', false);
  await retry.click();
  await page.getByText('DAILY JOURNAL').first().waitFor();
});

test('a saved lesson leaves the list, and a bundle without a path says so', async ({ page }) => {
  await openProfileList(page, 'My list');
  await page.getByRole('radio', { name: 'All 8' }).waitFor();
  await page.getByRole('button', { name: 'Open Weekend Basket' }).click();
  await page.getByText("This bundle isn't available in the new app yet").waitFor();

  // The filter carries its count, so taking one bookmark away must turn 3 into 2 without a reload.
  await page.getByRole('radio', { name: 'Sessions 3' }).click();
  await page.getByRole('button', { name: 'Remove bookmark' }).first().click();
  await page.getByText('Removed from your list').waitFor();
  await page.getByRole('radio', { name: 'Sessions 2' }).waitFor();
});

test.describe(() => {
  // Without a service worker a reload offline would find no page to open.
  test.use({ serviceWorkers: 'allow' });

  test('the month is there without a connection, also after a new start', async ({ page }) => {
    async function openActivity() {
      await openProfileList(page, 'Your daily sessions');
      await page.getByRole('radio', { name: 'All' }).click();
    }
    const entry = page.getByText('DAILY JOURNAL').first();
    const session = page.getByText('Money Has a Memory').first();
    // Both must have been seen while connected, since what was not loaded by then can't be there
    // offline.
    await openActivity();
    await entry.waitFor();
    await session.waitFor();

    // The reload drops all that the page held in memory, so the same two texts must now come from
    // storage.
    await reloadOffline(page);
    await openActivity();
    await entry.waitFor();
    await session.waitFor();
  });
});
