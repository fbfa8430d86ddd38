import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import type { ActivityRecord } from '../backend/records';
import { asNora, eventually, road, signIn as signInOn } from './harness';
import { reached } from './reached';

const nora = 'member-established';
const TODAY = 'Small Steps, Long Roads';
const SECOND = 'Saying No Kindly';
const card = (page: Page, title: string) => page.getByRole('article', { name: title });

type Saved = { finishedLessons: string[]; lessonFavorites: { linkedContentId: string }[] };

road('a session finished without a connection counts', asNora, async ({ page, context, backend }) => {
  const finished = () => backend.store.get<Saved>(`profiles/${nora}`)!.finishedLessons;
  const counted = () =>
    backend.store
      .get<ActivityRecord>(`activity/${nora}_2027-03-19`)
      ?.finished.filter(({ lessonId }) => lessonId === 'lesson-small-steps').length ?? 0;
  await card(page, TODAY).getByRole('button', { name: 'Play Now' }).click();
  await reached(page, 2);
  await context.route('**/addFinishedContentSecondGen', (route) => route.abort('internetdisconnected'));
  for (let jump = 0; jump < 7; jump += 1)
    await page.getByRole('button', { name: 'Forward 10 seconds' }).first().click();
  await eventually(() => assert.ok(finished().includes('lesson-small-steps')));
  assert.equal(counted(), 0);

  await page.reload();
  await context.unroute('**/addFinishedContentSecondGen');
  await eventually(() => assert.equal(counted(), 1));
});

road('what two devices save is there together', asNora, async ({ page, backend, otherDevice }) => {
  const tablet = await otherDevice();
  await tablet.goto('/');
  await signInOn(tablet, 'Nora Ellenby');
  // The card's poll lies on top.
  await card(tablet, SECOND).getByRole('button', { name: 'Back' }).first().click();
  await card(tablet, SECOND).getByRole('button', { name: 'Save' }).first().waitFor();

  await card(page, TODAY).getByRole('button', { name: 'Save' }).first().click();
  await page.getByText('Saved to your list').waitFor();
  await card(tablet, SECOND).getByRole('button', { name: 'Save' }).first().click();
  await tablet.getByText('Saved to your list').waitFor();
  await eventually(() => {
    const { lessonFavorites } = backend.store.get<Saved>(`profiles/${nora}`)!;
    const ids = lessonFavorites.map(({ linkedContentId }) => linkedContentId);
    for (const id of ['lesson-small-steps', 'lesson-saying-no', 'lesson-river'])
      assert.ok(ids.includes(id), id);
  });
});

road('a member stays in while the sign-in service is silent', asNora, async ({ page, context }) => {
  await page.getByText('LVL 3').waitFor();
  await context.route('**/accounts:lookup**', () => {});
  await page.reload();
  await card(page, TODAY).waitFor();
  await page.getByText('LVL 3').waitFor();
});

road('a member who signs out leaves nothing readable on the device', {}, async ({ page, signIn }) => {
  const isKnown = () => page.evaluate(() => /Ellenby|grown a beard/.test(JSON.stringify(localStorage)));
  await signIn('Nora Ellenby');
  await page.getByRole('button', { name: 'Account' }).click();
  await page.getByText(/grown a beard/).waitFor();
  assert.ok(await isKnown());
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByText('Are you sure you want to log out?').waitFor();
  await page.getByRole('button', { name: 'Log out' }).last().click();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  await page.waitForFunction(() => !/Ellenby|grown a beard/.test(JSON.stringify(localStorage)));
});
