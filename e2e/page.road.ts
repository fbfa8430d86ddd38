import { road } from './harness';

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

road('the page opens without a connection', { keepsFiles: true }, async ({ page, context, signIn }) => {
  await signIn('Nora Ellenby');
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await page.waitForURL('**/RedesignPreview');
  await page.getByRole('button', { name: 'Play' }).first().waitFor();
});
