/**
 * Makes the README's picture anew, from the demo world: `npm run preview -- --build`, then `npx tsx scripts/picture.ts`.
 */
import { readFileSync } from 'fs';
import { join } from 'path';
import { chromium, type Page } from '@playwright/test';

import { previewBuilds } from './builds.mjs';
import { browser as findBrowser } from './tools.mjs';
import { startBackend } from '../backend/startBackend';

/**
 * The backend and the clock of the page both get this time, so that dates on the screens agree and
 * don't depend on the day of the run.
 */
const NOW = Date.parse('2027-03-19T10:00:00Z');
const PHONE = { width: 390, height: 844 };
const target = join(__dirname, '..', 'docs', 'kelo.jpg');

/**
 * Waits for a text of the screen after the click, because the tab alone doesn't show that its
 * content is there.
 */
const tab = (name: string, text: string) => async (page: Page) => {
  await page.getByRole('tab', { name }).click();
  await page.getByText(text).first().waitFor();
};

/**
 * Visited in this order, in the same session, and placed in the picture from left to right. The
 * third has to stay at index 2, which `main` uses to go back from it.
 */
const screens: ((page: Page) => Promise<void>)[] = [
  tab('For you', 'Small Steps, Long Roads'),
  tab('Paths', 'Browse by outcome'),
  async (page) => {
    await page.getByRole('tab', { name: 'For you' }).click();
    await page.getByRole('button', { name: 'Play Now' }).first().click();
    await page.getByRole('heading', { name: 'Key Takeaways' }).waitFor();
  },
  tab('Journal', 'DAILY JOURNAL'),
  tab('Network', 'Good morning from the slow train'),
];

async function main() {
  const backend = await startBackend({ staticDir: previewBuilds()[0], now: NOW });
  const browser = await chromium.launch({ executablePath: await findBrowser() });
  const shots: string[] = [];
  for (const colorScheme of ['dark', 'light'] as const) {
    // The second round signs in again, so it needs the same state as the first.
    backend.reset({ scenario: 'established', now: NOW });
    const context = await browser.newContext({
      ...{ baseURL: backend.url, viewport: PHONE, deviceScaleFactor: 2, hasTouch: true },
      ...{ colorScheme, timezoneId: 'UTC', locale: 'en-US', serviceWorkers: 'block' },
    });
    const page = await context.newPage();
    // Must come before `goto`: scripts of the page that have already run would have seen the real
    // time.
    await page.clock.install({ time: NOW });
    await page.goto('/');
    await page.getByRole('button', { name: 'Start your growth journey' }).click();
    await page.getByRole('button', { name: 'Continue with Google' }).click();
    await page.getByRole('button', { name: 'Nora Ellenby' }).click();
    for (const open of screens) {
      await open(page);
      // Pictures arrive, and what opens comes to rest.
      await page.waitForTimeout(2500);
      shots.push((await page.screenshot()).toString('base64'));
      const back = page.getByRole('button', { name: 'Back' }).first();
      // `back` is merely a description until it is clicked, so the other screens don't need such a
      // button.
      if (open === screens[2]) await back.click();
    }
    await context.close();
  }
  // Ten pictures make two rows of five, dark above light. Each is (1600 − 60 − 4 × 26) / 5 = 287
  // px wide and so 622 px high; two rows with gap and padding take about 1329 px and fit into
  // 1340.
  const sheet = await browser.newPage({ viewport: { width: 1600, height: 1340 } });
  const phones = shots.map((shot) => `<img src="data:image/png;base64,${shot}">`).join('');
  await sheet.setContent(`<style>
    body { margin: 0; padding: 30px; display: grid; grid-template-columns: repeat(5, 1fr); gap: 26px; background: #d5dee8 }
    img { width: 100%; border-radius: 30px; box-shadow: 0 12px 30px #0a142040 }
  </style>${phones}`);
  await sheet.screenshot({ path: target, type: 'jpeg', quality: 82, fullPage: true });
  await browser.close();
  await backend.close();
  console.log(`${target}, ${Math.round(readFileSync(target).length / 1024)} KB`);
}

void main();
