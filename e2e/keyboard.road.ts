import type { Page } from '@playwright/test';

import { expect, test } from './harness';

test.use({ as: 'Nora Ellenby' });

/** The name of what has the focus. */
const focused = (page: Page) =>
  page.evaluate(() => {
    const { activeElement } = document;
    return activeElement?.getAttribute('aria-label') ?? activeElement?.textContent ?? '';
  });

const hasFocus = (page: Page, name: string | RegExp) =>
  page.waitForFunction(
    ([text, isPattern]) => {
      const { activeElement } = document;
      const label = activeElement?.getAttribute('aria-label') ?? activeElement?.textContent ?? '';
      return isPattern ? new RegExp(text).test(label) : label === text;
    },
    [typeof name === 'string' ? name : name.source, typeof name !== 'string'] as const,
  );

/** Goes on with the Tab key until this has the focus, as somebody does who has no mouse. */
async function tabTo(page: Page, name: string | RegExp, key = 'Tab') {
  const passed: string[] = [];
  for (let step = 0; step < 120; step += 1) {
    await page.keyboard.press(key);
    const label = await focused(page);
    if (typeof name === 'string' ? label === name : name.test(label)) return;
    passed.push(label.slice(0, 40));
  }
  throw new Error(`The Tab key never leads to ${name}, but to: ${passed.join(' | ')}`);
}

async function open(page: Page, name: string | RegExp, key?: string) {
  await tabTo(page, name, key);
  await page.keyboard.press('Enter');
}

/** Backwards: the feed is long, and the tabs come before its beginning as well as after its end. */
const openTab = (page: Page, name: string) => open(page, name, 'Shift+Tab');

test('home, path, course, player, journal and settings need no mouse, and each way back leads to where one was', async ({
  page,
}) => {
  await page.getByText('Small Steps, Long Roads').first().waitFor();

  await open(page, 'Account');
  await open(page, 'Settings');
  await page.getByText('Autoplay').waitFor();
  await page.keyboard.press('Escape');
  await hasFocus(page, 'Settings');
  await page.keyboard.press('Escape');
  await hasFocus(page, 'Account');

  await open(page, 'Play Now');
  await page.getByRole('heading', { name: 'Key Takeaways' }).waitFor();
  await page.keyboard.press('Escape');
  await hasFocus(page, 'Play Now');

  await openTab(page, 'Paths');
  await open(page, 'All paths');
  await page.getByRole('heading', { name: 'Growth paths' }).waitFor();
  await page.keyboard.press('Escape');
  await hasFocus(page, 'All paths');

  await openTab(page, 'Mentors');
  await page.getByText('Trending right now').waitFor();
  await open(page, 'First Hires, with Joon Merriday');
  await page.getByRole('tab', { name: 'Course' }).waitFor();
  await page.keyboard.press('Escape');
  await hasFocus(page, 'First Hires, with Joon Merriday');

  await openTab(page, 'Journal');
  await page.getByText('What are you thankful for today?').waitFor();
  await tabTo(page, /^What are you thankful for/);
});

test('the space bar presses tabs, switches and choices, each once', async ({ page }) => {
  await tabTo(page, 'Paths', 'Shift+Tab');
  await page.keyboard.press('Space');
  await page.getByText('All paths').waitFor();
  await openTab(page, 'For you');
  await open(page, 'Account');
  await open(page, 'Settings');
  await tabTo(page, 'Light appearance');
  await page.keyboard.press('Space');
  await expect(page.getByRole('radio', { name: 'Light appearance' })).toBeChecked();
  const autoplay = page.getByRole('switch', { name: 'Autoplay' });
  await expect(autoplay).toBeChecked();
  await tabTo(page, 'Autoplay');
  await page.keyboard.press('Space');
  await expect(autoplay).not.toBeChecked();
});

test('a session that is not wanted leaves without a drag', async ({ page }) => {
  await page.getByText('Small Steps, Long Roads').first().waitFor();
  await open(page, 'Not interested');
  await page.getByRole('article', { name: 'Small Steps, Long Roads' }).waitFor({ state: 'detached' });
});
