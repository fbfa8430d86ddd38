import { strict as assert } from 'node:assert';

import { asNora, eventually, road } from './harness';

const asked = { address: '/?open_survey=true&campaign=spring%20sale' };

road('what a link asks for is done after the sign-in, and once', asked, async ({ page, signIn, backend }) => {
  const answer = page.getByText('Your next survey is not available yet').waitFor();
  await signIn('Nora Ellenby');
  await answer;
  assert.equal(new URL(page.url()).search, '');

  const trackedBy = (service: string) =>
    backend
      .recorded()
      .flatMap(({ service: by, call, args }) =>
        by === service && call === 'track' ? [(args as [string])[0]] : [],
      );
  await eventually(() => {
    for (const service of ['mixpanel', 'customer-io'])
      assert.deepEqual(trackedBy(service).slice(0, 2), ['did_trigger_deeplink', 'did_open_app']);
    assert.deepEqual(backend.store.get('profiles/member-established')?.campaigns, ['spring sale']);
  });
});

road(
  'a member follows links to a mentor',
  { ...asNora, address: '/RedesignPreview?open_content=course-calm' },
  async ({ page }) => {
    await page.getByText('Maya Lindenvik').first().waitFor();
    assert.equal(new URL(page.url()).search, '');
    await page.goto('/?open_short=x&author=nobody');
    await page.getByText("That video isn't available anymore").waitFor();
  },
);
