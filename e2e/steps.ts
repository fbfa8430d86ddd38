/** What people do on every road. */
import type { Page } from '@playwright/test';

/** By its whole name. */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const press = (page: Page, name: string | RegExp) => button(page, name).first().click();

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** Waits until the player stands at this second or after it: a busy machine may never show a certain one. */
export const reached = (page: Page, seconds: number) =>
  page.waitForFunction((least) => {
    const bars = document.querySelectorAll(
      '[role=slider][aria-label=Seek], [role=slider][aria-label=Position]',
    );
    return [...bars].some((bar) => Number(bar.getAttribute('aria-valuenow')) >= least);
  }, seconds);

export async function openSettings(page: Page) {
  await press(page, 'Account');
  await press(page, 'Settings');
}

/** Opens one of the profile's lists. By the keyboard, because the sections still move while they are being filled. */
export async function openProfileList(page: Page, title: string) {
  await press(page, 'Account');
  await page.getByRole('button', { name: `All: ${title}` }).press('Enter');
}
