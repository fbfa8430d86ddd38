/*
 * Writes posts, polls and communities through their forms and checks what is stored in the end,
 * and what a form keeps when a write is refused or given up. For a post the way leads through
 * openNetwork and write to the form, then over the title, body and send helpers to the card in the
 * feed, found by its text. Files go in through attach, which returns once the last of them has its
 * remove button. Refusals come from a blocked word, or from a backend switch set shortly before
 * the press that it shall hit.
 */
import { join } from 'path';
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { openNetwork, post, write } from './networkSteps';
import { openTab } from './steps';

test.use({ as: 'Nora Ellenby' });

/**
 * Exactly two: the tests below look for "picture 2 of 2" and, after one is removed, for "1 of 1".
 */
const pictures = ['icon.png', 'splash.png'].map((name) => join(__dirname, '..', 'assets', name));

const title = (page: Page) => page.getByPlaceholder('Add a title...');
const body = (page: Page) => page.getByPlaceholder("What's going on...");
/**
 * Exact, because names are otherwise matched in part and "Post menu" would be found too.
 */
const send = (page: Page) => page.getByRole('button', { name: 'Post', exact: true });

/** A photo as phones take it upright: stored on its side, with notes on how to turn it and where it was taken. */
async function photo(page: Page) {
  const drawn = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    // Lying, 40 by 30. The test expects 30 by 40 once it has been turned.
    Object.assign(canvas, { width: 40, height: 30 });
    return canvas.toDataURL('image/jpeg').split(',')[1];
  });
  const picture = Buffer.from(drawn, 'base64');
  const turned = 'II*\0\b\0\0\0\x01\0\x12\x01\x03\0\x01\0\0\0\x06\0\0\0\0\0\0\0';
  // latin1 writes one byte for each character here, so the length of the buffer is the length of
  // the text.
  const notes = Buffer.from(`Exif\0\0${turned}46.2 N`, 'latin1');
  // The length counts its own two bytes as well. Its high byte is fixed at 0, so the notes may
  // have 253 bytes at most.
  const head = Buffer.from([0xff, 0xe1, 0, notes.length + 2]);
  // The notes go in right behind the two bytes that open a JPEG; the picture itself follows
  // unchanged.
  const buffer = Buffer.concat([picture.subarray(0, 2), head, notes, picture.subarray(2)]);
  return { name: 'IMG_0001.jpg', mimeType: 'image/jpeg', buffer };
}

type Kind = 'picture' | 'video';

async function attach(
  page: Page,
  files: string[] | Awaited<ReturnType<typeof photo>>[],
  kind: Kind = 'picture',
) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: kind === 'video' ? 'Video' : 'Photo' }).click();
  await (await chooser).setFiles(files);
  // nth counts from 0, so two files are waited for at nth(1). This holds for a form that had no
  // attachments of this kind before.
  await page
    .getByRole('button', { name: `Remove ${kind}` })
    .nth(files.length - 1)
    .waitFor();
}

test('a post names somebody and carries pictures; one is taken away again', async ({ page }) => {
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await title(page).fill('Out early');
  // A title alone isn't enough to send.
  await expect(send(page)).toBeDisabled();
  await body(page).click();
  await page.keyboard.type('@may');
  const offered = page.getByRole('list', { name: 'People to mention' }).getByRole('button', { name: /Maya/ });
  await offered.waitFor();
  // The keyboard alone is enough.
  await page.keyboard.press('Tab');
  // Matches only if the offered person is also the element in focus, so Enter is pressed where Tab
  // really led and not where the test would put it.
  await offered.and(page.locator(':focus')).press('Enter');
  await page.keyboard.type('came, too');
  // Text is typed behind the name and, after Home, in front of it. The name must come through both
  // as one link.
  await page.keyboard.press('Home');
  await page.keyboard.type('Hello ');
  await attach(page, pictures);
  await send(page).click();

  const card = page.getByRole('article', { name: /^Post by/ }).first();
  await card.getByText('Out early').waitFor();
  await card.getByRole('link', { name: '@Maya Lindenvik', exact: true }).waitFor();
  await card.getByRole('button', { name: 'Open picture 2 of 2' }).waitFor();

  await card.getByRole('button', { name: 'Post menu' }).click();
  await page.getByRole('button', { name: 'Edit Post' }).click();
  await page.getByRole('button', { name: 'Remove picture' }).first().click();
  await page.getByRole('button', { name: 'Save' }).click();
  await card.getByRole('button', { name: 'Open picture 1 of 1' }).waitFor();
  // The edit took away a picture only; the mention must still be a link after the text was saved
  // again.
  await card.getByRole('link', { name: '@Maya Lindenvik', exact: true }).waitFor();
});

test('what is typed into a post while its form still opens stays', async ({ page }) => {
  await openNetwork(page);
  await write(page, 'Post', 'Clear Mind');
  await title(page).focus();
  // Eighteen keys 30 ms apart take about half a second, so typing goes on while the form settles.
  // A form that put in its starting value late would wipe the first letters.
  await page.keyboard.type('Written in a hurry', { delay: 30 });
  await expect(title(page)).toHaveValue('Written in a hurry');
});

test('a photo stands upright and does not tell where it was taken', async ({ page }) => {
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await title(page).fill('Out early');
  await body(page).fill('Fog over the river');
  await attach(page, [await photo(page)]);
  await send(page).click();

  const picture = post(page, 'Fog over the river')
    .getByRole('button', { name: 'Open picture' })
    .locator('img');
  const address = await picture.getAttribute('src');
  // The bytes are fetched as the feed serves them, since the note could not be seen in the drawn
  // picture.
  const sent = await (await page.request.get(address ?? '')).body();
  expect(sent.includes('46.2 N')).toBe(false);
  const size = await picture.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);
  expect(size).toEqual([30, 40]);
});

test('a video stands there by its own first picture', async ({ page }) => {
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await title(page).fill('Before sunrise');
  await body(page).fill('Nobody else was up');
  await attach(page, [join(__dirname, '..', 'backend', 'media', 'tall.mp4')], 'video');
  const sizeOf = (image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight];
  // Only a picture held in the page itself as JPEG data matches: the still shown in the form
  // before sending.
  const still = page.locator('img[src^="data:image/jpeg"]');
  // Measured before sending, as the form and its still are gone afterwards.
  const taken = await still.evaluate(sizeOf);
  await send(page).click();
  const shown = post(page, 'Nobody else was up')
    .getByRole('button', { name: /^Open video/ })
    .locator('img');
  // An image has a natural size of 0 by 0 until it is loaded, so the size is asked for repeatedly.
  await expect.poll(() => shown.evaluate(sizeOf)).toEqual(taken);
});

test('what was changed in a post and not saved is gone after a yes', async ({ page }) => {
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await title(page).fill('Two covers');
  await body(page).fill('Which one?');
  await attach(page, pictures);
  await send(page).click();
  await post(page, 'Which one?')
    .getByRole('button', { name: / comments?$/ })
    .click();

  const editor = page.getByRole('dialog', { name: 'Edit Post' });
  const remove = editor.getByRole('button', { name: 'Remove picture' });
  const question = page.getByText('Discard your changes');
  const open = async () => {
    await page.getByRole('button', { name: 'Post menu' }).click();
    await page.getByRole('button', { name: 'Edit Post' }).click();
    // The second remove button shows that both pictures are back, so each opening also proves that
    // the discard before it changed nothing stored.
    await remove.nth(1).waitFor();
  };
  // Without changes nothing is asked.
  await open();
  await editor.getByRole('button', { name: 'Close' }).click();
  // Had a question been asked, the editor would still be there and this wait would run out.
  await editor.waitFor({ state: 'detached' });

  // The form's own button and the browser's way back must behave alike. Each is tried twice in a
  // round: first answered with Keep Editing, to see that the question comes again, then with
  // Discard.
  for (const leave of [() => editor.getByRole('button', { name: 'Close' }).click(), () => page.goBack()]) {
    await open();
    await remove.first().click();
    await remove.nth(1).waitFor({ state: 'detached' });
    await leave();
    await question.waitFor();
    await page.getByRole('button', { name: 'Keep Editing' }).click();
    await question.waitFor({ state: 'detached' });
    await leave();
    await page.getByRole('button', { name: 'Discard', exact: true }).click();
    await editor.waitFor({ state: 'detached' });
  }
  // Opened once more for the last discard, which no further round would check.
  await open();
});

test('a post that was not taken keeps its words, and stands once in the end', async ({ page, backend }) => {
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await title(page).fill('Two notes');
  await body(page).fill('Such a zumblefrotz');
  await send(page).click();
  await page.getByText('Text contain blocked word').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  // The refusal must leave the words in the field, to be mended and not typed again.
  await expect(body(page)).toHaveValue('Such a zumblefrotz');

  await body(page).fill('Such a quiet street');
  backend.switches.set('social-next-write-fails', true);
  await send(page).click();
  await page.getByText('Failed to create post').waitFor();

  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByText('Discard this post').waitFor();
  await page.getByRole('button', { name: 'Keep Editing' }).click();
  // Goes to another tab with the form unsent. Coming back must bring the draft with its mended
  // text, not the refused one.
  await openTab(page, 'Journal');
  await openNetwork(page);
  await write(page, 'Post', 'Morning Momentum');
  await expect(title(page)).toHaveValue('Two notes');
  await expect(body(page)).toHaveValue('Such a quiet street');

  await send(page).click();
  await post(page, 'Such a quiet street').waitFor();
  // Two tries failed before this one, and neither may have left a post of its own behind.
  await expect(post(page, 'Such a quiet street')).toHaveCount(1);
});

test('a poll needs a question and two options', async ({ page }) => {
  await openNetwork(page);
  const first = page.getByRole('article', { name: /^Post by/ }).first();
  await first.waitFor();
  await page.mouse.move(195, 400);
  // Scrolled away on purpose: that the first post is in view after sending would prove nothing in
  // a feed that had never moved.
  await page.mouse.wheel(0, 1500);
  await write(page, 'Poll', 'Morning Momentum');
  const question = page.getByPlaceholder("What's your poll question?");
  await question.fill('When do you zumblefrotz?');
  for (const option of ['Before breakfast', 'After it']) {
    // Checked with no option and again with one; only the second option may free the button.
    await expect(send(page)).toBeDisabled();
    await page.getByRole('button', { name: 'Add option' }).click();
    // Each press adds a field, and the newest is the last.
    await page.getByPlaceholder('Add option').last().fill(option);
  }
  await page.getByRole('button', { name: 'Choose time frame' }).click();
  await page.getByRole('button', { name: '3 days', exact: true }).press('Enter');
  await send(page).click();
  await page.getByText('Text contain blocked word').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  // The refusal was about the question, so the chosen time and the options must still stand.
  await page.getByRole('button', { name: '3 days', exact: true }).first().waitFor();
  await expect(page.getByPlaceholder('Add option').last()).toHaveValue('After it');

  await question.fill('When do you walk?');
  await send(page).click();
  await page.getByRole('heading', { name: 'Network', exact: true }).waitFor();
  const poll = post(page, 'When do you walk?');
  await poll.waitFor();
  await expect(first).toBeInViewport();
  // Of three days a moment has already passed, so the card may say 2 or 3.
  await poll.getByText(/Poll ends in [23] days/).waitFor();
  await poll.getByRole('radio', { name: 'After it' }).click();
  await poll.getByRole('button', { name: 'Submit' }).click();
  await poll.getByText('1 votes').first().waitFor();
});

test('a new community opens under its name, and its owner does not leave it', async ({ page }) => {
  await openNetwork(page);
  await openTab(page, 'Explore');
  await page.getByRole('link', { name: 'Create Network' }).click();
  const create = page.getByRole('button', { name: 'Create community' });
  await page.getByPlaceholder('Name your network').fill('Slow Mornings');
  await page.getByRole('button', { name: 'Select Category' }).click();
  await page.getByRole('button', { name: 'Mindset' }).press('Enter');
  await page.getByRole('radio', { name: 'Private' }).click();
  // Named and given a category, but private and without members, it can't be created yet; Maya is
  // added for that.
  await expect(create).toBeDisabled();
  await page.getByRole('button', { name: 'Add members' }).click();
  await page.getByLabel('Search people').fill('Maya');
  await page.getByRole('button', { name: 'Maya Lindenvik' }).press('Enter');
  await page.getByRole('button', { name: 'Done' }).press('Enter');
  // The dialog must be gone before Enter goes to the form behind it.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await create.press('Enter');
  await page.getByRole('heading', { name: 'Slow Mornings' }).first().waitFor();

  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Leave Network' }).click();
  await page.getByText('This network is yours: you can only close it.').waitFor();
});

test('a community is called anew only once that is stored', async ({ page, backend }) => {
  await openNetwork(page);
  await openTab(page, 'My Networks');
  await page.getByRole('button', { name: /Strong Every Day/ }).click();
  await page.getByRole('button', { name: 'Edit Profile' }).click();
  const name = page.getByPlaceholder('Name your network');
  const save = page.getByRole('button', { name: 'Save' });
  await name.fill('');
  await save.click();
  await page.getByText('Community name is required!').waitFor();

  await name.fill('Strong Each Day');
  // Set only after the empty name was turned down, so that this attempt can't use up the failure
  // meant for the next.
  backend.switches.set('social-next-write-fails', true);
  await save.click();
  await page.getByText("Your changes weren't saved. Please try again.").waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(name).toHaveValue('Strong Each Day');
  // The field keeps the new name while no heading shows it: what others read changes only after a
  // save that worked.
  expect(await page.getByRole('heading', { name: 'Strong Each Day' }).count()).toBe(0);
  await save.click();
  await page.getByRole('heading', { name: 'Strong Each Day' }).first().waitFor();
});

test('a community and a profile are changed from what is stored', async ({ page, backend }) => {
  await openNetwork(page, 'My Networks');
  await page.getByRole('button', { name: /Strong Every Day/ }).click();
  const edit = page.getByRole('button', { name: 'Edit Profile' });
  await edit.click();
  const name = page.getByPlaceholder('Name your network');
  await name.fill('Strong Each Day');
  // Left without saving, so the form must start from the stored name and not from what was typed.
  await page.goBack();
  await edit.click();
  await expect(name).toHaveValue('Strong Every Day');

  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Search' }).click();
  await openTab(page, 'Users');
  await page.getByPlaceholder('Search network and user').fill('nora');
  await page.getByRole('button', { name: 'Nora Ellenby' }).click();
  await edit.click();
  const about = page.getByLabel('About');
  // Read from the field, so the test needn't know the stored text. It is compared after an unsaved
  // change was left behind.
  const stored = await about.inputValue();
  await about.fill('Away');
  await page.getByRole('button', { name: 'Back' }).click();
  await edit.click();
  await expect(about).toHaveValue(stored);

  // A picture from another site that is gone there must hold nothing up.
  await page.getByRole('button', { name: 'Back' }).click();
  const person = { avatarFileId: undefined, avatarCustomUrl: `${backend.url}/gone.png` };
  // Put straight into the store and not through a form, before the edit is opened that has to cope
  // with this picture.
  backend.store.patch('socialUsers/member-established', person);
  await edit.click();
  await about.fill('Away');
  await page.getByRole('button', { name: 'Save' }).click();
  // A save that waited for the missing picture would leave this sign standing.
  await expect(page.getByRole('status', { name: 'Loading...' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByText('Away', { exact: true }).waitFor();
});

test('in the place of a cover that was refused another one is chosen', async ({ page }) => {
  await openNetwork(page, 'Explore');
  await page.getByRole('link', { name: 'Create Network' }).click();
  // Takes a path or a file made up in memory, as setFiles accepts both.
  const upload = async (file: string | Parameters<Page['setInputFiles']>[1]) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Image' }).click();
    await (await chooser).setFiles(file);
  };
  // Plain text under a picture's name and type: it gets past the chooser but can't be read as a
  // picture.
  await upload({ name: 'broken.gif', mimeType: 'image/gif', buffer: Buffer.from('no picture') });
  const again = page.getByRole('button', { name: 'Upload Again' });
  await again.waitFor();
  await upload(pictures[0]);
  await expect(again).toHaveCount(0);
  // That the offer to try again is gone doesn't yet mean the second upload is finished; this waits
  // until the button is no longer busy.
  await expect(page.getByRole('button', { name: 'Upload Image' })).toHaveAttribute('aria-busy', 'false');
});
