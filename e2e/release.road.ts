/**
 * The very build that ships, on a plain host. `npm test -- released` makes and walks it; once it is made,
 * `KELO_RELEASE=.kelo/test/release npx playwright test` walks it again.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { createBuiltFiles } from '../backend/builtFiles';
import { expect, test } from './harness';
import { leadHostedTo } from './hosted';
import { openTab } from './steps';

test.use({ serviceWorkers: 'allow' });

/** Gives the files of a folder, and its page for every other address. */
async function startHost(folder: string) {
  const files = createBuiltFiles(folder, { isPlain: true });
  const server = createServer(
    (request, response) => void files(request, response, new URL(request.url ?? '/', 'http://localhost')),
  );
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () => (server.closeAllConnections(), server.close()),
  };
}

test('what ships works with the hosted services alone', async ({ context, backend }) => {
  const page = await context.newPage();
  const host = await startHost(process.env.KELO_RELEASE!);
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
