/** What several roads do in the members' network. */
import type { BrowserContext, Page } from '@playwright/test';
import { openTab } from './steps';

/**
 * Finds the cards that contain the text, anew at each use, so one constant can follow a post until
 * it is gone. Actions fail if several posts match, so texts should be distinctive.
 */
export const post = (page: Page, text: string) =>
  page.getByRole('article', { name: /^Post by/ }).filter({ hasText: text });

export async function openNetwork(page: Page, tab?: string) {
  await openTab(page, 'Network');
  await page.getByRole('heading', { name: 'Network', exact: true }).waitFor();
  if (tab) await page.getByRole('tab', { name: tab }).click();
}

/** Turns the wheel until the post is there. */
export async function scrollTo(page: Page, text: string) {
  await page
    .getByRole('article', { name: /^Post by/ })
    .first()
    .waitFor();
  await page.mouse.move(195, 400);
  // At most 80 turns of 500 pixels, 40,000 in all. If they run out nothing is thrown; the locator
  // is returned all the same and the caller's next step fails.
  for (let turn = 0; turn < 80 && !(await post(page, text).isVisible()); turn += 1) {
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(60);
  }
  return post(page, text);
}

export async function openPost(page: Page, text: string) {
  const card = await scrollTo(page, text);
  await card.getByRole('button', { name: / comments?$/ }).click();
  await page.getByRole('heading', { name: 'Post', exact: true }).waitFor();
}

export async function write(page: Page, what: 'Post' | 'Poll', community: string) {
  await page.getByRole('button', { name: 'Create', exact: true }).click();
  await page.getByRole('menuitem', { name: what }).click();
  // The name becomes a pattern, so characters special to regular expressions would need escaping.
  await page.getByRole('button', { name: new RegExp(community) }).click();
  await page.getByRole('heading', { name: community, exact: true }).waitFor();
}

/** A slow connection: from `hold` on the network's answers wait, until `release`. For pages that open after it. */
export async function slowConnection(context: BrowserContext) {
  // Undefined lets answers pass; a list collects them.
  let held: (() => void)[] | undefined;
  await context.routeWebSocket(/\/social\/live/, (page) => {
    const network = page.connectToServer();
    // Only answers are handled here. What the page sends still reaches the server, so writes
    // happen during a hold.
    network.onMessage((message) => {
      const arrive = () => page.send(message);
      if (held) held.push(arrive);
      else arrive();
    });
  });
  return {
    // Release before holding again: a new list replaces the old one with all that waits in it.
    hold: () => (held = []),
    release: () => {
      held?.forEach((arrive) => arrive());
      held = undefined;
    },
  };
}
