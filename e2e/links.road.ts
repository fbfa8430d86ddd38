/*
 * Opens the application at addresses that carry a request, and checks that the request is carried
 * out, that the query then leaves the address, and that what it caused is tracked and stored.
 */
import { expect, test } from './harness';

test.use({ address: '/?open_survey=true&campaign=spring%20sale' });

test('what a link asks for is done after the sign-in, and once', async ({ page, signIn, backend }) => {
  // The wait begins before the sign-in, so that a message that shows briefly is not missed.
  const answer = page.getByText('Your next survey is not available yet').waitFor();
  await signIn('Nora Ellenby');
  await answer;
  expect(new URL(page.url()).search).toBe('');

  const trackedBy = (service: string) =>
    backend
      .recorded()
      .flatMap(({ service: by, call, args }) =>
        by === service && call === 'track' ? [(args as [string])[0]] : [],
      );
  await expect(() => {
    // The first two events are compared in order; later ones are free. The stored campaign has its
    // %20 decoded to a space.
    for (const service of ['mixpanel', 'customer-io'])
      expect(trackedBy(service).slice(0, 2)).toEqual(['did_trigger_deeplink', 'did_open_app']);
    expect(backend.store.get('profiles/member-established')?.campaigns).toEqual(['spring sale']);
  }).toPass();
});

test.describe(() => {
  test.use({ as: 'Nora Ellenby', address: '/RedesignPreview?open_content=course-calm' });

  test('a member follows links to a mentor', async ({ page }) => {
    await page.getByText('Maya Lindenvik').first().waitFor();
    expect(new URL(page.url()).search).toBe('');
    await page.goto('/?open_short=x&author=nobody');
    await page.getByText("That video isn't available anymore").waitFor();
  });

  test('a link whose mentors cannot be read is not called outdated', async ({ context, backend }) => {
    // Set before the new page loads, so that its first read is refused.
    backend.switches.set('refuse-reads:authors', true);
    const page = await context.newPage();
    await page.goto('/?open_short=x&author=nobody');
    await page.getByText("Couldn't load that video. Please try again.").waitFor();
  });
});
