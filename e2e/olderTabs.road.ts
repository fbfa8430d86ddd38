/*
 * Covers the older tabs and the players reached from them: going back through the tabs, colours,
 * reactions, notes, paused or unplayable videos, and the older settings. Tests that take context
 * open a page of their own and choose where it starts; the others begin at the address set for
 * them. Several compare the page with the backend's store, because a message on the screen alone
 * does not show what was saved.
 */
import type { Page } from '@playwright/test';

import type { Fields } from '../backend/store';
import { expect, nothingOpen, test } from './harness';
import { button, reached } from './steps';

test.use({ as: 'Nora Ellenby', address: '/App' });

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** The first lesson of the first mentor, in the older player. */
async function playMentor(page: Page) {
  // Loads the page anew each time, so a second call also shows what outlives a reload.
  await page.goto('/App/Experts');
  await button(page, 'Play').first().click();
  await page.getByRole('heading', { name: 'Who Is It For' }).waitFor();
}

test('the older tabs keep their place, and lead back to the home beneath them', async ({ page }) => {
  await page.getByRole('heading', { name: 'For Nora' }).waitFor();
  for (const [name, section] of [
    ['Experts', 'Trending mentors'],
    ['Library', 'One for every pillar'],
  ]) {
    await tab(page, name).click();
    await page.getByRole('heading', { name: section }).waitFor();
  }
  await button(page, 'Emotional').waitFor();

  await tab(page, 'For you').click();
  await button(page, 'Account').click();
  await page.getByRole('heading', { name: 'Nora Ellenby' }).waitFor();
  // Back leaves the account for the home. The next step back already leads to RedesignPreview, so
  // going through Experts and Library must not add steps of its own.
  await page.goBack();
  await page.getByRole('heading', { name: 'For Nora' }).waitFor();
  await page.goBack();
  await page.waitForURL('**/RedesignPreview');
});

test('the network is as dark as the older tabs around it', async ({ context }) => {
  const page = await context.newPage();
  // Set before the page loads, so that it starts under a light system setting and still has to
  // come out dark.
  await page.emulateMedia({ colorScheme: 'light' });
  await page.goto('/App/Network');
  await page.waitForFunction(() => {
    const texts = [...document.querySelectorAll('[dir=auto]')];
    const post = texts.find(({ textContent }) => textContent?.startsWith('Good morning from the slow train'));
    // Light text stands for a dark ground: each colour part must be 200 or more, so rgb(235, 235,
    // 235) passes and rgb(20, 20, 20) does not. Until the post is there the result is falsy and
    // the wait goes on.
    return post && /^rgb\(2\d\d, 2\d\d, 2\d\d\)$/.test(getComputedStyle(post).color);
  });
});

test('the post of a session opens it where the member is', async ({ context }) => {
  const page = await context.newPage();
  await page.goto('/App/Network');
  // The text is there twice: a hidden copy of it is measured.
  await page.getByText('Today’s session is open: Small Steps, Long Roads.').last().click();
  await button(page, 'Forward 15 seconds').waitFor();
  await reached(page, 1);
});

test('who likes a lesson is asked for a review, once', async ({ context, backend }) => {
  const page = await context.newPage();
  await playMentor(page);
  const question = page.getByText('Your review would make a huge difference!');
  await button(page, 'Like').click();
  await question.waitFor();
  await button(page, 'Leave a Review').waitFor();
  await button(page, 'Maybe Later').click();
  await question.waitFor({ state: 'detached' });

  await button(page, 'Next lesson').click();
  await page.getByRole('heading', { name: 'The Promise in One Line' }).waitFor();
  await button(page, 'Love it').click();
  await page.getByRole('button', { name: 'Love it', pressed: true }).waitFor();
  await expect(() => {
    // The button says 'Love it', but the stored reaction is called superLike.
    const reactions = backend.store.list('lessonReactions').map(({ data }) => data?.reaction);
    expect(reactions).toContain('superLike');
  }).toPass();
  // count does not wait, so it is read only after the reaction has been stored, when the question
  // has had its chance to appear.
  expect(await question.count()).toBe(0);
});

test.describe(() => {
  test.use({ as: 'Iris Tavenor' });

  test('a note begun in the player stands on its card', async ({ context }) => {
    const page = await context.newPage();
    await playMentor(page);
    await button(page, 'Add to your notes').first().click();
    const note = page.getByRole('textbox', { name: 'Note' });
    await note.waitFor();
    // The new line is added to the text that the note already holds, since fill replaces
    // everything in the box.
    const taken = await note.inputValue();
    await note.fill(`${taken}\nMine, too`);
    await button(page, 'Back').last().click();
    await page.getByText('Update your notes').waitFor();
    // After a reload nothing is left in the page's memory, so the button's new wording must come
    // from what was saved.
    await page.reload();
    await playMentor(page);
    await page.getByText('Update your notes').waitFor();
  });
});

test('a paused video stays paused when it is wound', async ({ page }) => {
  // The first one is today's session, which is no video.
  await button(page, 'Play now').nth(1).click();
  await reached(page, 1);
  // While it plays, the controls go by themselves.
  await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
  const show = button(page, 'Show controls');
  // The controls may be showing or hidden, and first keeps the wait valid if both buttons are
  // found.
  await button(page, 'Play').or(show).first().waitFor();
  if (await show.isVisible()) await show.click();
  await button(page, 'Forward 15 seconds').click();
  // From second 1 a skip of 15 leads to 16.
  await reached(page, 16);
  await button(page, 'Play').waitFor();
  // The button could say Play while the video runs, so the element is asked as well.
  expect(await page.locator('video').evaluate((video: HTMLVideoElement) => video.paused)).toBeTruthy();
});

test.describe(() => {
  // Nobody is signed in beforehand, because this test logs in through the form.
  test.use({ as: undefined, address: '/' });

  test('a video that can’t be played keeps its place', async ({ page, backend }) => {
    const begun = () => {
      const states = backend.store.get('profiles/member-paths')?.lessonPlaybackStates as Fields[];
      return states.find(({ linkedContentId }) => linkedContentId === 'lesson-doors-4')?.progress;
    };
    const before = begun();
    // Without a place to begin with, the comparison at the end would hold for undefined on both
    // sides and prove nothing.
    expect(before).toBeTruthy();
    await button(page, 'Log in').click();
    await page.getByLabel('Your email').fill('felix.amberdon@example.com');
    await page.getByLabel('Password', { exact: true }).fill('kelo-demo');
    await button(page, 'Log in').last().click();
    await page.waitForURL('**/RedesignPreview');
    await nothingOpen(page);
    // Set only after the login, just before the page that leads to the video is loaded.
    backend.switches.set('media-dead', true);
    await page.goto('/App');
    await button(page, 'Play: A Sign People Can Read').click();
    await button(page, 'OK').click();
    // Winding a video that never played must not count as progress; the stored place is compared
    // below.
    await button(page, 'Forward 15 seconds').click();
    await button(page, 'Back').click();
    await page.getByRole('heading', { name: 'For Felix' }).waitFor();
    expect(begun()).toBe(before);
  });
});

test.describe(() => {
  test.use({ address: '/Settings' });

  test('testers are told what was reset', async ({ page, backend }) => {
    const reset = async () => {
      await button(page, 'Reset growth paths').click();
      await button(page, 'Yes').click();
    };
    backend.switches.set('refuse-writes:profiles', true);
    await reset();
    await page.getByText('Something went wrong. Please try again.').waitFor();
    // The refused write must be told as a failure and leave the paths as they were. Only the
    // second try, with writes allowed again, may remove them.
    expect(backend.store.get('profiles/member-established')?.learningPaths).toBeTruthy();
    backend.switches.set('refuse-writes:profiles', false);
    await reset();
    await page.getByText('Growth path was reset').waitFor();
    expect(backend.store.get('profiles/member-established')?.learningPaths).toBe(undefined);
  });

  test('an account is edited, and left, in the older settings', async ({ page }) => {
    await button(page, 'Edit account details').click();
    await page.getByRole('textbox', { name: 'First name' }).fill('Nonna');
    await page.getByRole('radio', { name: '35-44' }).click();
    // The choice has to show as taken before the page is left by its address.
    await page.getByRole('radio', { name: '35-44', checked: true }).waitFor();
    await page.goto('/Account');
    await page.getByRole('heading', { name: 'Nonna Ellenby' }).waitFor();
    await button(page, 'Settings').click();
    await button(page, 'Logout').click();
    await button(page, 'Start your growth journey').waitFor();
  });
});
