import { strict as assert } from 'node:assert';
import type { Page } from 'playwright-core';

import { road } from './harness';

// The feed lies covered beneath it, with buttons of the same names.
const playerOf = (page: Page) => page.getByRole('region', { name: 'Player' });
const press = (page: Page, name: string) =>
  playerOf(page).getByRole('button', { name, exact: true }).first().click();
const seekBar = (page: Page) => playerOf(page).getByRole('slider', { name: 'Seek' });
const place = async (page: Page) => Number(await seekBar(page).getAttribute('aria-valuenow'));

/** Taps the middle of the bar, and gives the lesson's length. */
async function seekToMiddle(page: Page) {
  const box = (await seekBar(page).boundingBox())!;
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  return Number(await seekBar(page).getAttribute('aria-valuemax'));
}

/** Scrolls the feed to a session and plays it. */
async function play(page: Page, title: string) {
  const card = page.locator(`//*[text()="${title}"]`).first();
  await page.getByRole('button', { name: 'Play Now' }).first().waitFor();
  await page.mouse.move(195, 300);
  for (let turn = 0; turn < 60 && !(await card.isVisible()); turn += 1) {
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(100);
  }
  await card.locator('//following::*[@role="button" and contains(., "Play Now")]').first().click();
  await playerOf(page).getByRole('heading', { name: title }).waitFor();
}

road('the player plays, changes its speed, jumps, and shows words or artwork', {}, async (walk) => {
  const { page, signIn } = walk;
  await signIn('Nora Ellenby');
  await play(page, 'Small Steps, Long Roads');
  await page.getByText('00:02').waitFor();

  const speed = playerOf(page).getByRole('button', { name: 'Playback speed' });
  for (const rate of ['1.25x', '1.5x', '1x']) {
    await speed.click();
    await speed.getByText(rate, { exact: true }).waitFor();
  }

  const total = await seekToMiddle(page);
  await page.waitForTimeout(1500);
  const reached = await place(page);
  assert.ok(Math.abs(reached - total / 2) < 4, `at ${reached} of ${total}`);

  await seekBar(page).press('ArrowLeft');
  await page.waitForFunction(
    (before) => Number(document.querySelector('[role=slider]')?.getAttribute('aria-valuenow')) < before - 5,
    reached,
  );

  await press(page, 'Show artwork');
  await press(page, 'Show lyrics');
  await playerOf(page).getByRole('button', { name: 'Show artwork' }).waitFor();
});

road('a lesson that is saved during its first play keeps its place', {}, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await play(page, 'Just Listen');
  await page.getByText('00:01').waitFor();
  await press(page, 'Save');
  await page.getByText('Saved to your list').waitFor();
  const total = await seekToMiddle(page);
  await page.getByText(`00:${Math.floor(total / 2) + 1}`).waitFor();
  await press(page, 'Back');
  await page.reload();
  await play(page, 'Just Listen');
  await playerOf(page).getByRole('button', { name: 'Pause' }).waitFor();
  const reached = await place(page);
  assert.ok(reached >= total / 2 - 1, `resumed at ${reached} of ${total}`);
});

road('a lesson that cannot be played says so, and leaves the ways on', {}, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await play(page, 'The Missing Tape');
  await page.getByText("Couldn't play this lesson. Please try again.").waitFor({ timeout: 20_000 });
  await page.getByText('Press play to try again').waitFor();
  await press(page, 'Next');
  await playerOf(page).getByRole('heading', { name: 'A Vote Already Cast' }).waitFor();
  await playerOf(page).getByRole('button', { name: 'Pause' }).waitFor();
});

road('a note is saved while it is written, and a refused one is kept', {}, async (walk) => {
  const { page, signIn, backend } = walk;
  await signIn('Nora Ellenby');
  await play(page, 'Just Listen');
  const notes = playerOf(page).getByRole('textbox', { name: 'My notes' });
  const saved = playerOf(page).getByText('Saved', { exact: true });
  await notes.fill('No is a whole sentence');
  await saved.waitFor();

  backend.switches.set('refuse-writes:notes', true);
  await notes.fill('No is a whole sentence, said kindly');
  await playerOf(page).getByText('Not saved').waitFor();
  assert.equal(await notes.inputValue(), 'No is a whole sentence, said kindly');
  backend.switches.set('refuse-writes:notes', false);
  await press(page, 'Try again');
  await saved.waitFor();

  await page.reload();
  await play(page, 'Just Listen');
  await playerOf(page).getByText('No is a whole sentence, said kindly').waitFor();
});

road('the next session starts by itself after the last seconds', {}, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await play(page, 'Small Steps, Long Roads');
  await page.getByText('00:01').waitFor();
  for (let jump = 0; jump < 7; jump += 1) await press(page, 'Forward 10 seconds');
  await page.getByText(/^Playing next in \d+s$/).waitFor();
  await playerOf(page).getByRole('heading', { name: 'Saying No Kindly' }).waitFor();
  await page.getByText('00:01').waitFor();
});
