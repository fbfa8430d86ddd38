/*
 * Tries the older library as Nora Ellenby: search, collections with their notes, a download,
 * filters, saved lists and the whole lists behind each section. Two further blocks start
 * elsewhere, one with a new member's first home and one with a discussion on the home page. Lists
 * that load in parts are walked with scrollTo, which pulls the last drawn row into view until the
 * wanted thing appears. Changes are checked on the page and, where saving matters, in the
 * backend's store.
 */
import type { Locator, Page } from '@playwright/test';

import type { Fields } from '../backend/store';
import { expect, test } from './harness';
import { button, openTab } from './steps';

test.use({ as: 'Nora Ellenby', address: '/App/Library' });

/** Only what lies near the screen is drawn, so the end of a list comes closer step by step. */
async function scrollTo(wanted: Locator, rows: Locator) {
  // After 200 steps the loop ends without a word, and the waitFor below is what fails the test.
  for (let steps = 0; steps < 200 && !(await wanted.isVisible()); steps++)
    // A row may be drawn anew meanwhile: the next step finds it again.
    await rows
      .last()
      .scrollIntoViewIfNeeded({ timeout: 5000 })
      .catch(() => {});
  await wanted.waitFor();
}

/** Opens the library's search and writes in it. */
async function search(page: Page, words: string) {
  // The first field only opens the search; the words go into a second one with another
  // placeholder.
  await page.getByPlaceholder('What do you want to learn today?').click();
  await page.getByPlaceholder('Enter at least 3 letters to search').fill(words);
}

test('the library is searched page by page', async ({ page }) => {
  // Two letters are below the least of three, so the page still shows its invitation and no
  // results.
  await search(page, 'mo');
  await page.getByText('Explore the Kelo library').waitFor();
  const field = page.getByPlaceholder('Enter at least 3 letters to search');
  await field.fill('momentum');
  await page.getByText('20 results found').waitFor();
  // The count names what has been loaded so far: 20 at first, 45 once scrolling has brought in the
  // rest.
  await scrollTo(page.getByText('45 results found'), button(page, /^Momentum for/));
  await page.getByText('Loading more...').waitFor({ state: 'detached' });

  await field.fill('zzzz');
  await page.getByText("No results for 'zzzz'").waitFor();
  await button(page, 'Back').click();
  await page.getByRole('heading', { name: 'One for every pillar' }).waitFor();
});

test('a collection shows its lessons, and the notes on them as they are written', async ({
  page,
  backend,
}) => {
  // Reads the store anew at each call, as polling needs; a list kept in a variable would never
  // change.
  const saved = () => (backend.store.get('profiles/member-established') as Fields)?.savedItems as string[];
  await search(page, 'calm under');
  await button(page, 'Calm Under Pressure').click();

  await button(page, 'READ MORE').click();
  await button(page, 'READ LESS').waitFor();
  await button(page, 'Add to my list').click();
  await page.getByText('Added to my list').waitFor();
  // The message can come before the write has arrived, so the store is polled and not read once.
  await expect.poll(saved).toContain('course-calm');
  await button(page, 'Remove from my list').click();
  await page.getByText('Removed from my list').waitFor();
  // The answer is turned into true or false first, and polling goes on until the id is gone from
  // the list.
  await expect.poll(() => saved().includes('course-calm')).toBeFalsy();

  await openTab(page, 'Q&A');
  // Waiting for the second match proves that at least two answers are listed.
  await button(page, /^Maya Answers/)
    .nth(1)
    .waitFor();
  await openTab(page, 'Notes');
  await button(page, /One breath before I answer/).click();
  await page.getByRole('textbox', { name: 'Note' }).fill('Two breaths, then.');
  await button(page, 'Back').last().click();
  await button(page, /Two breaths, then/).waitFor();

  await openTab(page, 'Lessons');
  await button(page, 'The Pause Before').click();
  await page.getByRole('heading', { name: 'The Pause Before' }).waitFor();
});

test('a lesson’s download can be stopped', async ({ page, backend }) => {
  await button(page, 'Financial').click();
  // Has to be set before the tap, so that the download lasts long enough to be seen and stopped.
  backend.switches.set('media-slow', true);
  await button(page, /^Download /)
    .first()
    .click();
  await page.getByRole('progressbar', { name: 'Downloading' }).waitFor();
  await button(page, /^Stop downloading /).click();
  await page.getByText('Are you sure you want to stop downloading this lesson?').waitFor();
  await button(page, 'Stop').click();
  await button(page, /^Stop downloading /).waitFor({ state: 'detached' });
});

test('a bundle is narrowed down, and a lost answer changes nothing', async ({ page, backend }) => {
  // Without pressed the chip is found in either state; true or false finds it only in that state,
  // which makes the lookup a check of the filter.
  const chip = (name: string, pressed?: boolean) => page.getByRole('button', { name, exact: true, pressed });
  await search(page, 'growth shelf');
  await button(page, 'The Growth Shelf').click();
  await page.getByRole('heading', { name: 'Browse by interest and expertise' }).waitFor();
  const card = button(page, 'Energy Before Effort');
  const other = button(page, 'Calm Under Pressure');
  await other.waitFor();
  await chip('Advanced').click();
  // The card that disappears shows that the filter worked; the one that stays shows that the list
  // was not simply emptied.
  await other.waitFor({ state: 'detached' });
  await card.waitFor();

  backend.switches.set('fail:getContentGroupData', true);
  await chip('Beginner').click();
  await page.getByText('Something went wrong. Please try again.').waitFor();
  // The tap on Beginner failed, so Advanced must still be pressed and its card still be there.
  // Chips and list may not tell different stories.
  await chip('Advanced', true).waitFor();
  await card.waitFor();

  backend.switches.set('fail:getContentGroupData', false);
  await chip('Beginner').click();
  await other.waitFor();
  await chip('Advanced', false).waitFor();

  const place = async () => (await chip('Physical').boundingBox())!.y;
  await page.mouse.move(200, 500);
  // Scrolls by just the distance that puts the chip 150 pixels from the top: from 600 the wheel
  // turns 450.
  await page.mouse.wheel(0, (await place()) - 150);
  // Scrolling needs a moment to settle, so the place is measured again until it is less than a
  // pixel off.
  await expect(async () => expect(Math.abs((await place()) - 150)).toBeLessThan(1)).toPass();
  const before = await place();
  await chip('Physical').click();
  await page.getByText('There are no Collections in this bundle that match the filters').waitFor();
  // An empty result makes the page shorter, which could pull the chip away from under the finger.
  // The place must be exactly the one measured before the tap.
  expect(await place(), 'where the finger is').toBe(before);
});

test.describe(() => {
  test.use({ address: '/SavedSeeAll' });

  test('what is taken off the list is gone on the way back', async ({ page, backend }) => {
    await page.getByRole('heading', { name: 'Favourite sessions' }).waitFor();
    await button(page, 'The Window Seat').click();
    await button(page, 'Remove from my list').click();
    await page.getByText('Removed from my list').waitFor();
    await button(page, 'Back').last().click();
    await button(page, 'The Window Seat').waitFor({ state: 'detached' });

    // From here the list can't be read again, so the Weekend Basket has to go by what the page
    // itself knows, while the other saved sections stay.
    backend.switches.set('fail:getFavoriteContent', true);
    await button(page, 'Weekend Basket').click();
    await button(page, 'Remove from my list').click();
    await button(page, 'Back').last().click();
    await page.getByText("Couldn't load all of your list. Tap to try again.").waitFor();
    await button(page, 'Weekend Basket').waitFor({ state: 'detached' });
    await page.getByRole('heading', { name: 'Saved collections' }).waitFor();
  });
});

test('the library’s sections lead to their whole lists', async ({ page }) => {
  const all = (section: string) => button(page, `All: ${section}`);
  const open = async (section: string) => {
    // Headings serve as the rows here: bringing the last one into view draws the next section.
    await scrollTo(all(section), page.getByRole('heading'));
    await all(section).click();
  };
  await page.getByRole('heading', { name: 'One for every pillar' }).waitFor();
  await open('Saved');
  await all('Favourite sessions').click();
  await button(page, /River, Wide/)
    .last()
    .waitFor();
  // The lists were opened one upon the other, so it takes two steps back to reach the library.
  await button(page, 'Back').last().click();
  await button(page, 'Back').last().click();
  await open('Live evenings');
  await page.getByText('The next live evening will be announced here').last().waitFor();
  await page.getByText('No content found').waitFor({ state: 'detached' });
});

test.describe(() => {
  test.use({ scenario: 'new-member', as: 'Iris Tavenor', address: '/LimitedHome' });

  test('a new member’s first home gives way once a lesson was heard', async ({ page, backend }) => {
    await page.getByRole('heading', { name: 'Selected For You' }).waitFor();
    await button(page, /^A Good Place to Begin/).waitFor();
    await button(page, /^Keep the Promise Small/).click();
    await button(page, 'Not now').click();
    await page.waitForURL('**/RedesignPreview');
    // Opening the lesson and declining the offer is enough to end the first home. The store
    // follows a little later, hence the retries.
    await expect(() => {
      const { onboarding } = backend.store.get('profiles/member-new') as Fields;
      const { limited_home_active: isActive, onboardingCompleted } = onboarding as Fields;
      // onboardingCompleted is stored as the text 'true'; a real true would not be equal to it.
      expect([isActive, onboardingCompleted]).toEqual([false, 'true']);
    }).toPass();
  });
});

test.describe(() => {
  test.use({ address: '/App' });

  test('a discussion opens the network on it, and the tab leads back to its home', async ({ page }) => {
    const tab = (name: string) => page.getByRole('tab', { name, exact: true });
    await page.getByRole('heading', { name: 'For Nora' }).waitFor();
    const card = button(page, /Good morning from the slow train/);
    await scrollTo(card, page.getByRole('heading'));
    await card.click();
    const post = page.getByPlaceholder('Say something valuable...');
    await post.waitFor();

    await tab('Library').click();
    await tab('Network').click();
    // The heading shows that the tab opens the network's home, although a post was the last thing
    // open there.
    await page.getByRole('heading', { name: 'Network' }).waitFor();
    await tab('For you').click();
    // The same card must open its post a second time, after the network has gone back to its home.
    await card.click();
    await post.waitFor();
  });
});
