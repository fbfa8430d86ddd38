/*
 * Reads and writes in the network of communities: likes, votes, comments, replies and the deletion
 * of posts. The tests begin at the feed, find a post by its words and work inside it, with the
 * author's name telling comments apart. Stored data and switches of the backend prepare refusals,
 * and the tests then check that the words someone wrote are still in the field. Two tests use a
 * second device with another member, to see changes arrive on a page where nobody pressed
 * anything.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { openNetwork, openPost, post, scrollTo } from './networkSteps';
import { openTab } from './steps';

test.use({ as: 'Nora Ellenby' });

const comment = (page: Page, author: string) => page.getByRole('article', { name: `Comment by ${author}` });
const box = (page: Page) => page.getByPlaceholder('Say something valuable...');

/**
 * Replaces what is in the field and submits it, without waiting for the result: some callers
 * expect a refusal. The name is exact because other buttons, such as "Post menu", contain the same
 * word.
 */
async function say(page: Page, text: string) {
  await box(page).fill(text);
  await page.getByRole('button', { name: 'Post', exact: true }).click();
}

test('a like counts at once, and no longer when it is refused', async ({ page, backend }) => {
  await openNetwork(page);
  // The count is part of the name, so finding the button also checks the number: 12 becomes 13
  // with the first press and 12 again with the second.
  const like = (name: string) => post(page, 'Good morning from the slow train').getByRole('button', { name });
  await like('12 likes').click();
  await like('13 likes').click();
  await like('12 likes').waitFor();

  // Holds for the next write, so it is set after the two likes that should succeed. The count must
  // then return to 12 once the message has come.
  backend.switches.set('social-next-write-fails', true);
  await like('12 likes').click();
  await page.getByText("That didn't work. Please try again.").waitFor();
  await like('12 likes').waitFor();
});

test('what is new is one press away, wherever one reads', async ({ page }) => {
  await openNetwork(page);
  const first = page.getByRole('article', { name: /^Post by/ }).first();
  await first.waitFor();
  await scrollTo(page, 'Five corners of my desk');
  const refresh = page.getByRole('button', { name: 'Refresh' });
  // The button has to be in view down here, without scrolling back up to it.
  await expect(refresh).toBeInViewport();
  await refresh.click();
  await first.waitFor();
  await expect(first).toBeInViewport();
});

test('own communities are listed with what they are about', async ({ page }) => {
  await openNetwork(page);
  // Seen in the feed first, so that its absence in the list of own communities means something.
  await page.getByRole('button', { name: 'Create' }).waitFor();
  await openTab(page, 'My Networks');
  const row = page.getByRole('button', { name: /Morning Momentum/ });
  await row.getByText('1.3k members').waitFor();
  await row.getByText('+2').waitFor();
  expect(await page.getByRole('button', { name: 'Create' }).count()).toBe(0);
});

test('a moderator whom the author blocked learns that no comment is possible', async ({
  context,
  backend,
}) => {
  // A page opened after nothing else has run would already have loaded the feed; here the store is
  // changed first and the address opened afterwards.
  const page = await context.newPage();
  const nora = 'member-established';
  backend.store.patch(`socialMembers/community-mind:${nora}`, { isModerator: true });
  // The key names the one who blocks and then the one who is blocked, the same order as from and
  // to.
  backend.store.set(`socialBlocks/user-ana:${nora}`, { from: 'user-ana', to: nora });
  await page.goto('/');
  await openNetwork(page);
  await openPost(page, 'What did you stop doing this year?');
  await say(page, 'Window seats');
  await page.getByText("You can't comment on this post.").waitFor();
  // A refusal must not empty the field, or the words would have to be written again.
  await expect(box(page)).toHaveValue('Window seats');
});

test('nothing that was written under a post is lost', async ({ page, backend }) => {
  await openNetwork(page);
  await openPost(page, 'What did you stop doing this year?');
  await say(page, 'Great reminder');
  await comment(page, 'Nora Ellenby').filter({ hasText: 'Great reminder' }).waitFor();
  // After a success the field is emptied; the refusals that follow must leave it as it was.
  await expect(box(page)).toHaveValue('');

  await say(page, 'Such a zumblefrotz');
  await page.getByText('Text contain blocked word').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByText('Your comment contains inappropriate word. Please review and delete it.').waitFor();
  await expect(box(page)).toHaveValue('Such a zumblefrotz');

  backend.switches.set('social-next-write-fails', true);
  // Several lines make a tall field, which is when a message is likeliest to lie over it.
  const long = 'Window seats\n'.repeat(5);
  await say(page, long);
  const message = page
    .getByRole('status')
    .filter({ hasText: "Your comment wasn't posted. Please try again." });
  await expect(box(page)).toHaveValue(long);
  // The message must not cover the field.
  const [{ y, height }, words] = [(await message.boundingBox())!, (await box(page).boundingBox())!];
  // The lower edge of the message may at most touch the upper edge of the field: a message at 500
  // with a height of 40 ends at 540, so the field must start at 540 or below.
  expect(y + height).toBeLessThanOrEqual(words.y);
  await box(page).fill('Window seats');
  await openTab(page, 'Journal');
  // The first round comes back through the tabs, the second after a reload. The draft thus has to
  // outlast both leaving the post and losing the memory of the page.
  for (const isReloaded of [false, true]) {
    if (isReloaded) await page.reload();
    await openNetwork(page);
    await openPost(page, 'What did you stop doing this year?');
    await expect(box(page)).toHaveValue('Window seats');
  }
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await comment(page, 'Nora Ellenby').filter({ hasText: 'Window seats' }).waitFor();
  // The comment was tried before and refused, so this makes sure that it does not stand there
  // twice.
  await expect(comment(page, 'Nora Ellenby').filter({ hasText: 'Window seats' })).toHaveCount(1);

  // While the comment is being deleted, it must not look like one that is being sent.
  const written = comment(page, 'Nora Ellenby').filter({ hasText: 'Window seats' });
  await written.getByRole('button', { name: 'Comment menu' }).click();
  await page.getByRole('button', { name: 'Delete Comment' }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await written.waitFor({ state: 'hidden' });
  // Looks once, right after the comment is hidden, and over the whole page: the words must not
  // turn up in another place, such as the field.
  expect(await page.getByText('Window seats').count()).toBe(0);
});

test('a reply stands under what it answers', async ({ page }) => {
  await openNetwork(page);
  await openPost(page, 'What did you stop doing this year?');
  const answered = comment(page, 'Jonas Wetterby');
  await answered.getByRole('button', { name: 'Reply' }).click();
  await page.getByText('Replying to Jonas Wetterby').waitFor();
  await say(page, 'On buses, too');
  // Replies are folded away under their comment. The new one is looked for inside the answered
  // comment, so one placed elsewhere would not be found.
  await answered.getByRole('button', { name: 'View 1 replies' }).click();
  await answered.getByRole('article', { name: 'Reply by Nora Ellenby' }).waitFor();
  expect(await page.getByText('Replying to').count()).toBe(0);
});

test('who has no name is called a member', async ({ page, backend }) => {
  // Emptied before the network is opened, so that the name is missing from the first load on. The
  // substitute must serve in the comment, the reply line and the profile alike.
  backend.store.patch('socialUsers/user-jonas', { displayName: '' });
  await openNetwork(page);
  await openPost(page, 'What did you stop doing this year?');
  const written = comment(page, 'Kelo member');
  await written.getByRole('button', { name: 'Reply' }).click();
  await page.getByText('Replying to Kelo member').waitFor();
  await written.getByRole('link', { name: 'Kelo member' }).click();
  await page.getByRole('heading', { name: 'Kelo member' }).waitFor();
});

test('what one member does stands on the other’s open page', async ({ page, otherDevice, signIn }) => {
  const other = await otherDevice();
  await other.goto('/');
  await signIn('Iris Tavenor', other);
  // Both pages stand on the same post before anything happens, so what appears later has to arrive
  // without being opened again.
  for (const each of [page, other]) {
    await openNetwork(each);
    await openPost(each, 'When do you think best?');
  }

  await say(other, 'In the bath');
  await comment(page, 'Iris Tavenor').filter({ hasText: 'In the bath' }).waitFor();

  await page.getByRole('button', { name: 'Like', exact: true }).first().click();
  await other.getByRole('button', { name: '20 likes' }).waitFor();

  // Part of the answers is folded away, and has to be shown before this one can be chosen.
  await other.getByRole('button', { name: '2 more options' }).click();
  await other.getByRole('radio', { name: 'Late morning' }).click();
  await other.getByRole('button', { name: 'Submit' }).click();
  await post(page, 'When do you think best?').getByText('42 votes').waitFor();
  await other.getByRole('button', { name: 'View full results' }).waitFor();
});

test('an answer to a comment that was deleted meanwhile keeps its words', async ({
  page,
  otherDevice,
  signIn,
}) => {
  const other = await otherDevice();
  await other.goto('/');
  await signIn('Iris Tavenor', other);
  for (const each of [page, other]) {
    await openNetwork(each);
    await openPost(each, 'When do you think best?');
  }
  await say(other, 'In the bath');
  const answered = comment(page, 'Iris Tavenor').filter({ hasText: 'In the bath' });
  await answered.getByRole('button', { name: 'Reply' }).click();
  // The reply is written, but not sent, while the comment it answers still exists.
  await box(page).fill('With a notebook?');

  await comment(other, 'Iris Tavenor').getByRole('button', { name: 'Comment menu' }).click();
  await other.getByRole('button', { name: 'Delete Comment' }).click();
  await other.getByRole('button', { name: 'Delete', exact: true }).click();
  // Waits until the first page knows of the deletion, so that the reply is sent to a comment that
  // is already gone.
  await answered.waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByText('That comment was deleted. You can post your reply as a comment.').waitFor();
  await expect(box(page)).toHaveValue('With a notebook?');
  // The first press brings the message and keeps the words; the second sends the same words as a
  // comment of their own.
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await comment(page, 'Nora Ellenby').filter({ hasText: 'With a notebook?' }).waitFor();
});

test('pictures open over the whole screen', async ({ page }) => {
  await openNetwork(page);
  const card = await scrollTo(page, 'Five corners of my desk');
  await card.getByText('+ 2').waitFor();
  await card.getByRole('button', { name: 'Open picture 4 of 5' }).click();
  // The card has a button called "Open picture 4 of 5", while this is an image, so it is found by
  // its role once the picture is open.
  await page.getByRole('img', { name: 'Picture 4 of 5' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('img', { name: 'Picture 4 of 5' }).waitFor({ state: 'detached' });
});

test('an own post goes only after a yes', async ({ page }) => {
  await openNetwork(page);
  const card = await scrollTo(page, 'Note to self');
  const askToDelete = async () => {
    await card.getByRole('button', { name: 'Post menu' }).click();
    await page.getByRole('button', { name: 'Delete Post' }).click();
    await page.getByText('Delete this post').waitFor();
  };
  // Asked twice: after Cancel the card must still be there, since the second question is opened
  // from its own menu.
  await askToDelete();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await askToDelete();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await card.waitFor({ state: 'detached' });
});
