/*
 * Walks through the home feed: its daily order, first steps, votes, comments, saving, swiping away
 * and its start. Sessions are found as articles by title, and helpers press, scroll and drag
 * within them. Where an action must last, the tests look in the backend's store or reload the
 * page; where it must fail, they set a switch on the backend first. Most of them rely on the page
 * being on the feed already, and open one of their own only when something has to be prepared
 * before it loads.
 */
import type { Page } from '@playwright/test';

import { expect, DAY_MS, HOUR_MS, test } from './harness';

test.use({ as: 'Nora Ellenby' });

const TODAY = 'Small Steps, Long Roads';
const SECOND = 'Saying No Kindly';

const card = (page: Page, title: string) => page.getByRole('article', { name: title });
/**
 * A name given as text also matches in part, so one card can have several fitting buttons; the
 * first is pressed.
 */
const press = (page: Page, title: string, button: string | RegExp) =>
  card(page, title).getByRole('button', { name: button }).first().click();

/** Turns the wheel until the text is there. */
async function scrollTo(page: Page, text: string) {
  await card(page, TODAY).waitFor();
  // The mouse stays beside the cards, whose lists would scroll in place of the feed.
  await page.mouse.move(6, 300);
  const wanted = page.getByText(text).first();
  // Gives up after 80 turns, which is 56,000 pixels, and leaves the failure to the wait below.
  // Visible here means rendered, not inside the window, so a caller that needs the text in view
  // must still scroll to it.
  for (let turn = 0; turn < 80 && !(await wanted.isVisible()); turn += 1) {
    await page.mouse.wheel(0, 700);
    await page.waitForTimeout(60);
  }
  await wanted.waitFor();
}

/** Drags the card aside, and lets it go there. */
async function drag(page: Page, title: string, distance: number) {
  const button = card(page, title).getByText('Play Now');
  // Waits until the list has come to rest. Otherwise another card would be dragged.
  await expect(card(page, title)).toBeInViewport({ ratio: 0.9 });
  // Hovering scrolls the button into view if needed, so the position must be measured after it and
  // not before.
  await button.hover();
  const box = (await button.boundingBox())!;
  await page.mouse.move(box.x + 20, box.y + 10);
  await page.mouse.down();
  // A distance of -90 moves the pointer from 20 pixels inside the button's left edge to 70 pixels
  // outside it. The twelve steps make it a drag the page can follow, not one leap.
  await page.mouse.move(box.x + 20 + distance, box.y + 10, { steps: 12 });
  await page.mouse.up();
}

test('the feed opens with today’s session, and ends; so it does each morning', async ({ page, putAway }) => {
  const today = card(page, TODAY);
  await today.getByText("TODAY'S KELO SESSION").waitFor();
  await today.getByRole('button', { name: 'Read' }).waitFor();
  await today.getByRole('button', { name: 'Play Now' }).waitFor();

  // Reads the cards that exist at this moment without waiting, which is why today's card is
  // awaited first.
  const titles = await page.getByRole('article').evaluateAll((all) => all.map((one) => one.ariaLabel));
  expect(titles.slice(0, 3)).toEqual([TODAY, SECOND, 'Three Quiet Hours']);
  await card(page, SECOND).getByText('COMMUNITY POLL').waitFor();
  await card(page, 'Three Quiet Hours').getByText('Key Takeaways').waitFor();
  await card(page, 'Three Quiet Hours').getByText('from Three Quiet Hours').waitFor();

  await scrollTo(page, "Life isn't about endless scrolling.");
  await page.getByText('Pick a session and grow!').waitFor();

  // The times add up: 22 hours, then 46. The first is less than a full day and still has to bring
  // a new session, so the date decides and not the hours passed.
  for (const [away, title] of [
    [22 * HOUR_MS, 'The Price of Maybe'],
    [DAY_MS, 'Letting Good News In'],
  ] as const) {
    await putAway(away);
    await card(page, title).getByText("TODAY'S KELO SESSION").waitFor();
    await page.mouse.wheel(0, 596);
    // Any element scrolled past 500 pixels will do. It shows that the renewed feed still moves
    // under the wheel.
    await page.waitForFunction(() => [...document.querySelectorAll('*')].some((one) => one.scrollTop > 500));
  }
});

test('the banner leads through the first steps', async ({ page }) => {
  // Each text is the banner's next request and appears after the step before it, so the steps
  // can't change places: scroll on, vote, scroll back, read.
  await page.getByText('Swipe down to see the next session').waitFor();
  await page.mouse.move(6, 300);
  await page.mouse.wheel(0, 596);
  await page.getByText('Answer the community poll').waitFor();
  await press(page, SECOND, 'Letting people down');
  await page.getByText('Read the Key Takeaways').waitFor();
  await page.mouse.wheel(0, -596);
  await press(page, TODAY, 'Read');
  await page.getByText("You're all set", { exact: true }).waitFor();
  // The banner has to leave by itself; nothing is pressed to close it.
  await page.getByText("You're all set").waitFor({ state: 'detached' });
});

test('an expert who waits for a lesson to end says nothing beneath the player', async ({ page }) => {
  const player = page.getByRole('region', { name: 'Player' });
  // Counts a video only if it runs with sound, so a muted one playing in a card is no talking.
  const isTalking = () =>
    page.evaluate(() =>
      [...document.querySelectorAll('video')].some(({ paused, muted }) => !paused && !muted),
    );
  await press(page, TODAY, 'Play Now');
  await player.getByRole('button', { name: 'Pause' }).waitFor();
  await player.getByRole('button', { name: 'Back', exact: true }).click();
  await page.mouse.move(6, 300);
  // Turns the wheel and looks again until an expert's card fills the view. The look itself may
  // take just 1 ms, so a miss leads straight to the next turn.
  await expect(async () => {
    await page.mouse.wheel(0, 596);
    // Where the list comes to rest.
    await page.waitForTimeout(800);
    await expect(page.getByRole('button', { name: /, by / }).first()).toBeInViewport({
      ratio: 0.8,
      timeout: 1,
    });
  }).toPass();
  await page.getByRole('button', { name: /^Open player/ }).click();
  await player.getByRole('button', { name: 'Pause' }).click();
  await player.getByRole('button', { name: 'Play', exact: true }).waitFor();
  // Silence can't be waited for. The second gives a video beneath the player time to start if it
  // were going to, and only then is it checked.
  await page.waitForTimeout(1000);
  expect(await isTalking()).toBe(false);
  await player.getByRole('button', { name: 'Back', exact: true }).click();
  // With the player closed and the lesson paused, the expert has to begin. This also proves that
  // the silence before was not for lack of a video.
  await expect.poll(isTalking).toBe(true);
});

test('a vote shows the shares, counts once and is still there after a reload', async ({ page, backend }) => {
  const poll = card(page, SECOND);
  await poll.getByRole('button', { name: 'Letting people down', exact: true }).click();
  await poll.getByRole('button', { name: /^Letting people down, \d+%, your answer$/ }).waitFor();
  await poll.getByText(/^Based on .+ member answers$/).waitFor();
  await poll.getByText('Do you agree with:').waitFor();
  // The other answer is disabled, so a second vote can't be cast.
  await expect(poll.getByRole('button', { name: /^Missing out/ })).toBeDisabled();
  await expect.poll(() => backend.store.get('votes/lesson-saying-no_member-established')).toBeTruthy();

  await page.reload();
  await card(page, SECOND)
    .getByRole('button', { name: /your answer$/ })
    .waitFor();
  // The wait above is content with the first match; the count makes sure that just one answer is
  // marked.
  await expect(card(page, SECOND).getByRole('button', { name: /your answer$/ })).toHaveCount(1);
});

test('a vote that is refused is taken back', async ({ page, backend }) => {
  const option = card(page, SECOND).getByRole('button', { name: /^Missing out/ });
  await option.waitFor();
  // Set only once the poll is on screen. The answer is then marked and must lose its mark again
  // when the backend refuses.
  backend.switches.set('fail:submitPollAnswer', true);
  await option.click();
  await page.getByText('Could not submit your answer. Please try again.').waitFor();
  await card(page, SECOND)
    .getByRole('button', { name: /your answer$/ })
    .waitFor({ state: 'detached' });
  await expect(option).toBeEnabled();
});

test('comments and replies reach the discussion', async ({ page, backend }) => {
  const today = card(page, TODAY);
  await press(page, TODAY, '8 comments');
  await today.getByText('8 comments').last().waitFor();

  const composer = today.getByPlaceholder('Add a comment…');
  // Spaces alone must not be sent. If they were, the count below would reach 10 in place of 9.
  await composer.fill('   ');
  await composer.press('Enter');
  await composer.fill('Hello');
  // Spoils a single write, so the second Send works without the switch being reset. The text must
  // stay in the field in between.
  backend.switches.set('social-next-write-fails', true);
  await press(page, TODAY, 'Send');
  await page.getByText('Could not post your comment. Please try again.').waitFor();
  await expect(composer).toHaveValue('Hello');

  await press(page, TODAY, 'Send');
  await today.getByText('Hello', { exact: true }).first().waitFor();
  await today.getByText('9 comments').last().waitFor();
  await today.getByText('now', { exact: true }).waitFor();
  await expect(composer).toHaveValue('');

  await today.getByText('Ana Ruvelle').first().waitFor();
  // nth counts from 0, so this is the second Reply button. The placeholder with Ana's name then
  // confirms whose comment it belongs to.
  await today.getByRole('button', { name: 'Reply', exact: true }).nth(1).click();
  await today.getByPlaceholder('Reply to Ana…').fill('So was I');
  await today.getByPlaceholder('Reply to Ana…').press('Enter');
  await today.getByText('So was I').first().waitFor();
});

test('the discussion comes back with the members’ network', async ({ context, backend }) => {
  // The page of the other tests is already loaded when they begin. This one has to load with the
  // switch set, so it is opened here.
  const page = await context.newPage();
  backend.switches.set('social-token-off', true);
  await page.goto('/');
  await press(page, TODAY, /comments?$/);
  await card(page, TODAY).getByText("Couldn't load comments right now.").waitFor();
  backend.switches.set('social-token-off', false);
  await press(page, TODAY, 'Try again');
  await card(page, TODAY).getByText('Ana Ruvelle').first().waitFor();
});

test('a session is saved, taken off the list again, and swiped away', async ({ page }) => {
  await press(page, TODAY, 'Save');
  await page.getByText('Saved to your list').waitFor();
  await press(page, TODAY, 'Save');
  await page.getByText('Removed from your list').waitFor();

  // Not far enough: it comes back, and the button under the pointer was not pressed.
  await drag(page, TODAY, -90);
  await card(page, TODAY).waitFor();
  // Counted only after the card is back, since a press by mistake would have opened the player by
  // then.
  expect(await page.getByRole('region', { name: 'Player' }).count()).toBe(0);
  // 200 pixels are enough where 90 were not, so the limit lies somewhere between.
  await drag(page, TODAY, -200);
  await card(page, TODAY).waitFor({ state: 'detached' });
  await card(page, SECOND).waitFor();
});

test('the session after one that was swiped away stays, whatever is loaded in its place', async ({
  page,
}) => {
  await scrollTo(page, 'First Vote');
  // scrollTo may stop while the text is still below the window, and a drag needs the card in view.
  await page.getByText('First Vote').scrollIntoViewIfNeeded();
  await drag(page, 'First Vote', -200);
  // An older daily session, which belongs above new ones.
  await card(page, 'Sleep Like It Matters').waitFor();
  // The older session is inserted above, which would push the next one down. It must still be at
  // least nine tenths in view.
  await expect(card(page, 'Nothing to Answer')).toBeInViewport({ ratio: 0.9 });
});

test('a session that was swiped away never comes back, though the backend hears of it later', async ({
  page,
  backend,
}) => {
  // The backend refuses to record the swipe, so at first the device alone knows of it.
  backend.switches.set('fail:recordHomeFeedEvent', true);
  await scrollTo(page, 'First Vote');
  await page.getByText('First Vote').scrollIntoViewIfNeeded();
  await drag(page, 'First Vote', -200);
  await card(page, 'First Vote').waitFor({ state: 'detached' });

  const dismissed = () =>
    backend.store.get<{ dismissedLessons: string[] }>('members/member-established')?.dismissedLessons;
  expect(dismissed()).not.toContain('lesson-first-vote');
  backend.switches.clear();
  await page.reload();
  // Going as far as the session that follows makes sure the feed has loaded past the place where
  // the dismissed one would be.
  await scrollTo(page, 'Nothing to Answer');
  await expect(card(page, 'First Vote')).toHaveCount(0);
  // After the switches are cleared and the page is reloaded, the dismissal has to arrive without
  // another swipe.
  await expect.poll(dismissed).toContain('lesson-first-vote');
});

test('at a start the picture on top comes before the feed that shows it', async ({ page }) => {
  // The reload has to find what the feed keeps under this prefix, so it waits until an entry is
  // there.
  await page.waitForFunction(() => Object.keys(localStorage).some((key) => key.startsWith('feed-top:')));
  // Takes effect at the next load and runs before the page's own scripts, so the first picture
  // can't appear unnoticed.
  await page.addInitScript(() =>
    new MutationObserver((_, watch) => {
      // Marks the first moment an image is in the document, then stops, so later changes don't add
      // marks.
      if (!document.querySelector('img')) return;
      performance.mark('shown');
      watch.disconnect();
    }).observe(document, { childList: true, subtree: true }),
  );
  await page.reload();
  await card(page, TODAY).locator('img').first().waitFor();
  const [asked, shown] = await page.evaluate(() => {
    const address = document.querySelector('img')!.src;
    // The picture's entry is found by its full address and starts when the browser asks for it.
    // Asked at 100 ms and shown at 400 ms would pass; a picture first requested by its own element
    // would not.
    return [address, 'shown'].map((name) => performance.getEntriesByName(name)[0].startTime);
  });
  expect(asked).toBeLessThan(shown);
});

test.describe(() => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the smallest phone has room for the brand, a long streak and the account', async ({
    context,
    backend,
  }) => {
    const path = 'profiles/member-established';
    const profile = backend.store.get<{ stats: object }>(path)!;
    // Copies the profile and its statistics and replaces only the streak. It is stored before the
    // page opens, so the first load already shows 24.
    backend.store.set(path, { ...profile, stats: { ...profile.stats, dailyStreak: 24 } });
    const page = await context.newPage();
    await page.goto('/');
    await page.getByLabel('Daily streak: 24').waitFor();
    await expect(page.getByText('KELO', { exact: true }).first()).toBeInViewport({ ratio: 1 });
    const { x, width } = (await page.getByRole('button', { name: 'Account' }).boundingBox())!;
    // The button's right edge must stay more than 20 pixels away from the edge of the 320 pixel
    // window.
    expect(x + width).toBeLessThan(300);
  });

  test('there a drawer opens with its first line, wherever it was left', async ({ page }) => {
    const title = page.getByText("NORA'S GROWTH");
    const open = () => page.getByRole('button', { name: /^LVL/ }).click();
    await open();
    await expect(title).toBeInViewport();
    // Puts the mouse over the drawer, so the wheel scrolls its content and not the feed.
    await page.getByText('Complete 3 sessions').hover();
    await page.mouse.wheel(0, 400);
    await expect(title).not.toBeInViewport();
    await page.goBack();
    // The drawer must count as closed before it is opened again, or the next click could meet one
    // that is still closing.
    await expect(page.getByRole('button', { name: /^LVL/, expanded: false })).toBeVisible();
    await open();
    await expect(title).toBeInViewport();
  });
});
