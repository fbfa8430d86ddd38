/** The five-pillar diagnostic with its report, and the drawer with level and reminder. */
import type { Page } from '@playwright/test';

import { expect, nothingOpen, test, type Backend } from './harness';
import { button, openTab } from './steps';

test.use({ as: 'Iris Tavenor' });

/** Gives the same answer until so many statements have theirs. */
async function answer(page: Page, value: number, from: number, to: number) {
  // With from 0 and to 10 this presses ten times and waits for "1 / 50" up to "10 / 50". The wait
  // keeps the next press from landing on a statement that already has its answer. The caller must
  // pass the true count so far as from, or the wait looks for the wrong number.
  for (let answered = from + 1; answered <= to; answered += 1) {
    await button(page, `${value}`).press('Enter');
    // The fiftieth answer has no count to wait for, because the survey then gives way to the
    // analysis.
    if (answered < 50) await page.getByText(`${answered} / 50`).waitFor();
  }
}

/** How many of Iris's results the backend has. */
const submitted = (backend: Backend) =>
  backend.store.list<{ userId: string }>('diagnostics').filter(({ data }) => data.userId === 'member-new')
    .length;

async function openSurvey(page: Page) {
  await button(page, 'Account').click();
  await button(page, /Start the diagnostic/).click();
  await page.getByText('0 / 50').waitFor();
}

test('a survey goes on where it was left, also after a reload', async ({ page }) => {
  await openSurvey(page);
  // A 7 is refused: the message appears and the count stays at 0, so the ten answers below start
  // from nothing.
  await button(page, '7').click();
  await page.getByText(`You can't use 7! We want the real you, not a "safe" answer.`).waitFor();
  await page.getByText('0 / 50').waitFor();
  await answer(page, 8, 0, 10);
  await page.getByText('That’s the first pillar down. Keep the honesty coming.').waitFor();

  await button(page, 'Back').click();
  await page.getByText('KELO · IN PROGRESS').waitFor();
  await page.getByText('You’re 10 of 50 questions in. Pick up right where you left off.').waitFor();
  await button(page, 'Back').click();
  await nothingOpen(page);
  // The reload leaves only what was stored, so "10 / 50" afterwards shows that the answers outlive
  // the page.
  await page.reload();
  await button(page, 'Account').click();
  await button(page, /Resume survey/).click();
  await page.getByText('10 / 50').waitFor();
});

test('the feed is where it was when the survey closes', async ({ page }) => {
  const start = button(page, /Start the diagnostic/);
  await start.click();
  await page.getByText('0 / 50').waitFor();
  await button(page, 'Back').click();
  await start.waitFor();
  // 844 is the height of the phone window in device.ts. A feed that had jumped away would leave
  // the button outside it.
  expect((await start.boundingBox())!.y).toBeLessThan(844);
});

test('fifty answers make a report, also for who looks away meanwhile', async ({ page, backend }) => {
  await openSurvey(page);
  await answer(page, 8, 0, 50);
  // Found by its role: the last question is still seen for a moment, with the same text.
  const analysing = page.getByRole('status').filter({ hasText: 'Analysing your answers…' });
  await analysing.waitFor();
  // Leaves while the analysis runs. Resuming must lead back to the same analysis, not to a
  // question.
  await button(page, 'Back').click();
  await button(page, /Resume survey/).click();
  await analysing.waitFor();

  await page.getByText('CONFIDENTIAL').waitFor();
  // Fifty answers of 8 average 8, which the report shows as 80 out of 100.
  await page.getByText('80/100').waitFor();
  await page.getByText("You're Thriving, your baseline snapshot.").waitFor();
  await page
    .getByText('This is your first snapshot. Come back next quarter to watch how far you have moved.')
    .waitFor();
  // The report can be on screen before the backend has the result, so the count is polled.
  await expect.poll(() => submitted(backend)).toBe(1);
});

test('a result that could not be sent is sent later', async ({ page, backend }) => {
  // Set before the survey starts, so that the sending at its end is sure to fail. The report has
  // to open all the same.
  backend.switches.set('fail:submitPillarDiagnostic', true);
  await openSurvey(page);
  await answer(page, 8, 0, 50);
  await page.getByText('Your result is kept on this device and will be sent later.').waitFor();
  await page.getByText('CONFIDENTIAL').waitFor();
  // Lifted before the reload, so the next attempt can succeed with the result that was kept on the
  // device.
  backend.switches.set('fail:submitPillarDiagnostic', false);
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await nothingOpen(page);
  await page.reload();
  await expect.poll(() => submitted(backend)).toBe(1);
});

test.describe(() => {
  // The report needs earlier snapshots to turn to, and the member used above is only getting her
  // first.
  test.use({ as: 'Nora Ellenby' });

  test('the report turns its pages by quarter', async ({ page }) => {
    await button(page, 'Account').click();
    await button(page, 'View my report').click();
    await page.getByRole('heading', { name: 'Q1 2027' }).waitFor();
    await page.getByText("You're Developing, and climbing.").waitFor();
    await openTab(page, 'Q4 2026');
    await page.getByText('5th snapshot').waitFor();
    // Checks the tab as well as the text, so that the marked quarter and the page shown belong
    // together.
    await page.getByRole('tab', { name: 'Q4 2026', selected: true }).waitFor();
  });

  test('the drawer leads to what a level asks for', async ({ context }) => {
    const page = await context.newPage();
    // Granted before the page loads, so the application finds the permission from its start and no
    // question interrupts the steps.
    await context.grantPermissions(['notifications']);
    await page.goto('/');
    await button(page, 'LVL 3').click();
    for (const text of ["NORA'S GROWTH", 'You are here', 'NEXT MILESTONE'])
      await page.getByText(text).waitFor();

    await button(page, 'Set reminder').click();
    await button(page, 'Done').click();
    await page.getByText('Daily reminder set').waitFor();
    await button(page, 'Reminder set').waitFor();

    // The milestone's task is itself a button, and it must open the tab where the task can be
    // done.
    await button(page, /Bookmark 1 mentor/).click();
    await page.getByRole('tab', { name: 'Mentors', selected: true }).waitFor();
  });

  // Unlike the test above, this one grants no permission, so asking for a reminder ends in the
  // advice.
  test('whoever refuses notifications is told where to allow them', async ({ page }) => {
    await button(page, 'LVL 3').click();
    await button(page, 'Set reminder').click();
    await button(page, 'Done').click();
    await page.getByText('Enable notifications in Settings to get reminders').waitFor();
    await page.getByText('Notifications are off').waitFor();
    await button(page, 'Not now').click();
    // The label is still "Set reminder", not "Reminder set": a refusal must not count as a
    // reminder.
    await button(page, 'Set reminder').waitFor();
  });
});
