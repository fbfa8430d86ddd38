/*
 * Plays lessons from the feed and checks the full player: its controls, notes, comments, failures
 * and the passage to the next lesson. Nearly every test starts with play, which finds the lesson's
 * card by title and returns once the player shows that title. Controls are then sought inside the
 * player's region, and seek and place work on its seek bar, in seconds. Drafts, notes and
 * positions are checked by leaving the player or reloading the page and opening the lesson again.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, nothingOpen, test } from './harness';
import { reached } from './steps';

test.use({ as: 'Nora Ellenby' });

// The feed lies covered beneath the player and has buttons with the same names.
const playerOf = (page: Page) => page.getByRole('region', { name: 'Player' });
/**
 * Exact, so that "Back" doesn't find "Back 10 seconds".
 */
const press = (page: Page, name: string) =>
  playerOf(page).getByRole('button', { name, exact: true }).first().click();
const seekBar = (page: Page) => playerOf(page).getByRole('slider', { name: 'Seek' });
/**
 * A missing attribute gives null, which Number turns into 0, so a bar without a value reads as the
 * very start.
 */
const place = async (page: Page) => Number(await seekBar(page).getAttribute('aria-valuenow'));

/** Taps the bar, and gives the lesson's length. */
async function seek(page: Page, share: number) {
  // There is no box while the bar isn't visible, so the player must be open.
  const box = (await seekBar(page).boundingBox())!;
  // The share runs from 0 at the left edge to 1 at the right: on a bar 300 pixels wide, 0.5 clicks
  // 150 pixels from its left.
  await page.mouse.click(box.x + box.width * share, box.y + box.height / 2);
  return Number(await seekBar(page).getAttribute('aria-valuemax'));
}

/** Scrolls the feed until it is there. */
async function scrollTo(page: Page, wanted: Locator) {
  await page.getByRole('article').first().waitFor();
  // The mouse stays beside the cards, whose lists would scroll in place of the feed.
  await page.mouse.move(6, 300);
  // Gives up after 80 turns, or 40,000 pixels, without an error. The caller's next step on the
  // element is what fails then.
  for (let turn = 0; turn < 80 && !(await wanted.isVisible()); turn += 1) {
    await page.mouse.wheel(0, 500);
    // Leaves the feed time to draw the cards that the wheel brought in before the next look.
    await page.waitForTimeout(80);
  }
}

async function play(page: Page, title: string) {
  const card = page.getByRole('article', { name: title });
  const open = playerOf(page).getByRole('heading', { name: title });
  // Right after a start the newest answers may still move the cards.
  while (!(await open.isVisible())) {
    await scrollTo(page, card);
    // This name hides the outer press within the loop. Five seconds are enough to notice a card
    // that moved away or is covered.
    const press = card.getByRole('button', { name: 'Play Now' }).click({ timeout: 5000 });
    // When the click or the opening fails, the feed goes back to its top and the search begins
    // anew. The loop has no limit of its own: a lesson that never opens ends with the time allowed
    // for the test.
    await press.then(() => open.waitFor({ timeout: 15_000 })).catch(() => page.mouse.wheel(0, -10_000));
  }
}

test('the player plays, changes its speed, jumps, and shows words or artwork', async ({ page }) => {
  await play(page, 'Small Steps, Long Roads');
  await reached(page, 2);

  const speed = playerOf(page).getByRole('button', { name: 'Playback speed' });
  // Each click goes one step on, and the last step is 1x again, so the seconds measured below pass
  // at normal speed.
  for (const rate of ['1.25x', '1.5x', '1x']) {
    await speed.click();
    await speed.getByText(rate, { exact: true }).waitFor();
  }

  const total = await seek(page, 0.5);
  await page.waitForTimeout(1500);
  const jumpedTo = await place(page);
  // For a lesson of 75 seconds the middle is 37.5. After the wait of 1.5 seconds the bar shows
  // about 39, well within the 4 allowed.
  expect(Math.abs(jumpedTo - total / 2), `at ${jumpedTo} of ${total}`).toBeLessThan(4);

  await seekBar(page).press('ArrowLeft');
  // More than 5 seconds must be lost, which can't be a mere rounding of the place. While no slider
  // is found the value is NaN, the comparison is false, and the wait goes on.
  await page.waitForFunction(
    (before) => Number(document.querySelector('[role=slider]')?.getAttribute('aria-valuenow')) < before - 5,
    jumpedTo,
  );

  await press(page, 'Show artwork');
  // Only one of the two buttons is there at a time, so finding "Show lyrics" already proves that
  // the artwork is shown.
  await press(page, 'Show lyrics');
  await playerOf(page).getByRole('button', { name: 'Show artwork' }).waitFor();
});

test('a lesson that is saved during its first play keeps its place', async ({ page }) => {
  await play(page, 'Just Listen');
  await reached(page, 1);
  await press(page, 'Save');
  await page.getByText('Saved to your list').waitFor();
  const total = await seek(page, 0.5);
  // Beyond the middle by up to a second: a length of 75 gives 37 + 1 = 38. The lesson has thus
  // played on from the jump before it is left.
  await reached(page, Math.floor(total / 2) + 1);
  await press(page, 'Back');
  await nothingOpen(page);
  await page.reload();
  await play(page, 'Just Listen');
  await playerOf(page).getByRole('button', { name: 'Pause' }).waitFor();
  const resumedAt = await place(page);
  // One second less than the middle is allowed, so with a length of 75 it must resume at 36.5 or
  // later.
  expect(resumedAt, `resumed at ${resumedAt} of ${total}`).toBeGreaterThanOrEqual(total / 2 - 1);
});

test('a lesson that cannot be played says so, and leaves the ways on', async ({ page }) => {
  await play(page, 'Small Steps, Long Roads');
  await reached(page, 1);
  await press(page, 'Forward 10 seconds');
  // The jump leads from second 1 to 11, a place that can be told from a fresh start later on.
  await reached(page, 11);
  await press(page, 'Back');

  await play(page, 'The Missing Tape');
  await page.getByText("Couldn't play this lesson. Please try again.").waitFor({ timeout: 20_000 });
  await page.getByText('Press play to try again').waitFor();
  for (const name of ['Back 10 seconds', 'Forward 10 seconds', 'Playback speed'])
    await expect(playerOf(page).getByRole('button', { name })).toBeDisabled();

  // The player of the lesson before is as it was left.
  await press(page, 'Back');
  await page.getByText('Continue listening').waitFor();
  await page.getByRole('button', { name: 'Open player, Small Steps, Long Roads' }).click();
  // Accepts 10 to 59 seconds. The lesson was left at 11 or a little later, and one that lost its
  // place would show less than 10.
  await expect(seekBar(page)).toHaveAttribute('aria-valuetext', /^00:[1-5]\d of 01:15$/);
  await press(page, 'Back');

  // Opened a second time to show that "Next" leads on from a lesson that failed.
  await play(page, 'The Missing Tape');
  await page.getByText('Press play to try again').waitFor();
  await press(page, 'Next');
  await playerOf(page).getByRole('heading', { name: 'A Vote Already Cast' }).waitFor();
  await playerOf(page).getByRole('button', { name: 'Pause' }).waitFor();
});

test('a note is saved while it is written, and a refused one is kept', async ({ page, backend }) => {
  await play(page, 'Just Listen');
  const notes = playerOf(page).getByRole('textbox', { name: 'My notes' });
  // Exact, since "Not saved" contains the same word and would end the wait too early.
  const saved = playerOf(page).getByText('Saved', { exact: true });
  // Nothing is pressed after the writing: the note has to be saved without that.
  await notes.fill('No is a whole sentence');
  await saved.waitFor();

  backend.switches.set('refuse-writes:notes', true);
  await notes.fill('No is a whole sentence, said kindly');
  await playerOf(page).getByText('Not saved').waitFor();
  await expect(notes).toHaveValue('No is a whole sentence, said kindly');
  // Writes are allowed again before the retry, otherwise it would be refused as well.
  backend.switches.set('refuse-writes:notes', false);
  await press(page, 'Try again');
  await saved.waitFor();

  // The reload drops what the page held in memory, so the text that appears next must have been
  // kept elsewhere.
  await page.reload();
  await play(page, 'Just Listen');
  await playerOf(page).getByText('No is a whole sentence, said kindly').waitFor();
});

test('the press that ends the writing meets what it was meant for', async ({ page }) => {
  await play(page, 'Small Steps, Long Roads');
  const notes = playerOf(page).getByRole('textbox', { name: 'My notes' });
  await notes.fill('A small one');
  // The answer is only just in sight, so the column stands between two of its stops.
  const answer = playerOf(page).getByRole('button', { name: /The goal feels too big/ });
  // The button is held for 100 milliseconds. Pressing takes the focus from the note, and if the
  // column moved between press and release, the click would miss its answer.
  await answer.click({ delay: 100 });
  await playerOf(page)
    .getByRole('button', { name: /your answer$/ })
    .waitFor();
  // Each lesson has a note of its own.
  await press(page, 'Next');
  // An empty field shows that the note written for the first lesson did not move along to the
  // next.
  await expect(notes).toHaveValue('');
});

test('the next session starts by itself after the last seconds', async ({ page }) => {
  await play(page, 'Small Steps, Long Roads');
  await reached(page, 1);
  // The wait begins before the jump, so a countdown that is shown only briefly isn't missed.
  const countdown = page.getByText(/^Playing next in \d+s$/).waitFor();
  // Of 75 seconds, 0.9 is 67.5, which leaves about 7 to play.
  await seek(page, 0.9);
  await countdown;
  await playerOf(page).getByRole('heading', { name: 'Saying No Kindly' }).waitFor();
  // Matches 00:01 to 00:39 but not 00:00, so the next session must really be running.
  await playerOf(page)
    .getByText(/^00:(0[1-9]|[1-3]\d)$/)
    .first()
    .waitFor();
});

test('a session that is skipped over its end leaves the next one at its top', async ({ page }) => {
  await play(page, 'Small Steps, Long Roads');
  await reached(page, 2);
  // The bar's height on the screen stands for how far the column is scrolled.
  const seekBarAt = async () => (await seekBar(page).boundingBox())?.y;
  const before = await seekBarAt();
  // 0.85 of 75 is about 64. One jump of 10 seconds stays just short of the end and the second
  // passes it.
  await seek(page, 0.85);
  await page.waitForTimeout(500);
  // Near the end the column glides to the poll.
  await playerOf(page).getByRole('button', { name: 'Forward 10 seconds' }).dblclick();
  await playerOf(page).getByRole('heading', { name: 'Saying No Kindly' }).waitFor();
  // Time for a glide that is still under way to finish, since it could move the new lesson's
  // column.
  await page.waitForTimeout(1000);
  expect(await seekBarAt()).toBe(before);
});

test('an answer to a reflection is kept, and can be changed', async ({ page }) => {
  const field = page.getByPlaceholder('Add your answer…').first();
  await scrollTo(page, field);
  const submit = page.getByRole('button', { name: 'Submit' }).first();
  // An answer of blanks only must not be taken: the field stays as it is.
  await field.fill('   ');
  await submit.click();
  await expect(field).toHaveValue('   ');
  await field.fill('The quiet after lunch');
  await submit.click();
  await page.getByText('The quiet after lunch').waitFor();
  await page.getByRole('button', { name: 'Edit' }).first().waitFor();
});

test('what is written under a lesson stays, in the player and on the card', async ({ page }) => {
  const card = page.getByRole('article', { name: 'Small Steps, Long Roads' });
  const player = playerOf(page);
  await play(page, 'Small Steps, Long Roads');
  await player.getByPlaceholder('Add a comment…').fill('The corner with the tree');
  await player.getByRole('button', { name: 'Reply', exact: true }).first().click();
  // Neither the comment nor this reply is sent here. Both are drafts that have to outlast the
  // closing of the player.
  await player.getByPlaceholder('Reply to Ana…').fill('Which hill?');
  await press(page, 'Back');

  await card.getByRole('button', { name: '8 comments' }).click();
  const composer = card.getByPlaceholder('Add a comment…');
  await composer.waitFor();
  await expect(composer).toHaveValue('The corner with the tree');
  // Changed on the card, so that the player must later show this wording and not the one typed
  // there first.
  await composer.fill('The corner with the old tree');
  await card.getByRole('button', { name: 'Back', exact: true }).first().click();

  await play(page, 'Small Steps, Long Roads');
  await player.getByPlaceholder('Add a comment…').waitFor();
  await expect(player.getByPlaceholder('Add a comment…')).toHaveValue('The corner with the old tree');
  await player.getByRole('button', { name: 'Reply', exact: true }).first().click();
  await expect(player.getByPlaceholder('Reply to Ana…')).toHaveValue('Which hill?');
  // Enter sends the comment. The count on the card goes from 8 to 9, and the draft shared by both
  // places is emptied.
  await player.getByPlaceholder('Add a comment…').press('Enter');
  await player.getByText('The corner with the old tree').last().waitFor();
  await press(page, 'Back');
  await card.getByRole('button', { name: '9 comments' }).click();
  await expect(composer).toHaveValue('');
});
