/*
 * Follows one member through the paths: progress and lessons, the change to another path, the
 * search by outcome and filter, the mastering of a path, and downloads that can't go ahead. The
 * chosen path and the finished lessons lie in the member's stored profile. Tests that need other
 * values there write them first and then open a page of their own, so that the application starts
 * with them. For downloads the page's own view of storage and network is replaced.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from './harness';
import { openTab, press } from './steps';

test.use({ as: 'Nora Ellenby' });

/**
 * Asks for the main heading, so the same name on a card or a button doesn't count as being on that
 * path.
 */
const onPath = (page: Page, name: string) => page.getByRole('heading', { name, level: 1 }).waitFor();

/** Whether a text is drawn as a picture. A machine without emoji draws an empty box where a font is missing. */
const isInColour = async (emoji: Locator) => {
  await emoji.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // The picture is taken from outside and handed back to the page as text, since the page has a
  // canvas to unpack it and read its pixels.
  const picture = (await emoji.screenshot()).toString('base64');
  return emoji.evaluate(async (_, source) => {
    const image = new Image();
    image.src = `data:image/png;base64,${source}`;
    await image.decode();
    const drawing = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
    drawing.drawImage(image, 0, 0);
    // Four numbers for each pixel, in the order red, green, blue, opacity. A position that leaves
    // 1 when divided by 4 is therefore a green value.
    const { data } = drawing.getImageData(0, 0, image.width, image.height);
    // The green of the top left pixel, taken as the background. One pixel has to be brighter than
    // it by more than 30: on a ground of 20 a green of 51 is enough. The ground has to be dark
    // enough for that, as values end at 255.
    const ground = data[1];
    return data.some((value, at) => at % 4 === 1 && value > ground + 30);
  }, picture);
};

test('a path shows how far one is, plays its lessons, and makes way for another', async ({ page }) => {
  await openTab(page, 'Paths');
  await onPath(page, 'Money Foundations');
  await page.getByText('40%').waitFor();
  await page.getByText('1,204 on this path · +38 this week').waitFor();
  // Read in the order of the document, so the comparison checks the sequence too. Two of the five
  // are done, which is the 40% above.
  const lessons = await page
    .getByRole('button', { name: /^Play / })
    .evaluateAll((all) => all.map((one) => one.ariaLabel));
  expect(lessons).toEqual([
    'Play Where It Goes, done',
    'Play One Account, One Job, done',
    'Play The Friday Ten Minutes',
    'Play Bills Before Plans',
    'Play A Number for Enough',
  ]);
  await page.getByText('Run your money on a simple plan').waitFor();

  await page.getByText('The Friday Ten Minutes').click();
  // Later searches stay inside the player, because the path with a heading or button of the same
  // name may still lie beneath it.
  const player = page.getByRole('region', { name: 'Player' });
  await player.getByRole('heading', { name: 'The Friday Ten Minutes' }).waitFor();
  await player.getByRole('button', { name: 'Back', exact: true }).click();

  await press(page, 'All paths');
  await page.getByText('PICKED FOR YOU').waitFor();
  await page.getByText(/^ALL PATHS · \d+ MORE$/).waitFor();
  // The name of the card holds its state as well. Choosing the path one is already on is allowed
  // and confirmed like any other.
  await press(page, /^Money Foundations CURRENT In progress · 2 of 5 lessons/);
  await page.getByText('Now on: Money Foundations').waitFor();
  await press(page, 'All paths');
  await press(page, /^Calm Under Pressure/);
  await page.getByText('Now on: Calm Under Pressure').waitFor();
  await onPath(page, 'Calm Under Pressure');

  // Only a choice that was stored outlives a reload.
  await page.reload();
  await openTab(page, 'Paths');
  await onPath(page, 'Calm Under Pressure');
});

test('a chosen path that can’t be read keeps its place', async ({ context, backend }) => {
  const page = await context.newPage();
  // Reads the store at each call, so the last line of the test sees the profile as it is by then.
  const choice = () => backend.store.get<{ currentPathId: string }>('profiles/member-established')!;
  backend.store.set('profiles/member-established', { ...choice(), currentPathId: 'path-evenings' });
  let isBroken = true;
  // The id may stand in the address or in the body of a request, so both are searched as one text.
  // `isBroken` is read at each request: setting it to false repairs the path without removing the
  // rule. `fallback` leaves other requests to the rules set up elsewhere.
  await page.route(/documents/, (route) =>
    isBroken && /contentGroups\/path-evenings/.test(route.request().url() + route.request().postData())
      ? route.abort()
      : route.fallback(),
  );
  await page.goto('/');
  await openTab(page, 'Paths');
  const failure = page.getByText("Couldn't load your path. Tap to try again.");
  await failure.waitFor();
  isBroken = false;
  await failure.click();
  await onPath(page, 'Four Evenings Off');
  // The failed load must not have put another path in the place of the chosen one.
  expect(choice().currentPathId).toBe('path-evenings');
});

test('an outcome leads to its paths, and to all others by level and interest', async ({ page }) => {
  await openTab(page, 'Paths');
  // Polled, because the picture can change once a font has arrived.
  for (const emoji of ['🌱', '🌙']) await expect.poll(() => isInColour(page.getByText(emoji))).toBe(true);
  await press(page, 'Business Growth');
  // The most loved mentor is known a moment after the paths. Nothing may move when it appears.
  const favorite = page.getByRole('button', { name: /^Most loved/ });
  await favorite.waitFor();
  expect(await favorite.textContent()).toContain('Clear Offers');
  for (const text of ["EVERYONE'S FAVORITE", 'Most loved', 'Featured by our team'])
    await page.getByText(text).waitFor();
  await page.getByText('Browse by interest and expertise').waitFor();
  await press(page, 'Expert');
  await page.getByText('First Hires').waitFor();
  // The level stays chosen while the interest is added. 'Expert' alone still finds a path, both
  // together find none, so the filters narrow each other.
  await press(page, 'Mindfulness');
  await page.getByText('No paths match these filters.').waitFor();

  await page.goBack();
  await press(page, 'Sleep Stories');
  await page.getByText("Couldn't load these paths. Tap to try again.").waitFor();
});

test('a path is mastered once', async ({ context, backend }) => {
  const page = await context.newPage();
  const nora = backend.store.get<{ finishedLessons: string[] }>('profiles/member-established')!;
  // Adds the one lesson that completes the chosen path, so it is already mastered when it is first
  // opened. The rest of the profile is carried over.
  backend.store.set('profiles/member-established', {
    ...nora,
    currentPathId: 'path-reset',
    finishedLessons: [...nora.finishedLessons, 'lesson-reset-2'],
  });
  await page.goto('/');
  await openTab(page, 'Paths');
  const message = page.getByText('Path mastered');
  await message.waitFor();
  await page.getByText('100%').waitFor();
  await page.getByText('MASTERED', { exact: true }).waitFor();
  // The message leaves by itself. It has to be out of the document before the second visit, or the
  // count at the end could meet the first one.
  await message.waitFor({ state: 'detached' });

  await openTab(page, 'For you');
  await openTab(page, 'Paths');
  await onPath(page, 'One Small Reset');
  await page.getByText('MASTERED', { exact: true }).waitFor();
  // `count` doesn't wait, so the mark above has to be seen first. By then the path is drawn, and a
  // repeated message would be too.
  expect(await message.count()).toBe(0);
});

test('a download is stopped, and refused where it can’t go well', async ({ page, context, backend }) => {
  await openTab(page, 'Paths');
  // Slow media keep the download running long enough to be stopped.
  backend.switches.set('media-slow', true);
  await press(page, 'Download path');
  await page.getByText('Downloading path…').waitFor();
  await press(page, 'Stop downloading path');
  await page.getByText('Lessons that have finished downloading stay available offline.').waitFor();
  await press(page, 'Stop');

  // The button returns only when the download has really ended, and the next case starts from it.
  await page.getByRole('button', { name: 'Download path' }).waitFor();
  await context.setOffline(true);
  await press(page, 'Download path');
  await page.getByText("You're offline. Connect to the internet to download.").waitFor();
  await context.setOffline(false);

  // Leaves 10 bytes free, too few for any lesson.
  await page.evaluate(`navigator.storage.estimate = async () => ({ quota: 100, usage: 90 })`);
  await press(page, 'Download path');
  await page.getByText('Not Enough Space').waitFor();
  await press(page, 'OK');
  // `connection` can't simply be assigned, so it is defined anew. An event target is used because
  // the application may listen for changes on it. Storage still looks full at this point, yet the
  // message is about Wi-Fi: the kind of connection is looked at before the space.
  await page.evaluate(`Object.defineProperty(navigator, 'connection', {
    value: Object.assign(new EventTarget(), { type: 'cellular' }),
  })`);
  await press(page, 'Download path');
  await page.getByText('Waiting for Wi-Fi').waitFor();
  await press(page, 'OK');
  await page.getByRole('button', { name: 'Download path' }).waitFor();
});
