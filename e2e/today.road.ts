import { road } from './harness';

road('a member signs in and hears today’s session', {}, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await page.getByRole('button', { name: 'Play Now' }).first().click();
  await page.getByText('00:02').waitFor();
});
