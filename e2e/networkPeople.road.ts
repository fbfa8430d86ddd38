/*
 * Goes through the members' network as Nora Ellenby and checks what a member can do with
 * communities and people: join and leave, search, follow, block, and decide on waiting posts and
 * requests. The tests start at openNetwork and after a press mostly wait for something that the
 * next screen alone shows, so that the next press doesn't meet the old one. count() reads the page
 * once without waiting; it therefore stands after a waitFor that proves the change has arrived.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { openNetwork, post } from './networkSteps';
import { button, openTab } from './steps';

// The requests test below searches for "nora" and opens this same name as its own profile, so the
// two must change together.
test.use({ as: 'Nora Ellenby' });

/** Only of the screen in front: what it covers can't be pressed. */

async function search(page: Page, text: string, tab?: string) {
  await button(page, 'Search').click();
  // Tab first, then words, so that the text goes into the field as it stands once the tab is
  // chosen. Without a tab the one the search opens with stays.
  if (tab) await page.getByRole('tab', { name: tab }).click();
  await page.getByPlaceholder('Search network and user').fill(text);
}

test('a community is joined, and left again', async ({ page }) => {
  await openNetwork(page, 'Explore');
  await button(page, /^Deep Focus/).click();
  // The number before joining. 688 here and 689 after Join show that the member was added once.
  await button(page, '688 members').waitFor();
  expect(await button(page, 'New post').count()).toBe(0);
  await button(page, 'Join').click();
  await button(page, 'New post').waitFor();
  await button(page, '689 members').waitFor();
  expect(await button(page, 'Join').count()).toBe(0);

  await button(page, 'Settings').click();
  await button(page, 'Leave Network').click();
  await button(page, 'Join').waitFor();
});

test('a search finds communities and people', async ({ page }) => {
  await openNetwork(page);
  await search(page, 'mo');
  await button(page, /^Morning Momentum/).waitFor();
  await openTab(page, 'Users');
  await page.getByPlaceholder('Search network and user').fill('may');
  await button(page, 'Maya Lindenvik').waitFor();
  await button(page, 'Clear').click();
  await button(page, 'Maya Lindenvik').waitFor({ state: 'detached' });
  await expect(page.getByPlaceholder('Search network and user')).toBeFocused();
});

test('somebody is asked, and blocked', async ({ page }) => {
  await openNetwork(page);
  await search(page, 'aiko', 'Users');
  await button(page, 'Aiko Tanabira').click();
  // Seen before the block, so that its absence further down is the block's doing and not that of a
  // post which never came.
  await post(page, 'Autumn, from the train.').waitFor();
  await button(page, 'Follow').click();
  await button(page, 'Cancel request').waitFor();

  await button(page, 'Settings').click();
  await button(page, 'Block user').click();
  await button(page, 'Unblock user').waitFor();
  await button(page, 'Back').click();
  await post(page, 'Autumn, from the train.').waitFor({ state: 'detached' });
  expect(await page.getByRole('tab', { name: 'Timeline' }).count()).toBe(0);
  await button(page, 'Unblock user').click();
  await button(page, 'Follow').waitFor();
});

test('waiting posts are accepted and declined', async ({ page, backend }) => {
  await openNetwork(page, 'My Networks');
  await button(page, /^Strong Every Day/).click();
  await button(page, /2 posts need approval/).click();

  const waiting = post(page, 'My new shoes');
  // Set once and not reset: the first Accept must fail and leave the post waiting, the second must
  // go through.
  backend.switches.set('social-next-write-fails', true);
  await waiting.getByRole('button', { name: 'Accept' }).click();
  await page.getByText("The post wasn't accepted. Please try again.").waitFor();
  await waiting.getByRole('button', { name: 'Accept' }).click();
  await waiting.waitFor({ state: 'detached' });
  await post(page, 'Running with').getByRole('button', { name: 'Decline' }).click();
  await post(page, 'Running with').waitFor({ state: 'detached' });

  await button(page, 'Back').click();
  // Two were waiting; one accepted and one declined leave 0.
  await button(page, /0 posts need approval/).waitFor();
  await post(page, 'My new shoes').waitFor();
  expect(await post(page, 'Running with').count()).toBe(0);
});

test('requests and followers are the member’s to decide on', async ({ page }) => {
  await openNetwork(page);
  await search(page, 'nora', 'Users');
  await button(page, 'Nora Ellenby').click();
  await button(page, /3 Follower/).waitFor();
  await button(page, /^Pending requests/).click();
  await button(page, 'Accept').first().click();
  await button(page, 'Back').click();
  // One accepted request turns 3 followers into 4. Waiting for the new number also keeps the list
  // from being opened too early.
  await button(page, /4 Follower/).click();

  await openTab(page, 'Followers');
  await button(page, 'More about Jonas Wetterby').click();
  await button(page, 'Remove user').click();
  await page.getByText('Follower is Removed').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Jonas Wetterby').waitFor({ state: 'detached' });
});

test('a list that is shorter than the window goes on by itself', async ({ page }) => {
  await openNetwork(page, 'My Networks');
  await button(page, /^Clear Mind/).click();
  await button(page, /members$/).click();
  // Nothing turns the wheel here, so the sixteenth row (nth counts from 0) has to come without
  // scrolling.
  await button(page, /^More about/)
    .nth(15)
    .waitFor();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await openTab(page, 'Explore');
  await page.getByRole('link', { name: 'Create Network' }).click();
  await button(page, 'Select Category').click();
  await button(page, 'Travel').press('Enter');
  // The dialog has a "Travel" of its own, so it must be gone before the same name can prove that
  // the form took the choice.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await button(page, 'Travel').waitFor();
});
