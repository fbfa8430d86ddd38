/** A screen has to be complete in its first frame: a member never sees an empty or half drawn page. */
import type { Locator } from '@playwright/test';

import { expect, test } from './harness';
import { press } from './steps';

// Presses controls in the page and looks at every frame that follows, to catch screens that are
// drawn in part. The click and the sampling run together inside the browser, because a call from
// the test for each frame would miss some. The faults come back to the test, which expects none.
// In the first test each press starts from the screen that the press before it opened, so the
// order matters.
test.use({ as: 'Nora Ellenby' });

/** Presses it, and counts the faults in the frames that follow. */
const faultsAfter = (target: Locator) =>
  target.evaluate(async (pressed) => {
    // Computed opacity isn't inherited, so the factors of all ancestors are multiplied: 0.5 inside
    // 0.5 gives 0.25, which isRead counts as not yet readable.
    const opacity = (element: Element | null): number =>
      element ? Number(getComputedStyle(element).opacity) * opacity(element.parentElement) : 1;
    function isRead(text: Element) {
      const { top, bottom } = text.getBoundingClientRect();
      const isInView = bottom > 0 && top < innerHeight && !text.closest('[role=tablist]');
      return isInView && text.checkVisibility({ visibilityProperty: true }) && opacity(text) > 0.9;
    }
    // A set, so a fault that lasts for many frames is reported once.
    const faults = new Set<string>();
    (pressed as HTMLElement).click();
    const from = performance.now();
    while (performance.now() - from < 800) {
      await new Promise(requestAnimationFrame);
      const texts = [...document.querySelectorAll('#root [dir=auto]')];
      if (!texts.some(isRead)) faults.add('nothing to read but the names of the tabs');
      const player = document.querySelector('[aria-label=Player]');
      // A player at opacity 0 passes, but from the first trace of it on its words have to be
      // there.
      if (player && opacity(player) && !player.textContent?.includes('Hello, and welcome'))
        faults.add('a player without its words');
      if (texts.some((text) => text.textContent === 'Currently playing' && isRead(text)))
        faults.add('the mini player before the player');
    }
    return [...faults];
  });

test('tabs, profile and player are whole from their first picture on', async ({ page }) => {
  // The code of all these screens is loaded while the feed is shown. This one comes last.
  await page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('ReflectionsFeedScreen')),
  );
  for (const name of ['Paths', 'Mentors', 'Journal', 'Network', 'For you'])
    expect(await faultsAfter(page.getByRole('tab', { name })), name).toEqual([]);
  expect(await faultsAfter(page.getByRole('button', { name: 'Account' }))).toEqual([]);
  expect(await faultsAfter(page.getByRole('button', { name: 'View my report' }))).toEqual([]);
  // Back is pressed twice: first it leaves the report, then the profile under it.
  for (const from of ['report', 'profile'])
    expect(await faultsAfter(page.getByRole('button', { name: 'Back', exact: true })), from).toEqual([]);
  expect(await faultsAfter(page.getByRole('button', { name: 'Play Now' }).first())).toEqual([]);
});

test('who logs out sees the settings no more once the start has come', async ({ page }) => {
  for (const name of ['Account', 'Settings', 'Log out']) await press(page, name);
  const confirm = page.getByRole('button', { name: 'Log out', exact: true }).last();
  const cameBack = await confirm.evaluate(async (pressed) => {
    const find = (text: string) => document.evaluate(`//*[text()="${text}"]`, document).iterateNext();
    (pressed as HTMLElement).click();
    let faults = 0;
    // Only frames that hold the start count towards the 60, so a slow log-out doesn't use them up.
    // If the start never comes, the test's timeout ends the loop.
    for (let since = 0; since < 60;) {
      await new Promise(requestAnimationFrame);
      const start = find('Start your growth journey');
      const settings = find('Appearance');
      if (start) since += 1;
      // An element that comes later in the page is drawn above the earlier one.
      if (start && settings && start.compareDocumentPosition(settings) & Node.DOCUMENT_POSITION_FOLLOWING)
        faults += 1;
    }
    return faults;
  });
  expect(cameBack).toBe(0);
});
