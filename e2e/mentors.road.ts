/*
 * Follows a member from the tab of mentors into search, courses, boards and the player, and back
 * again. The steps act on the page, while the backend object serves to change stored data, hold
 * back or refuse answers, and read what was saved. Several tests are about time: they stop
 * requests at a gate, look at the page meanwhile, and then let them go. The helpers end with a
 * wait for a text of the page they open, so that the next step does not act on the page before it.
 */
import type { Page, Request } from '@playwright/test';

import { expect, nothingOpen, test } from './harness';
import { openProfileList, openTab, press } from './steps';

test.use({ as: 'Nora Ellenby' });

const SEARCH = 'What do you want to learn today?';

async function openMentors(page: Page) {
  await openTab(page, 'Mentors');
  await page.getByText('Trending right now').waitFor();
}
const openAda = async (page: Page) => {
  await press(page, 'Clear Offers, with Ada Fenmoor');
  await page.getByText('CREATED BY').waitFor();
};
/**
 * Looks inside the player, because the same title may also stand on the page beneath it.
 */
const inPlayer = (page: Page, title: string) =>
  page.getByRole('region', { name: 'Player' }).getByRole('heading', { name: title }).waitFor();

test('the tab shows who teaches, what is trending and what was begun', async ({ page, backend }) => {
  await openMentors(page);
  await page.getByLabel(SEARCH).waitFor();
  await page.getByRole('radio', { name: 'New & For you', checked: true }).waitFor();
  const trending = page.getByLabel('Trending right now');
  await trending.getByRole('button', { name: /^Resume · Lesson 3: Clear Offers/ }).waitFor();
  await page.getByText('Explore all 12 experts').waitFor();
  await page.getByText('33% complete · 4 lessons left').waitFor();
  await page.getByText('Completed · 3 lessons').waitFor();
  await page.getByText('Your board of advisers').waitFor();

  await press(page, /^Resume: Ada Fenmoor/);
  await inPlayer(page, 'Offers in Plain Words');
  // The whole document is put back with one lesson more, so its other fields have to be copied.
  // With lesson 3 finished, the course must offer lesson 4 once the player is closed, without a
  // reload.
  const nora = backend.store.get<{ finishedLessons: string[] }>('profiles/member-established')!;
  const finishedLessons = [...nora.finishedLessons, 'lesson-offers-3'];
  backend.store.set('profiles/member-established', { ...nora, finishedLessons });
  await page
    .getByRole('region', { name: 'Player' })
    .getByRole('button', { name: 'Back', exact: true })
    .click();
  await trending.getByRole('button', { name: /^Resume · Lesson 4: Clear Offers/ }).waitFor();
});

test('whoever comes back from a list finds the courses as they were', async ({ page, backend }) => {
  await openMentors(page);
  const resume = page.getByRole('button', { name: /^Resume · Lesson 3: Clear Offers/ }).first();
  await resume.waitFor();
  await press(page, 'All boards');
  // Switched on after the courses were shown once. If the tab needed a new answer from this call,
  // the resume button would not come back; it has to be drawn from what is already there.
  backend.switches.set('hang:getContinueWatching', true);
  await press(page, 'Back');
  await resume.waitFor();
});

test('a search finds mentors, courses and sessions', async ({ page }) => {
  await openMentors(page);
  const field = page.getByLabel(SEARCH);
  await field.fill('offers');
  await page.getByText('Best Match').waitFor();
  await page.getByText('with Ada Fenmoor').waitFor();
  await page.getByText('Courses', { exact: true }).waitFor();
  await press(page, 'Play Offers in Plain Words');
  await inPlayer(page, 'Offers in Plain Words');
  await page
    .getByRole('region', { name: 'Player' })
    .getByRole('button', { name: 'Back', exact: true })
    .click();

  // A mentor who is found but has no lessons gets a different message from a word that matches
  // nothing, which the next search checks.
  await field.fill('bruno');
  await page.getByText('No lessons yet').waitFor();
  await field.fill('zzzz');
  await page.getByText('No mentors match “zzzz”. Try another word.').waitFor();
  await press(page, 'Clear search');
  await page.getByText('Trending right now').waitFor();
});

test('a course goes on where one stopped, and has shorts beside its lessons', async ({ page }) => {
  await openMentors(page);
  await openAda(page);
  await page.getByText('6 lessons').waitFor();
  await page.getByRole('button', { name: 'Resume · Lesson 3', exact: true }).waitFor();
  await page.getByText('BONUS').waitFor();
  await page.getByText('2 short sessions').waitFor();

  // These are the tabs within the course, pressed with the same step as the main ones.
  await openTab(page, 'Shorts');
  await page.getByText('Q&A').waitFor();
  await press(page, 'Who would you rather not serve?');
  const clips = page.getByRole('dialog');
  const chosen = clips.getByText('Who would you rather not serve?');
  await expect(chosen).toBeInViewport();
  // Turns the screen on its side and back. The height of a clip changes with it, so a scroll
  // position that merely stayed the same could show a different one.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(chosen).toBeInViewport();
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(chosen).toBeInViewport();
  await clips.getByRole('button', { name: 'Close' }).click();
  await clips.waitFor({ state: 'detached' });

  await openTab(page, 'Notes');
  await press(page, 'Play The Promise in One Line');
  await inPlayer(page, 'The Promise in One Line');
});

test('what was seen once is there with the first frame', async ({ page }) => {
  await openMentors(page);
  // Computed style gives the opacity as a string, and a picture that is still fading in has a
  // value below 1.
  const isShown = (picture: Element) => getComputedStyle(picture).opacity === '1';
  const portrait = page.getByLabel('Mentors', { exact: true }).locator('img').first();
  await expect.poll(() => portrait.evaluate(isShown)).toBe(true);
  await openTab(page, 'Journal');
  // The tab must be gone from the document before the garbage collection, since a picture in use
  // would not be dropped.
  await portrait.waitFor({ state: 'detached' });
  // The browser drops pictures from its memory that nobody holds.
  await page.requestGC();
  // Click and observation run in one call inside the browser. With separate calls, frames could
  // pass between them, and the first one with the picture would be missed.
  const first = await page.evaluate(async () => {
    document.querySelector<HTMLElement>('[role=tab][aria-label=Mentors]')!.click();
    for (;;) {
      // Looks once per frame and returns at the first that has the picture. If none comes, the
      // loop goes on until the test runs out of time.
      await new Promise(requestAnimationFrame);
      const picture = document.querySelector<HTMLImageElement>('[aria-label=Mentors] img');
      if (picture) return { isLoaded: picture.complete, opacity: getComputedStyle(picture).opacity };
    }
  });
  expect(first).toEqual({ isLoaded: true, opacity: '1' });
});

test('a course opens on one picture, and is white down to the lower edge', async ({ page }) => {
  await page.emulateMedia({ colorScheme: 'light' });
  await openMentors(page);
  // A gate for the requests. The promise runs its function at once, so letGo is the real release
  // before anything can call it; the empty function satisfies the type until then.
  let letGo = () => {};
  const isLeft = new Promise<void>((resolve) => (letGo = resolve));
  await page.route('**/documents*', async (route) => {
    // Requests for documents stop here until the gate opens, so the course is first drawn without
    // their answers.
    await isLeft;
    await route.continue();
  });
  await openAda(page);
  const picture = page.locator('img').filter({ visible: true }).first();
  // The source is read while the answers are held and compared after they have arrived: the
  // picture must not be exchanged for another in between.
  const before = await picture.getAttribute('src');
  letGo();
  await page.getByRole('button', { name: 'Resume · Lesson 3', exact: true }).waitFor();
  expect(await picture.getAttribute('src')).toBe(before);

  // A strip of 6 by 2 pixels near the left edge. With a height of 844, the strips start at 841 and
  // 422; equal image bytes mean that the colour at the lower edge is the one in the middle.
  const strip = (y: number) => page.screenshot({ clip: { x: 1, y, width: 6, height: 2 } });
  const { height } = page.viewportSize()!;
  expect((await strip(height - 3)).equals(await strip(height / 2))).toBe(true);
});

test('a saved course stays saved', async ({ page, backend }) => {
  await openMentors(page);
  await openAda(page);
  await press(page, 'Save');
  await page.getByText('Added to my list').waitFor();
  // The button answers before the write is known to have arrived, so the store is polled before
  // the course is left.
  await expect
    .poll(() => backend.store.get<{ savedItems: string[] }>('profiles/member-established')!.savedItems)
    .toContain('course-offers');
  await press(page, 'Back');
  await nothingOpen(page);

  // Drops the state in memory, so that the pressed button and the list have to come from what was
  // stored.
  await page.reload();
  await openMentors(page);
  await openAda(page);
  await page.getByRole('button', { name: 'Save', pressed: true }).waitFor();
  await press(page, 'Back');
  await openProfileList(page, 'My list');
  await page.getByRole('button', { name: 'Open Clear Offers' }).waitFor();
});

test('a board leads through the courses of its mentors', async ({ page }) => {
  await openMentors(page);
  await press(page, 'Resume path: Grow Without Burnout');
  await page.getByText('3 of 9 lessons complete · 3 courses').waitFor();
  await page.getByText('Learn from world-class mentors').waitFor();
  await page.getByText('YOUR PATH').waitFor();
  // Looked up anew at each use, so it still finds the current step after the player was opened and
  // closed.
  const current = page.locator('[aria-current=step]');
  expect((await current.textContent()) ?? '').toMatch(/^Half-Day Fridays.*Current/);

  await press(page, 'Resume');
  await inPlayer(page, 'The Empty Afternoon');
  await page
    .getByRole('region', { name: 'Player' })
    .getByRole('button', { name: 'Back', exact: true })
    .click();

  await current.click();
  await page.getByText('CREATED BY').waitFor();
  // Back from the course must lead to the board it was opened from, and not straight to the tab.
  await page.goBack();
  await page.getByText('YOUR PATH').waitFor();
});

test('a lesson that comes late opens over nothing else', async ({ page }) => {
  await openMentors(page);
  await press(page, 'Resume path: Grow Without Burnout');
  await page.getByText('YOUR PATH').waitFor();

  let letGo = () => {};
  const isLeft = new Promise<void>((resolve) => (letGo = resolve));
  // The documents are asked for by request body, so the address does not tell which are lessons.
  // Requests without a body give undefined, which becomes false.
  const isLesson = (request: Request) => !!request.postData()?.includes('/lessons/');
  await page.route('**/documents*', async (route) => {
    // Holds lessons alone; the course that is opened later can load while the gate exists.
    if (isLesson(route.request())) await isLeft;
    await route.continue();
  });
  // Begun before the press, so that the answer cannot come unnoticed.
  const answered = page.waitForResponse((response) => isLesson(response.request()));
  await press(page, 'Resume');
  await page.getByRole('status', { name: 'Loading' }).waitFor();
  // Leaves while the lesson is still loading; its answer then belongs to a page that is no longer
  // open.
  await page.goBack();
  await page.getByText('Trending right now').waitFor();
  letGo();
  // Without this wait the check for the absent player could pass merely because the lesson had not
  // come yet.
  await answered;
  await openAda(page);
  await expect(page.getByRole('region', { name: 'Player' })).toHaveCount(0);
});

test('what could not be loaded says so, and can be asked for again', async ({ page, backend }) => {
  backend.switches.set('refuse-reads:authors', true);
  backend.switches.set('fail:getMentorBoards', true);
  await openTab(page, 'Mentors');
  await page.getByText("Couldn't load the mentors.").waitFor();
  await page.getByText("Couldn't load your board of advisers.").waitFor();
  backend.switches.clear();
  const again = page.getByRole('button', { name: 'Try again' });
  // Two parts failed, so there are two buttons. Once the first has done its work one is left, and
  // the plain click below, which fails on several matches, is enough.
  await again.first().click();
  await page.getByText('Trending right now').waitFor();
  await again.click();
  await page.getByText('Grow Without Burnout').waitFor();
});

test('where nothing could be loaded, one button asks for all of it', async ({ page, backend }) => {
  backend.switches.set('refuse-reads:authors', true);
  // Together with the refused mentors, this makes the three sources of the tab fail at once. The
  // separate messages must then give way to one, with a single button that brings back what all
  // three supply.
  for (const name of ['getMentorBoards', 'getContinueWatching']) backend.switches.set(`fail:${name}`, true);
  await openTab(page, 'Mentors');
  const again = page.getByRole('button', { name: 'Try again' });
  await page.getByText("Couldn't load the mentors.").waitFor();
  await expect(again).toHaveCount(1);
  await expect(page.getByText('Your board of advisers')).toHaveCount(0);
  backend.switches.clear();
  await again.click();
  for (const text of ['Trending right now', 'Continue watching', 'Grow Without Burnout'])
    await page.getByText(text).waitFor();
});
