/*
 * Takes downloads through their life: fetched, listed, played without a connection, damaged and
 * deleted. Paths are downloaded from their tab and managed in a list reached through the profile,
 * while a single session is downloaded in the player. Tests that interfere with audio requests
 * tell them apart by resource type: a download is a fetch, and what the player asks for is not.
 */
import type { Page } from '@playwright/test';

import { reloadOffline, test } from './harness';
import { openProfileList, openTab, press, reached } from './steps';

test.use({ as: 'Nora Ellenby' });

/** From the feed, by way of the profile. */
async function openDownloads(page: Page) {
  await openProfileList(page, 'My downloads');
  await page.getByRole('heading', { name: 'Downloads', exact: true }).waitFor();
}

async function downloadPath(page: Page) {
  await openTab(page, 'Paths');
  await press(page, 'Download path');
  await page.getByText('Path downloaded for offline').waitFor();
}

test('a downloaded path is listed and plays without a connection, until it is deleted', async ({
  page,
  backend,
}) => {
  // Makes the browser like Safari before version 26, where a page can't write files itself.
  await page.evaluate(() => Reflect.deleteProperty(FileSystemFileHandle.prototype, 'createWritable'));
  await downloadPath(page);

  // Set before the reload, so the list and the lesson have to come from the device.
  backend.switches.set('offline', true);
  await page.reload();
  await openDownloads(page);
  await press(page, /^Money Foundations Money · 5 lessons/);
  await press(page, 'Play Bills Before Plans');
  await page.getByRole('heading', { name: 'Bills Before Plans' }).waitFor();
  await reached(page, 2);
  backend.switches.set('offline', false);

  await page.reload();
  await openDownloads(page);
  const row = (await page.getByText('Money Foundations').boundingBox())!;
  // Starts 150 pixels right of the name's left edge and ends on that edge. This swipe to the left
  // uncovers the row's delete button.
  await page.mouse.move(row.x + 150, row.y + 5);
  await page.mouse.down();
  await page.mouse.move(row.x, row.y + 5, { steps: 10 });
  await page.mouse.up();
  await press(page, 'Delete Money Foundations');
  await page.getByText('No downloaded paths').waitFor();

  // The list lies over the profile, and both have to close before the tabs can be used.
  await press(page, 'Back');
  await press(page, 'Back');
  await downloadPath(page);
  await openTab(page, 'For you');
  await openDownloads(page);
  await press(page, 'Delete all downloads');
  await page.getByText('All downloads removed').waitFor();
  // Reloads so that the empty list is read from the device again, not left over from the deletion.
  await page.reload();
  await openDownloads(page);
  await page.getByText('No downloaded paths').waitFor();
});

test('a download goes on while another page of the browser opens', async ({ page, context }) => {
  let letGo = () => {};
  // A promise runs its function at once, so letGo already releases the download when the route is
  // set up. Until then it does nothing.
  const isOpen = new Promise<void>((resolve) => (letGo = resolve));
  await context.route(/\.mp3/, async (route) => {
    // Holds back downloads only; the player's own requests pass.
    if (route.request().resourceType() === 'fetch') await isOpen;
    await route.fallback();
  });
  await openTab(page, 'Paths');
  const downloading = page.waitForRequest(/\.mp3/);
  await press(page, 'Download path');
  // The second page may open only when the download has begun, or nothing would be under way for
  // it to disturb.
  await downloading;
  const other = await context.newPage();
  await other.goto('/');
  await other.getByText('LVL 3').waitFor();
  letGo();
  await page.getByText('Path downloaded for offline').waitFor();
});

test('the login page of a network is no lesson', async ({ page }) => {
  let isIn = false;
  await page.route(/\.mp3/, (route) => {
    // The player asks for the file too, and must get it.
    if (isIn || route.request().resourceType() !== 'fetch') return route.fallback();
    // Only the first download gets the login page. It comes with the default status 200, so the
    // type and the content alone show that it is no audio.
    isIn = true;
    return route.fulfill({ contentType: 'text/html', body: '<h1>Welcome</h1>' });
  });
  await openTab(page, 'Paths');
  await press(page, 'Download path');
  await page.getByText('A download failed. Please try again.').waitFor();
  await press(page, 'Download path');
  await page.getByText('Path downloaded for offline').waitFor();

  // Earlier releases kept a network's login page in place of the lesson.
  const lesson = 'permFiles/path-money/lesson-money-4.mp3';
  // Puts a web page in place of the stored lesson. The folders and the file are opened without
  // being created, so the step fails if the download was kept elsewhere.
  await page.evaluate(async (path) => {
    let folder = await navigator.storage.getDirectory();
    const steps = path.split('/');
    const name = steps.pop()!;
    for (const step of steps) folder = await folder.getDirectoryHandle(step);
    const stream = await (await folder.getFileHandle(name)).createWritable();
    await stream.write('<h1>Welcome</h1>');
    // What was written replaces the file's content only on closing.
    await stream.close();
  }, lesson);
  await press(page, 'Play Bills Before Plans');
  await reached(page, 2);
  const player = page.getByRole('region', { name: 'Player' });
  await player.getByRole('button', { name: 'Back', exact: true }).click();
  // The lesson has played despite the bad file, and the path is offered for download again because
  // it is no longer complete.
  await page.getByRole('button', { name: 'Download path' }).waitFor();
});

test.describe(() => {
  // Reloading offline needs the application's own files on the device, which the service worker
  // provides.
  test.use({ serviceWorkers: 'allow' });

  test('a session kept in the player plays offline, until it is removed', async ({ page }) => {
    await press(page, 'Play Now');
    await press(page, 'Download');
    await page.getByText('Downloaded for offline').waitFor();

    await reloadOffline(page);
    await press(page, 'Play Now');
    // The lesson goes on where it was left, so the position has to change before we know that it plays.
    const seek = page.getByRole('slider', { name: 'Seek' });
    const start = await seek.getAttribute('aria-valuenow');
    // If the position was 12, this matches the slider as soon as it shows anything but 12.
    await seek.and(page.locator(`:not([aria-valuenow="${start}"])`)).waitFor();
    await press(page, 'Remove download');
    await page.getByText('Download removed').waitFor();
    await press(page, 'Download');
    await page.getByText("You're offline. Connect to the internet to download.").waitFor();
  });
});
