import { readFileSync } from 'fs';
import type { AxeResults } from 'axe-core';
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { smallTouchAreas } from './touchAreas';

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

const passedOver = [
  // The colours are given.
  'color-contrast',
  // It reads texts that are hidden from a screen reader, too.
  'label-content-name-mismatch',
];

/** What keeps somebody out who can't see the screen, or can't press it as others do. */
async function check(page: Page) {
  // What has just opened may still move.
  await page.waitForFunction(
    () =>
      !document
        .getAnimations()
        .some(
          ({ playState, effect }) => playState === 'running' && effect?.getTiming().iterations !== Infinity,
        ),
  );
  await page.evaluate(axe);
  const { violations } = await page.evaluate<AxeResults>(
    'axe.run(document, { resultTypes: ["violations"] })',
  );
  const found = violations
    .filter(({ id }) => !passedOver.includes(id))
    .map(
      ({ id, help, nodes }) =>
        `${id}: ${help}\n${nodes.map(({ html }) => `  ${html.slice(0, 300)}`).join('\n')}`,
    );
  expect(found.join('\n'), page.url()).toBe('');
  expect(await smallTouchAreas(page), page.url()).toEqual([]);
}

const button = (page: Page, name: string) => page.getByRole('button', { name }).first();

test('the main screens can be heard and worked without a mouse', async ({ page, signIn }) => {
  await button(page, 'Start your growth journey').waitFor();
  await check(page);
  await signIn('Nora Ellenby');
  await button(page, 'Play Now').waitFor();
  await check(page);
  for (const [tab, text] of [
    ['Paths', 'Browse by outcome'],
    ['Mentors', 'Trending right now'],
    ['Journal', 'DAILY JOURNAL'],
    ['Network', 'Good morning from the slow train'],
  ]) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByText(text).first().waitFor();
    await check(page);
  }
  await button(page, 'Search').click();
  await page.getByPlaceholder('Search network and user').waitFor();
  await check(page);
  await page.goBack();
  await page.getByText('Good morning from the slow train').click();
  await page.getByRole('heading', { name: 'Post' }).waitFor();
  await check(page);
  await page.getByRole('tab', { name: 'For you' }).click();
  await button(page, 'Account').click();
  await page.getByRole('heading', { name: 'Daily mission' }).waitFor();
  await check(page);
  await button(page, 'Settings').click();
  await page.getByText('Autoplay').waitFor();
  await check(page);
});

test.describe(() => {
  test.use({ as: 'Nora Ellenby' });

  test('so can a lesson and a course', async ({ page }) => {
    await button(page, 'Play Now').click();
    await page.getByRole('heading', { name: 'Key Takeaways' }).waitFor();
    await check(page);
    await page.goBack();
    await button(page, 'Close player').waitFor();
    await check(page);
    await page.getByRole('tab', { name: 'Mentors' }).click();
    await button(page, 'First Hires, with').click();
    await page.getByRole('tab', { name: 'Course' }).waitFor();
    await check(page);
  });
});
