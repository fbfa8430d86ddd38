/*
 * Checks what a mouse and a wider window change: dragging rows, hover effects, soft row edges and
 * the place of the sidebar. The tests read computed styles and positions, since none of this shows
 * in text. The first test uses a window of 1280 by 800, the grouped ones a narrower and taller
 * one.
 */
import type { Locator } from '@playwright/test';

import { expect, test } from './harness';
import { openTab } from './steps';

test.use({ as: 'Nora Ellenby', viewport: { width: 1280, height: 800 }, hasTouch: false });

/** Until the left and the right edge of the row around a card are soft, or are not. */
async function edgesAre(card: Locator, left: boolean, right: boolean) {
  // Both sides are compared as text, so left false and right true become "false,true".
  const given = { element: (await card.elementHandle())!, expected: String([left, right]) };
  await card.page().waitForFunction(({ element, expected }) => {
    let row = element;
    // Climbs from the card to the nearest ancestor that scrolls sideways. A card outside such a
    // row runs out of parents and fails with an error.
    while (getComputedStyle(row).overflowX !== 'auto') row = row.parentElement!;
    // Takes each number that stands before "px" in the mask. Lengths of 0px and 24px give
    // "false,true"; a row without a mask gives an empty text, which matches no expectation.
    const lengths = getComputedStyle(row).maskImage.match(/[\d.]+(?=px)/g) ?? [];
    return String(lengths.map((length) => Number(length) > 0)) === expected;
  }, given);
}

test('a mouse finds what can be pressed, and where a row goes on', async ({ page }) => {
  await openTab(page, 'Mentors');
  const card = page.getByText('Walking Meetings', { exact: true }).first();
  await edgesAre(card, false, true);

  const { x, y } = (await card.boundingBox())!;
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Pulls the row 300 pixels to the left in small moves, after which cards are cut at both ends.
  await page.mouse.move(x - 300, y, { steps: 8 });
  await page.mouse.up();
  await edgesAre(card, true, true);

  const chip = page.getByRole('radio', { name: 'Business' });
  const look = () => chip.evaluate((button) => getComputedStyle(button.lastElementChild!).filter);
  expect(await look()).toBe('none');
  await chip.hover();
  expect(await look()).not.toBe('none');
});

test.describe(() => {
  test.use({ viewport: { width: 820, height: 1180 } });

  test('the edge of a row is soft only where it cuts a card', async ({ page }) => {
    await openTab(page, 'Mentors');
    const row = (label: string) => page.getByLabel(label, { exact: true });
    await expect(row('Continue watching')).not.toHaveCSS('mask-image', 'none');
    await expect(row('Trending right now')).toHaveCSS('mask-image', 'none');
  });

  test('the sidebar ends at the foot of the window, with the member', async ({ page }) => {
    const member = page.getByRole('button', { name: 'View profile' });
    // The button's top must lie below 1050 of the window's 1180 pixels.
    await expect.poll(async () => (await member.boundingBox())!.y).toBeGreaterThan(1050);
  });
});
