/*
 * Walks the home at /App as Nora Ellenby, from the session of the day through its question to the
 * weekly list, the missed sessions, the mentors and a post of the network. The tests find things
 * by their visible text or role and wait for what has to appear, so each wait is also a check.
 * Where a list draws its rows late, scrollTo brings them up first. Backend switches make a chosen
 * request fail, the backend's store shows what was saved, and putAway lets a day go by.
 */
import type { Locator, Page } from '@playwright/test';

import { DAY_MS, expect, nothingOpen, test } from './harness';
import { button } from './steps';

test.use({ as: 'Nora Ellenby', address: '/App' });

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** A list makes its lower rows only when somebody scrolls near them. */
async function scrollTo(page: Page, target: Locator) {
  // Wheel events go to whatever lies under the pointer, so it has to rest over the list before the
  // first turn.
  await page.mouse.move(200, 500);
  // isVisible answers at once instead of waiting, which lets the loop look between turns. It gives
  // up after 300 turns of 300 pixels, and the waitFor below then fails the test.
  for (let steps = 0; steps < 300 && !(await target.isVisible()); steps++) {
    await page.mouse.wheel(0, 300);
    // One frame has to pass so that new rows can be drawn before the next look.
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await target.waitFor();
}

async function drag(page: Page, title: string, way: number) {
  // The box is null for a text that is not visible, and the test then stops here. With x 100 and
  // width 80 the drag starts at 140, and a way of -60 ends it at 80.
  const { x, y, width } = (await page.getByText(title, { exact: true }).last().boundingBox())!;
  const from = x + width / 2;
  await page.mouse.move(from, y);
  await page.mouse.down();
  // Eight small moves make the page see a pull and not one jump.
  await page.mouse.move(from + way, y, { steps: 8 });
  await page.mouse.up();
}

test('the session of the day leads to its question, and to where everybody stands', async ({ page }) => {
  await page.getByText('1,234 members answered').waitFor();
  await page.getByText('Complete today’s session to see where members stand.').waitFor();
  await button(page, 'Play now').first().click();
  // Matches 00:01 but not 00:00, so playing has really begun before it is paused.
  await page.getByText(/^00:(?!00)/).waitFor();
  await button(page, 'Pause').click();
  await button(page, 'Forward 15 seconds').click();
  await button(page, 'Forward 15 seconds').click();
  await button(page, 'Back').last().click();
  await page.getByText("Complete today's session").waitFor();
  await page.getByText(/^\d+% complete$/).waitFor();

  await button(page, 'Continue listening').first().click();
  await button(page, 'Forward 15 seconds').click();
  await button(page, 'Not now').click();
  // What it offers plays each time.
  for (let times = 0; times < 2; times += 1) {
    await button(page, 'Play').last().click();
    await page.getByRole('slider', { name: 'Position' }).waitFor();
    await button(page, 'Back').last().click();
    await button(page, 'Back to Home').waitFor();
  }
  await button(page, 'Back to Home').click();
  // Leaving the player ends on another page than /App, which is why the test goes back there
  // itself.
  await page.waitForURL('**/RedesignPreview');
  await nothingOpen(page);
  await page.goto('/App');
  await button(page, "Replay today's session").click();
  // A replay starts from the beginning: 00:01 to 00:09 pass, while a session taken up at 00:45
  // would not.
  await page.getByText(/^00:0[1-9]/).waitFor();
  await button(page, 'Back').last().click();
  await button(page, 'The goal feels too big').click();
  // Nora's own answer counts: 1,234 members before it, 1,235 after.
  await page.getByText('1,235 members answered').waitFor();
  await page.getByText('49% of the room chose the same position').waitFor();
});

test('an answered reflection stands on its card', async ({ page }) => {
  const invitation = page.getByText('Begin writing...');
  await scrollTo(page, invitation);
  await invitation.click();
  await page.getByPlaceholder('Write what comes first').fill('A lamp for two');
  await button(page, 'Close').click();
  await button(page, /A lamp for two/).waitFor();
});

test('the week’s reps open all daily sessions, each once and on its day', async ({
  page,
  backend,
  putAway,
}) => {
  await button(page, /^2\/3\s*Weekly Strategic Reps/).click();
  await page.getByText('KELO SESSION OF THE DAY').waitFor();
  await page.getByText('Upcoming this week').waitFor();
  // Left open overnight.
  await putAway(DAY_MS);
  for (const session of ['The Price of Maybe', 'Small Steps, Long Roads'])
    await button(page, `Play ${session}`).waitFor();
  // The locator is looked up anew at every use, so it covers more rows as the list grows.
  const rows = page.getByRole('button', { name: /^Play ./ });
  // The last row before more are fetched; the failed request below must neither remove nor repeat
  // it.
  const first = await rows.last().getAttribute('aria-label');

  // A page that does not come leaves the others, and can be asked for again.
  backend.switches.set('fail:getPastDailyLessons', true);
  const more = page.getByText("Couldn't load more. Tap to try again.");
  await scrollTo(page, more);
  await expect(button(page, first!)).toHaveCount(1);
  backend.switches.set('fail:getPastDailyLessons', false);
  await more.click();

  const oldest = button(page, 'Play Tell Them the Story');
  await scrollTo(page, oldest);
  // Reading the titles while rows still arrive would check only part of the list.
  await page.getByText('Loading more...').waitFor({ state: 'detached' });
  const titles = await rows.evaluateAll((all) => all.map((row) => row.getAttribute('aria-label')));
  // A set keeps equal titles once: three rows with one repeated give 2 against 3.
  expect(new Set(titles).size).toBe(titles.length);
  const tabs = page.locator('[role=tab]');
  // Counted by attribute, so tabs on covered screens are included, which a search by role would
  // leave out when they are hidden.
  const beneath = await tabs.count();
  await button(page, 'View calendar').click();
  await page.waitForURL('**/App/Journal');
  // The tabs that lay beneath, not others over them.
  await expect(tabs).toHaveCount(beneath);
});

test('a missed session is thrown to the back of the stack', async ({ page }) => {
  // The mouse works in screen coordinates, so the stack must be in view before it is dragged.
  await page.getByRole('heading', { name: 'Catch up on 5 sessions' }).scrollIntoViewIfNeeded();
  const place = (text: string) => page.getByRole('img', { name: text });
  // A pull of 60 pixels is too short and leaves the first card in place; 200 pixels turn to the
  // second.
  await drag(page, 'Saying No Kindly', -60);
  await place('1 of 5').waitFor();
  await drag(page, 'Saying No Kindly', -200);
  await place('2 of 5').waitFor();
});

test.describe(() => {
  test.use({ address: '/App/Experts' });

  test('mentors come by category, and those to come can be waited for', async ({ page, backend }) => {
    const mentors = page.getByLabel('Mentors', { exact: true });
    await button(page, 'New & For you').scrollIntoViewIfNeeded();
    // The second one only shows its edge.
    const bells = mentors.getByRole('button', { name: 'Remind me' });
    // A key press needs focus only, so it works where a click would need the button's middle in
    // reach.
    await bells.first().press('Enter');
    await page.getByText('Reminder set').waitFor();
    await bells.first().press('Enter');
    // The block is run again until it passes, which also covers the time when no reminders are
    // stored and reading their length throws.
    await expect(() => {
      const reminders = backend.store.get('profiles/member-established')?.contentReminders;
      expect((reminders as unknown[]).length).toBe(2);
    }).toPass();
    await button(page, 'Business').click();
    await mentors
      .getByText(/^Ada sold her first pottery class/)
      .first()
      .waitFor();
  });
});

test('what the network talks about opens there', async ({ page }) => {
  const post = page.getByRole('button', { name: /^Clear Mind.*Good morning from the slow train/ });
  await scrollTo(page, post);
  const comment = page.getByPlaceholder('Say something valuable...');
  await post.click();
  await comment.waitFor();
  await tab(page, 'Library').click();
  await tab(page, 'Network').click();
  // Newsfeed may be a button or a tab. Seeing it shows that the tab leads to the network's own
  // home and not to the post opened before.
  await button(page, 'Newsfeed').or(tab(page, 'Newsfeed')).waitFor();
  await tab(page, 'For you').click();
  await post.click();
  await comment.waitFor();
});
