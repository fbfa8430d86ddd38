/*
 * Signs in, starts the first session offered and waits until playback reaches second two.
 */
import { test } from './harness';
import { reached } from './steps';

test('a member signs in and hears today’s session', async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await page.getByRole('button', { name: 'Play Now' }).first().click();
  await reached(page, 2);
});
