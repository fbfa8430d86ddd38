import assert from 'node:assert/strict';

import { reloadOffline, road } from './harness';

road('an address opens for a member, with the way home beneath it', {}, async ({ page, signIn }) => {
  await page.goto('/Settings');
  // Nobody is signed in yet: the sign-in, and no trace of the settings.
  await page.waitForURL('**/Onboarding/Login');
  await signIn('Nora Ellenby');
  await page.goto('/Settings');
  await page.getByText('Settings').first().waitFor();
  await page.goBack();
  await page.waitForURL('**/RedesignPreview');
  await page.goto('/no/such/place');
  await page.waitForURL('**/RedesignPreview');
});

road('the page opens without a connection', { keepsFiles: true }, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await reloadOffline(page);
  await page.waitForURL('**/RedesignPreview');
  await page.getByRole('button', { name: 'Play' }).first().waitFor();
});

road('the maker’s pages are no part of the application', { keepsFiles: true }, async ({ page }) => {
  await page.waitForFunction(() => !!navigator.serviceWorker.controller);
  await page.goto('/website/faq');
  await page.getByRole('heading', { name: 'Frequently asked questions' }).waitFor();
});

road('the sign-in comes with little code', { address: '/favicon.ico' }, async ({ page }) => {
  const scripts: Promise<number>[] = [];
  page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script')
      scripts.push(request.sizes().then(({ responseBodySize }) => responseBodySize));
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  const kilobytes = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0) / 1000;
  assert.ok(kilobytes > 100 && kilobytes < 375, `${Math.round(kilobytes)} KB`);
});

road('a version that is no longer served leads to the store only', {}, async ({ page, backend, signIn }) => {
  await signIn('Nora Ellenby');
  backend.switches.set('force-update', true);
  await page.reload();
  await page.getByRole('button', { name: 'Update', exact: true }).waitFor();
  assert.equal(await page.getByText('Play Now').count(), 0);
});

road('a covered screen can not be reached', {}, async ({ page }) => {
  const start = await page.getByRole('button', { name: 'Start your growth journey' }).elementHandle();
  const takesFocus = () =>
    start?.evaluate((button) => ((button as HTMLElement).focus(), button.matches(':focus')));
  assert.equal(await takesFocus(), true);
  await start?.click();
  await page.getByRole('button', { name: 'Continue with Google' }).waitFor();
  assert.equal(await takesFocus(), false);
});

road('a screen whose code did not arrive comes with the next try', {}, async ({ page }) => {
  const cut = (url: URL) => url.pathname.includes('OnboardingNavigator');
  await page.context().route(cut, (route) => route.abort());
  await page.reload();
  await page.getByText('Something went wrong').waitFor();
  await page.context().unroute(cut);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
});
