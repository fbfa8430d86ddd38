/**
 * Walks through the finished release on a plain host. `npm test -- released` builds it first. After that
 * `KELO_RELEASE=.kelo/test/release npx playwright test` walks through it again.
 */
import { expect, test } from './harness';
import { leadHostedTo } from './hosted';
import { startHost } from './releaseHost';
import { openTab } from './steps';

test.use({ serviceWorkers: 'allow' });

test('what ships works with the hosted services alone', async ({ context, backend }) => {
  const page = await context.newPage();
  const host = await startHost();
  const strangers = await leadHostedTo(backend.url, context);
  const play = page.getByRole('button', { name: /Play Now/ }).first();
  try {
    await page.goto(`${host.address}/Settings`);
    await page.getByRole('button', { name: 'Log in' }).click();
    await page.getByLabel('Your email').fill('felix.amberdon@example.com');
    await page.getByLabel('Password', { exact: true }).fill('kelo-demo');
    await page.getByRole('button', { name: 'Log in' }).last().click();
    await play.click();
    const player = page.getByRole('region', { name: 'Player' });
    await player.getByRole('button', { name: 'Pause', exact: true }).waitFor();
    await page.evaluate(() => navigator.serviceWorker.ready);
  } finally {
    host.close();
  }

  // The host is gone: what opens now was kept by the service worker.
  await page.goto(`${host.address}/RedesignPreview`);
  await play.waitFor();
  await openTab(page, 'Journal');
  await page.getByRole('textbox', { name: 'What are you thankful for today? 3.' }).fill('a line that ships');
  await expect
    .poll(() => JSON.stringify(backend.store.get('profiles/member-paths/journaling/19-MAR-2027')))
    .toMatch(/a line that ships/);
  await openTab(page, 'Network');
  await page
    .getByRole('article', { name: /^Post by/ })
    .first()
    .waitFor();
  // Pictures may still be on their way.
  await context.unrouteAll({ behavior: 'ignoreErrors' });
  expect([...strangers]).toEqual([]);
});
