/*
 * Looks at the moments between a press and its answer: a comment or post on its way, rows without
 * their details, pictures half uploaded. Tests that need this call slowConnection on the context
 * before they open a page, because its route catches only sockets opened later. They then hold
 * right before the step whose answer shall be late, check what shows meanwhile, and release. The
 * newsfeed test cuts the connection with setOffline instead, and the one about replies runs at
 * normal speed.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { openNetwork, openPost, post, scrollTo, slowConnection, write } from './networkSteps';
import { button, openTab } from './steps';

test.use({ as: 'Nora Ellenby' });

/**
 * One field serves comments and replies. It is a function of the page because several tests here
 * open a page of their own.
 */
const box = (page: Page) => page.getByPlaceholder('Say something valuable...');
const discussed = 'What did you stop doing this year?';

test('words on their way leave their field to the next ones', async ({ context }) => {
  const connection = await slowConnection(context);
  const page = await context.newPage();
  await page.goto('/');
  await openNetwork(page);
  await openPost(page, discussed);
  connection.hold();
  await box(page).fill('Checking the weather');
  await button(page, 'Post').click();
  const sending = page.getByRole('status', { name: 'Sending' });
  await expect(sending).toContainText('Checking the weather');

  // Leaving and coming back during the wait must neither lose the pending words nor put them back
  // into the field.
  await button(page, 'Back').click();
  await openPost(page, discussed);
  await expect(sending).toContainText('Checking the weather');
  await expect(box(page)).toHaveValue('');
  // Typed before the release, so that the arrival of the first comment has something it could
  // wrongly clear.
  await box(page).fill('Counting steps');
  connection.release();
  const written = page.getByRole('article', { name: 'Comment by Nora Ellenby' });
  await expect(written.first()).toContainText('Checking the weather');
  await expect(sending).toHaveCount(0);
  await expect(box(page)).toHaveValue('Counting steps');
});

/** At the first visit a member joins some communities, after which all are read again. */
async function visitOnce(page: Page) {
  await openNetwork(page);
  await openTab(page, 'My Networks');
  await page.getByRole('button', { name: 'Better Together' }).waitFor();
}

test('own communities are as high before their categories come', async ({ context }) => {
  const connection = await slowConnection(context);
  const page = await context.newPage();
  await page.goto('/');
  // The joining of the first visit is over before the reload, so that no second reading of the
  // lists disturbs the measuring.
  await visitOnce(page);
  await page.reload();
  await openNetwork(page);
  // The feed has to be there before the hold, or its own answers would be held as well.
  await page
    .getByRole('article', { name: /^Post by/ })
    .first()
    .waitFor();
  connection.hold();
  await openTab(page, 'My Networks');
  const row = page.getByRole('button', { name: 'Strong Every Day' });
  // boundingBox gives null for a row that isn't visible, and the height is then undefined. Waiting
  // for the row first keeps two undefined heights from passing as equal.
  const height = async () => (await row.boundingBox())?.height;
  await row.waitFor();
  const before = await height();
  connection.release();
  // The category's text shows that the held answers have arrived; measured earlier, the same state
  // would be compared with itself.
  await row.getByText('Health').waitFor();
  expect(await height()).toBe(before);
});

test('the sections to explore keep their place while they come', async ({ context }) => {
  const connection = await slowConnection(context);
  const page = await context.newPage();
  await page.goto('/');
  await visitOnce(page);
  connection.hold();
  await openTab(page, 'Explore');
  const last = page.getByRole('heading', { name: 'Categories' });
  await last.waitFor();
  const before = await last.boundingBox();
  connection.release();
  for (const name of ['Deep Focus', 'Clear Mind', 'Books'])
    await page.getByRole('button', { name }).first().waitFor();
  // The whole box is compared, so a section above that grew or shrank on arrival would show as
  // another y.
  expect(await last.boundingBox()).toEqual(before);
});

test('a post on its way leaves its author to read on, and its page to the next one', async ({ context }) => {
  const connection = await slowConnection(context);
  const page = await context.newPage();
  await page.goto('/');
  await openNetwork(page);
  // A locator is looked up anew at each use: after the new post has arrived, this means whichever
  // post then stands on top.
  const first = page.getByRole('article', { name: /^Post by/ }).first();
  await write(page, 'Post', 'Morning Momentum');
  const title = page.getByPlaceholder('Add a title...');
  await title.fill('Out early');
  await page.getByPlaceholder("What's going on...").fill('Fog over the river');
  connection.hold();
  await button(page, 'Post').click();
  await button(page, 'Close').click();
  await (await scrollTo(page, 'Five corners of my desk')).scrollIntoViewIfNeeded();
  connection.release();
  // Being in the page is enough here, since the reader is further down and the new post need not
  // be seen.
  await post(page, 'Fog over the river').waitFor({ state: 'attached' });
  await expect(first).not.toBeInViewport();

  await write(page, 'Post', 'Morning Momentum');
  await expect(title).toHaveValue('');
});

test('two replies to a long thread stand at its end', async ({ page }) => {
  await openNetwork(page);
  await openPost(page, discussed);
  const thread = page.getByRole('article', { name: 'Comment by Ana Ruvelle' });
  await thread.getByRole('button', { name: /^View \d+ replies/ }).click();
  // This button shows that part of the thread isn't loaded yet, and the replies are written in
  // just that state.
  await thread.getByRole('button', { name: 'View more replies' }).waitFor();
  const own = thread.getByRole('article', { name: 'Reply by Nora Ellenby' });
  for (const [index, text] of ['A drawer?', 'Or the fridge'].entries()) {
    await thread.getByRole('button', { name: 'Reply', exact: true }).first().click();
    await box(page).fill(text);
    await button(page, 'Post').click();
    // The first reply is looked for at place 0 and the second at 1, which proves their order. The
    // count of 2 afterwards would catch a reply shown both as sent and as received.
    await expect(own.nth(index)).toContainText(text);
  }
  await expect(own).toHaveCount(2);
  await expect(page.getByText('Sending…')).toHaveCount(0);
});

/** Small, and told apart by their names. */
async function pictures(page: Page, count: number) {
  // The part after the comma is the bare base64; what stands before it only names the type.
  const drawn = await page.evaluate(() => document.createElement('canvas').toDataURL().split(',')[1]);
  const buffer = Buffer.from(drawn, 'base64');
  // Names start at 0 in each call: picks of 2 and then 10 give 0.png and 1.png twice over.
  return Array.from({ length: count }, (_, index) => ({
    name: `${index}.png`,
    mimeType: 'image/png',
    buffer,
  }));
}

async function pick(page: Page, count: number) {
  // Waited for before the click, and awaited after it, as the event could otherwise pass
  // unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photo' }).click();
  await (await chooser).setFiles(await pictures(page, count));
}

test('of many pictures ten are taken, and each goes and comes by itself', async ({ context }) => {
  const connection = await slowConnection(context);
  const page = await context.newPage();
  await page.goto('/');
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await page.getByPlaceholder('Add a title...').fill('A week in pictures');

  // The browser takes its time to draw them.
  await page.evaluate(() => {
    const draw = window.createImageBitmap;
    // One promise holds back all drawing, and goOn is its resolve. Once called it stays resolved,
    // so later pictures are drawn without delay.
    const drawing = new Promise<void>((resolve) => Object.assign(window, { goOn: resolve }));
    window.createImageBitmap = ((file: Blob) => drawing.then(() => draw(file))) as typeof draw;
  });
  const onTheirWay = page.getByRole('progressbar', { name: 'Uploading picture' });
  await pick(page, 2);
  await expect(onTheirWay).toHaveCount(2);
  // Two and ten make twelve: ten stay, two are left out, and the message says so.
  await pick(page, 10);
  await page.getByText('Maximum number of images exceeded').waitFor();
  await button(page, 'OK').click();
  await expect(onTheirWay).toHaveCount(10);
  await page.evaluate('goOn()');
  const remove = button(page, 'Remove picture');
  await expect(remove).toHaveCount(10);

  connection.hold();
  await remove.nth(0).click();
  // The buttons are counted anew at each press, so if the first picture goes at once, this is the
  // third of the old row. Either way ten less two leaves eight.
  await remove.nth(1).click();
  connection.release();
  await expect(remove).toHaveCount(8);
  await expect(onTheirWay).toHaveCount(0);
  await expect(button(page, 'Post')).toBeEnabled();
});

test('the newsfeed goes on after a page that did not come', async ({ page, context }) => {
  await openNetwork(page);
  const posts = page.getByRole('article', { name: /^Post by/ });
  await posts.first().waitFor();
  await context.setOffline(true);
  const message = page.getByText("Couldn't load more posts. Tap to try again.");
  await page.mouse.move(195, 400);
  // One turn of the wheel may not reach the end of what is loaded, so turning and looking are
  // repeated; the short timeout lets the next turn come soon.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(message).toBeVisible({ timeout: 500 });
  }).toPass();
  await context.setOffline(false);
  // Nobody taps the message: it has to go by itself once the connection is back.
  await expect(message).toHaveCount(0);
  await openPost(page, 'Five corners of my desk');
});
