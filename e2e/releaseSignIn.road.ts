/** The ways in, in the very build that ships: the local one has stand-ins for what lies outside. */
import { expect, test } from './harness';
import { leadHostedTo } from './hosted';
import { startHost } from './releaseHost';

test('terms and privacy policy are pages of the website', async ({ context, backend }) => {
  const page = await context.newPage();
  const host = await startHost();
  const strangers = await leadHostedTo(backend.url, context);
  await page.goto(host.address);
  await page.getByRole('button', { name: 'Start your growth journey' }).click();
  for (const title of ['Terms & Conditions', 'Privacy Policy']) {
    await page.getByRole('link', { name: title }).click();
    await page.frameLocator('iframe').getByRole('heading', { name: title }).waitFor();
    await page.goBack();
  }
  expect([...strangers]).toEqual([]);
  host.close();
});
