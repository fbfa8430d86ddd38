/** What opens stands there from its first picture on: a member never looks at an empty page. */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from './harness';

test.use({ as: 'Nora Ellenby' });

/** Presses it, and gives the pictures of the next moments in which nothing could be read but the tabs' names. */
const emptyAfter = (target: Locator) =>
  target.evaluate(async (pressed) => {
    const isRead = (text: Element) => {
      const { top, bottom } = text.getBoundingClientRect();
      const isInView = bottom > 0 && top < innerHeight && !text.closest('[role=tablist]');
      return isInView && text.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    };
    const empty: string[] = [];
    (pressed as HTMLElement).click();
    const from = performance.now();
    while (performance.now() - from < 800) {
      await new Promise(requestAnimationFrame);
      const texts = [...document.querySelectorAll('#root [dir=auto]')];
      if (!texts.some(isRead)) empty.push(`${Math.round(performance.now() - from)} ms`);
    }
    return empty;
  });

/** Their code comes while the feed is looked at. */
const hasCode = (page: Page, ...screens: string[]) =>
  page.waitForFunction(
    (names) =>
      names.every((name) =>
        performance.getEntriesByType('resource').some((file) => file.name.includes(name)),
      ),
    screens,
  );

test('no picture is empty while a tab or the profile opens for the first time', async ({ page }) => {
  await hasCode(page, 'ProfileFlow', 'PathsScreen', 'MentorsScreen', 'JournalScreen', 'NetworkScreen');
  for (const name of ['Paths', 'Mentors', 'Journal', 'Network', 'For you'])
    expect(await emptyAfter(page.getByRole('tab', { name })), name).toEqual([]);
  expect(await emptyAfter(page.getByRole('button', { name: 'Account' }))).toEqual([]);
  expect(await emptyAfter(page.getByRole('button', { name: 'Back' }))).toEqual([]);
});
