/** What people do on every road. */
import type { Page } from '@playwright/test';

/** By its whole name. */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const press = (page: Page, name: string | RegExp) => button(page, name).first().click();

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
