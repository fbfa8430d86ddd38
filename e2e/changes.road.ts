/** The member's own data shows in several places and on each of their devices. A change has to reach all of them. */
import type { Page } from '@playwright/test';

import { DAY_MS, test } from './harness';
import { openTab, press } from './steps';

test.use({ as: 'Nora Ellenby' });

const MINUTE_MS = 60_000;
async function openProfile(page: Page) {
  await openTab(page, 'For you');
  await press(page, 'Account');
}

type Change = { make: (page: Page) => Promise<void>; look: (page: Page) => Promise<void> };

/**
 * Each entry pairs a change with the sight that proves it arrived, so a test can run every make on
 * one device and the looks on another. The order counts: the note ends with the player closed,
 * which uncovers the feed that the save needs.
 */
const inProfile: Record<string, Change> = {
  'a note': {
    async make(page) {
      await press(page, 'Play Now');
      const player = page.getByRole('region', { name: 'Player' });
      await player.getByRole('textbox', { name: 'My notes' }).fill('Written on the phone');
      // Waits for the player to report the note as saved before leaving it, so that closing can't
      // cut the writing short.
      await player.getByText('Saved', { exact: true }).waitFor();
      await player.getByRole('button', { name: 'Back', exact: true }).click();
    },
    look: (page) => page.getByText(/Written on the phone/).waitFor(),
  },
  'a saved session': {
    async make(page) {
      // Takes whichever card is first in the feed, yet look expects "Small Steps", so the two
      // agree only while that session leads.
      await page.getByRole('article').first().getByRole('button', { name: 'Save' }).first().click();
      await page.getByText('Saved to your list').waitFor();
    },
    look: (page) =>
      page.getByLabel('My list', { exact: true }).getByRole('article', { name: 'Small Steps' }).waitFor(),
  },
};
/**
 * Stands apart from inProfile because its look needs the Paths tab, not the profile.
 */
const path: Change = {
  async make(page) {
    await openTab(page, 'Paths');
    await press(page, 'All paths');
    await press(page, /^Calm Under Pressure/);
    await page.getByText('Now on: Calm Under Pressure').waitFor();
  },
  look: (page) => page.getByRole('heading', { name: 'Calm Under Pressure', level: 1 }).waitFor(),
};

test('a tablet that was open all along follows the phone, whose other screens know already', async ({
  page: tablet,
  otherDevice,
  signIn,
  putAway,
}) => {
  // A path that was played stays the current one there.
  await openTab(tablet, 'Paths');
  await tablet.getByText('The Friday Ten Minutes').click();
  await tablet
    .getByRole('region', { name: 'Player' })
    .getByRole('button', { name: 'Back', exact: true })
    .click();
  // The tablet shows its profile before the phone changes anything. It is never reloaded, so the
  // looks further down prove that an open page catches up.
  await openProfile(tablet);
  await tablet
    .getByText(/lemon tree/)
    .first()
    .waitFor();

  const phone = await otherDevice();
  await phone.goto('/');
  await signIn('Nora Ellenby', phone);
  for (const [name, { make }] of Object.entries(inProfile)) await test.step(name, () => make(phone));
  await test.step('a path', () => path.make(phone));
  // No time has been moved yet: the phone's own profile must know its changes at once.
  await openProfile(phone);
  for (const { look } of Object.values(inProfile)) await look(phone);

  await putAway(6 * MINUTE_MS);
  for (const { look } of Object.values(inProfile)) await look(tablet);
  await press(tablet, 'Back');
  await openTab(tablet, 'Paths');
  await path.look(tablet);
});

test('a device that was closed for ten days shows what is, and sets nothing back', async ({
  page: phone,
  otherDevice,
  signIn,
  putAway,
}) => {
  const laptop = await otherDevice();
  await laptop.goto('/');
  await signIn('Nora Ellenby', laptop);
  await openProfile(laptop);
  await laptop
    .getByText(/lemon tree/)
    .first()
    .waitFor();
  // Leaves the application without closing the device, so nothing of it runs on the laptop while
  // its stored data grows old.
  await laptop.goto('about:blank');

  // The path goes last because its make ends on the Paths tab, while the others start from the
  // feed.
  for (const { make } of [...Object.values(inProfile), path]) await make(phone);
  await putAway(10 * DAY_MS);
  await laptop.goto('/');
  await phone.reload();
  // The phone is reloaded after the laptop is back. If the laptop had sent its old data, the phone
  // would show it here.
  for (const device of [laptop, phone]) {
    await openProfile(device);
    for (const { look } of Object.values(inProfile)) await look(device);
    await press(device, 'Back');
    await openTab(device, 'Paths');
    await path.look(device);
  }
});
