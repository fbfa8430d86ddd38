import type { Page } from '@playwright/test';

/** Opens one of the profile's lists, by key: its sections push each other down while they fill. */
export async function openProfileList(page: Page, title: string) {
  await page.getByRole('button', { name: 'Account' }).first().click();
  await page.getByRole('button', { name: `All: ${title}` }).press('Enter');
}
