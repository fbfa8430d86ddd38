import type { Page } from '@playwright/test';

/** Waits until the player stands at this second or after it: a busy machine may never show a certain one. */
export const reached = (page: Page, seconds: number) =>
  page.waitForFunction((least) => {
    const bars = document.querySelectorAll(
      '[role=slider][aria-label=Seek], [role=slider][aria-label=Position]',
    );
    return [...bars].some((bar) => Number(bar.getAttribute('aria-valuenow')) >= least);
  }, seconds);
