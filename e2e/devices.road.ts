/*
 * Follows one member's data through lost connections, a second device, a silent sign-in service
 * and a sign-out. The first two tests act in the page but take their proof from the backend's
 * store, where the profile and the daily activity are separate records. The last two judge by what
 * the page shows and what stays in its local storage.
 */
import type { Page } from '@playwright/test';

import type { ActivityRecord } from '../backend/records';
import { expect, test } from './harness';
import { reached } from './steps';

test.use({ as: 'Nora Ellenby' });

const nora = 'member-established';
const TODAY = 'Small Steps, Long Roads';
const SECOND = 'Saying No Kindly';
const card = (page: Page, title: string) => page.getByRole('article', { name: title });

type Saved = { finishedLessons: string[]; lessonFavorites: { linkedContentId: string }[] };

test('a session finished without a connection counts', async ({ page, context, backend }) => {
  const finished = () => backend.store.get<Saved>(`profiles/${nora}`)!.finishedLessons;
  // A day without an activity record counts as 0. Entries are counted, not just found, so a
  // session recorded twice would give 2.
  const counted = () =>
    backend.store
      .get<ActivityRecord>(`activity/${nora}_2027-03-19`)
      ?.finished.filter(({ lessonId }) => lessonId === 'lesson-small-steps').length ?? 0;
  await card(page, TODAY).getByRole('button', { name: 'Play Now' }).click();
  await reached(page, 2);
  // Only this one call fails. Other requests still get through, which is why the profile can list
  // the lesson while the day's activity does not.
  await context.route('**/addFinishedContentSecondGen', (route) => route.abort('internetdisconnected'));
  // Seven clicks ask for 70 seconds in all, to bring the lesson to its end.
  for (let jump = 0; jump < 7; jump += 1)
    await page.getByRole('button', { name: 'Forward 10 seconds' }).first().click();
  await expect.poll(finished).toContain('lesson-small-steps');
  expect(counted()).toBe(0);

  // The reload empties the page's memory, so what is still to be counted has to be found again
  // from what was kept.
  await page.reload();
  await context.unroute('**/addFinishedContentSecondGen');
  await expect.poll(counted).toBe(1);
});

test('what two devices save is there together', async ({ page, backend, otherDevice, signIn }) => {
  const tablet = await otherDevice();
  await tablet.goto('/');
  await signIn('Nora Ellenby', tablet);
  // The card's poll lies on top.
  await card(tablet, SECOND).getByRole('button', { name: 'Back' }).first().click();
  // The tablet has loaded its data before the other page saves, so its own save starts from an
  // older list.
  await card(tablet, SECOND).getByRole('button', { name: 'Save' }).first().waitFor();

  await card(page, TODAY).getByRole('button', { name: 'Save' }).first().click();
  await page.getByText('Saved to your list').waitFor();
  await card(tablet, SECOND).getByRole('button', { name: 'Save' }).first().click();
  await tablet.getByText('Saved to your list').waitFor();
  // Retries the whole block until all three ids are there. Neither device saves lesson-river here,
  // so a save that replaced the list would lose it.
  await expect(() => {
    const { lessonFavorites } = backend.store.get<Saved>(`profiles/${nora}`)!;
    const ids = lessonFavorites.map(({ linkedContentId }) => linkedContentId);
    for (const id of ['lesson-small-steps', 'lesson-saying-no', 'lesson-river'])
      expect(ids, id).toContain(id);
  }).toPass();
});

test('a member stays in while the sign-in service is silent', async ({ page, context }) => {
  await page.getByText('LVL 3').waitFor();
  // The handler neither answers nor aborts, so the request hangs. That differs from a failure,
  // which the page would be told about.
  await context.route('**/accounts:lookup**', () => {});
  await page.reload();
  await card(page, TODAY).waitFor();
  await page.getByText('LVL 3').waitFor();
});

test.describe(() => {
  test.use({ as: undefined });

  test('a member who signs out leaves nothing readable on the device', async ({ page, signIn }) => {
    // Searches the whole of local storage as one text, keys and values alike. It must match once
    // while signed in, or finding nothing afterwards would prove nothing.
    const isKnown = () => page.evaluate(() => /Ellenby|grown a beard/.test(JSON.stringify(localStorage)));
    await signIn('Nora Ellenby');
    await page.getByRole('button', { name: 'Account' }).click();
    await page.getByText(/grown a beard/).waitFor();
    expect(await isKnown()).toBeTruthy();
    await page.getByRole('button', { name: 'Settings' }).click();
    await page.getByRole('button', { name: 'Log out' }).click();
    await page.getByText('Are you sure you want to log out?').waitFor();
    // The question has a button of the same name as the one that opened it, and the last in the
    // document is taken.
    await page.getByRole('button', { name: 'Log out' }).last().click();
    await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
    // Waits for the traces to go, as the start screen may show before the storage is cleared.
    await page.waitForFunction(() => !/Ellenby|grown a beard/.test(JSON.stringify(localStorage)));
  });
});
