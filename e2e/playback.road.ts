import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { road } from './harness';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

const closePlayer = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last().click();

/** Seconds of the seek bar. */
const place = async (page: Page) =>
  Number(await page.getByRole('slider', { name: 'Seek' }).getAttribute('aria-valuenow'));

async function playToday(page: Page) {
  await button(page, 'Play Now').click();
  await page.getByText('00:02').waitFor();
}

road('the mini player carries on where the player was closed', {}, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await playToday(page);
  await closePlayer(page);
  await page.getByText('Currently playing').waitFor();
  await button(page, /^Pause$/).click();
  await page.getByText('Continue listening').waitFor();
  await button(page, 'Open player, Small Steps, Long Roads').click();
  assert.ok((await place(page)) >= 2);
});

road('a lesson keeps its place through a reload', {}, async ({ page, signIn, backend }) => {
  await signIn('Nora Ellenby');
  await playToday(page);
  await button(page, 'Forward 10 seconds').click();
  await page.getByText('00:13').waitFor();
  await page.reload();
  await button(page, 'Play Now').click();
  await page.getByText('00:14').waitFor();
  const profile = backend.store.get('profiles/member-established') as {
    lessonPlaybackStates: { linkedContentId: string; progress: number }[];
  };
  assert.equal(profile.lessonPlaybackStates[0].linkedContentId, 'lesson-small-steps');
});

road('a session that ends in the mini player leads to the next one', {}, async ({ page, signIn }) => {
  await signIn('Nora Ellenby');
  await playToday(page);
  for (let jump = 0; jump < 7; jump += 1) await button(page, 'Forward 10 seconds').click();
  await closePlayer(page);
  await page.getByText(/Autoplay in \d/).waitFor();
  await button(page, 'Pause autoplay').click();
  await page.getByText('Autoplay paused').waitFor();
  await button(page, 'Play next session').click();
  await page.getByText('Currently playing').waitFor();
  assert.equal(await button(page, 'Open player, Small Steps, Long Roads').count(), 0);
});
