/** What opens stands there from its first picture on: a member never looks at an empty or half drawn page. */
import type { Locator } from '@playwright/test';

import { expect, test } from './harness';

test.use({ as: 'Nora Ellenby' });

/** Presses it, and tells what is wrong with the pictures of the next moments. */
const faultsAfter = (target: Locator) =>
  target.evaluate(async (pressed) => {
    const seen = { opacityProperty: true, visibilityProperty: true };
    function isRead(text: Element) {
      const { top, bottom } = text.getBoundingClientRect();
      const isInView = bottom > 0 && top < innerHeight && !text.closest('[role=tablist]');
      return isInView && text.checkVisibility(seen);
    }
    const faults = new Set<string>();
    (pressed as HTMLElement).click();
    const from = performance.now();
    while (performance.now() - from < 800) {
      await new Promise(requestAnimationFrame);
      const read = [...document.querySelectorAll('#root [dir=auto]')].filter(isRead);
      if (!read.length) faults.add('nothing to read but the names of the tabs');
      const player = document.querySelector('[aria-label=Player]');
      if (player?.checkVisibility(seen) && !player.textContent?.includes('Hello, and welcome'))
        faults.add('a player without its words');
      if (read.some(({ textContent }) => textContent === 'Currently playing'))
        faults.add('the mini player before the player');
    }
    return [...faults];
  });

test('tabs, profile and player are whole from their first picture on', async ({ page }) => {
  // The code of all of them comes while the feed is looked at. This is the last.
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('ReflectionsFeedScreen')),
  );
  for (const name of ['Paths', 'Mentors', 'Journal', 'Network', 'For you'])
    expect(await faultsAfter(page.getByRole('tab', { name })), name).toEqual([]);
  expect(await faultsAfter(page.getByRole('button', { name: 'Account' }))).toEqual([]);
  expect(await faultsAfter(page.getByRole('button', { name: 'Back', exact: true }))).toEqual([]);
  expect(await faultsAfter(page.getByRole('button', { name: 'Play Now' }).first())).toEqual([]);
});
