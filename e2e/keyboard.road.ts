/*
 * Walks through the application with keys alone: Tab and Shift+Tab move the focus, and Enter,
 * Space and Escape act on what has it. The helpers are bound to one page and share nothing but its
 * focus, so every search starts where the step before it ended and the order of steps matters.
 * After something opens, the tests look for the focus on its heading, and after Escape on the
 * control that opened it. Others check that a focused element is not covered, and that a key press
 * acts once.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from './harness';

test.use({ as: 'Nora Ellenby' });

/**
 * Taken from the signature of getByRole, so that a misspelt role fails in the type check.
 */
type Role = Parameters<Page['getByRole']>[0];

/** Does what somebody does without a mouse, and says where the focus is then. */
function keysOf(page: Page) {
  // A string matches part of the accessible name, without regard to case. Patterns serve where the
  // name holds a changing number or goes on after the title.
  const named = (role: Role, name: string | RegExp) => page.getByRole(role, { name });

  /** Goes on until this has the focus. */
  async function tabTo(wanted: Locator, key = 'Tab') {
    // Collects where the focus went instead, for the message of the error at the end.
    const passed: string[] = [];
    // Until the application is drawn, the Tab key leads nowhere.
    await page.locator('#splash').waitFor({ state: 'detached' });
    // The key is pressed before the focus is compared, so an element that already has the focus is
    // left first and found again only after a full round. The limit ends the search when the
    // target is missing or the focus is caught somewhere. A target reached with the fifth press
    // returns with four names collected.
    for (let step = 0; step < 120; step += 1) {
      await page.keyboard.press(key);
      if (await wanted.and(page.locator(':focus')).count()) return;
      passed.push(
        await page.evaluate(() => {
          // The label is preferred and the text is used where there is none; 40 characters keep
          // the error readable on elements with long contents.
          const { activeElement } = document;
          return (activeElement?.ariaLabel ?? activeElement?.textContent ?? '').slice(0, 40);
        }),
      );
    }
    throw new Error(`The Tab key never leads to ${wanted}, but to: ${passed.join(' | ')}`);
  }
  const press = (key: string) => page.keyboard.press(key);

  return {
    press,
    tabTo: (role: Role, name: string | RegExp) => tabTo(named(role, name)),
    open: async (name: string | RegExp) => {
      await tabTo(named('button', name));
      await press('Enter');
    },
    /** Goes backwards, because a page is long and the tabs come right before its beginning. */
    openTab: async (name: string, key = 'Enter') => {
      await tabTo(named('tab', name), 'Shift+Tab');
      await press(key);
    },
    // The assertion retries, so the focus may arrive a little after the key press, for instance
    // when the page that opens has to load first.
    isAt: (role: Role, name: string | RegExp) =>
      expect(named(role, name).and(page.locator(':focus'))).toBeVisible(),
  };
}

test('the main road needs no mouse: what opens begins at its heading, and the way back ends where one was', async ({
  page,
}) => {
  const { press, open, openTab, isAt } = keysOf(page);
  await page.getByText('Small Steps, Long Roads').first().waitFor();

  await open('Account');
  await isAt('heading', 'Your progress');
  await open('Settings');
  await isAt('heading', 'Settings');
  // Settings was opened from within the account page, so the way back has two stages: the first
  // Escape ends on the Settings button there, the second on the Account button beneath.
  await press('Escape');
  await isAt('button', 'Settings');
  await press('Escape');
  await isAt('button', 'Account');

  await open('Play Now');
  await isAt('heading', 'Small Steps, Long Roads');
  await press('Escape');
  await isAt('button', 'Play Now');

  await openTab('Paths');
  await open('All paths');
  await isAt('heading', 'Growth paths');
  await press('Escape');
  await isAt('button', 'All paths');
  await open('Guided Meditations');
  await isAt('heading', 'Guided Meditations');
  // Anchored at the start only, because the name of this button may go on after the title.
  await open(/^Calm Under Pressure/);
  await isAt('heading', 'Calm Under Pressure');

  // No Escape comes before this: the tabs have to be reachable with Shift+Tab from the page that
  // was just opened.
  await openTab('Mentors');
  await open('First Hires, with Joon Merriday');
  await isAt('heading', 'First Hires');
  await press('Escape');
  await isAt('button', 'First Hires, with Joon Merriday');

  await openTab('Network');
  // The number of comments is left open, and the same pattern finds the button again on the way
  // back.
  await open(/^\d+ comments$/);
  await isAt('heading', 'Post');
  await press('Escape');
  await isAt('button', /^\d+ comments$/);
});

test('a post begins with the community that was chosen for it', async ({ page }) => {
  const { press, open, openTab, isAt } = keysOf(page);
  await openTab('Network');
  await open('Create');
  // Opening the menu must put the focus on this entry, since the next Enter goes to whatever has
  // it.
  await isAt('menuitem', 'Post');
  await press('Enter');
  await open(/^Clear Mind/);
  await isAt('heading', 'Clear Mind');
});

test('who votes, writes a comment or answers a question goes on from there', async ({ page }) => {
  const { press, tabTo, open, openTab, isAt } = keysOf(page);

  await open('poll answers');
  await isAt('heading', 'What usually stops you from starting?');
  await open('I wait for the right moment');
  await isAt('button', /I wait for the right moment, \d+%, your answer/);
  await open('Back');
  await isAt('button', 'poll answers');

  await open('8 comments');
  await isAt('heading', 'Small Steps, Long Roads');
  await tabTo('textbox', 'Add a comment…');
  // The keyboard types into whatever has the focus, so the field has to be reached first.
  await page.keyboard.type('One lamp at a time');
  await press('Enter');
  await page.getByText('One lamp at a time').first().waitFor();
  // The field keeps the focus after sending, so that another comment can follow at once.
  await isAt('textbox', 'Add a comment…');

  await openTab('Journal');
  await tabTo('textbox', 'What is the next lamp on your road?');
  await page.keyboard.type('The bakery');
  await press('Enter');
  // The answer takes the place of the field, which would leave the focus nowhere. It has to move
  // to Edit, and from there back into the field.
  await isAt('button', 'Edit');
  await press('Enter');
  await isAt('textbox', 'What is the next lamp on your road?');
});

test('an open drawer has the keys to itself, and its opener says that it is open', async ({ page }) => {
  const { press, open, isAt } = keysOf(page);
  const level = page.getByRole('button', { name: /^LVL/ });
  await expect(level).toHaveAttribute('aria-expanded', 'false');
  await open(/^LVL/);
  await expect(level).toHaveAttribute('aria-expanded', 'true');
  // A search by role passes over elements that are hidden from assistive technology, and
  // toBeHidden also holds when nothing matches. The tab therefore need not leave the document
  // while the drawer is open.
  await expect(page.getByRole('tab', { name: 'Paths' })).toBeHidden();
  await press('Escape');
  await isAt('button', /^LVL/);
  await expect(level).toHaveAttribute('aria-expanded', 'false');
  await expect(page.getByRole('tab', { name: 'Paths' })).toBeVisible();
});

/** Whether nothing lies over the field, so that it can be seen. */
const isClear = (field: Locator) =>
  field.evaluate((element) => {
    // Tests the middle of the field: with left 20, width 280, top 100 and height 40 that is the
    // point 160, 120. Both calls count from the edge of the viewport. Outside it elementFromPoint
    // gives null, and contains(null) is false, so a field that is scrolled away does not count as
    // clear.
    const { left, top, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
  });

test('nobody writes beneath the tab bar, which gives way in a page enlarged four times', async ({ page }) => {
  const { openTab, tabTo } = keysOf(page);
  const writeEverywhere = async () => {
    // Parts of the names are enough here. Their order matters, since each search goes on forwards
    // from the field before it.
    for (const question of ['thankful for today? 3.', 'a good day? 3.', 'learn? 1.', 'learn? 3.']) {
      await tabTo('textbox', question);
      // Polled, because the page may still be scrolling when the focus arrives. The question names
      // the field in a failure.
      await expect.poll(() => isClear(page.locator(':focus')), question).toBe(true);
    }
  };
  await openTab('Journal');
  await writeEverywhere();

  // A window of 1280 by 1024 enlarged four times leaves 320 by 256 CSS pixels.
  await page.setViewportSize({ width: 320, height: 256 });
  const tab = page.getByRole('tab', { name: 'Journal' });
  await openTab('Journal');
  await expect(tab).toBeInViewport();
  await writeEverywhere();
  await expect(tab).not.toBeInViewport();
  // The bar that gave way to the fields must come back as soon as one of its tabs gets the focus.
  await openTab('Journal');
  await expect(tab).toBeInViewport();
});

test('what has the focus lies below the bar of a page, however large the page is shown', async ({ page }) => {
  const { open, tabTo } = keysOf(page);
  await page.setViewportSize({ width: 320, height: 256 });
  await open('Account');
  await tabTo('button', 'Remove from My list');
  await expect.poll(() => isClear(page.locator(':focus'))).toBe(true);
});

test('the space bar presses tabs, switches and choices, each once', async ({ page }) => {
  const { press, tabTo, open, openTab } = keysOf(page);
  await openTab('Paths', 'Space');
  await page.getByText('All paths').waitFor();
  await openTab('For you');
  await open('Account');
  await open('Settings');
  await tabTo('radio', 'Light appearance');
  await press('Space');
  await expect(page.getByRole('radio', { name: 'Light appearance' })).toBeChecked();
  const autoplay = page.getByRole('switch', { name: 'Autoplay' });
  // The state before the press is checked as well: a press that counted twice would switch off and
  // on again, and end where it began.
  await expect(autoplay).toBeChecked();
  await tabTo('switch', 'Autoplay');
  await press('Space');
  await expect(autoplay).not.toBeChecked();
});

test('a session that is not wanted leaves without a drag', async ({ page }) => {
  await page.getByText('Small Steps, Long Roads').first().waitFor();
  await keysOf(page).open('Not interested');
  await page.getByRole('article', { name: 'Small Steps, Long Roads' }).waitFor({ state: 'detached' });
  // The focused element went away with its article. The focus must land inside another article
  // instead of being lost.
  await expect(page.locator('article :focus')).toBeVisible();
});
