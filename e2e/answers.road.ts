/** One reflection is shown on four screens. An answer that is given on one of them must show on all others. */
import type { Page } from '@playwright/test';

import { expect, inFront, nothingOpen, test } from './harness';
import { openTab, press } from './steps';

test.use({ as: 'Nora Ellenby' });

const MINUTE_MS = 60_000;
/** The feed stays in the page while another tab is open. */
const cardOf = (page: Page, prompt: string) =>
  page.getByText(prompt, { exact: true }).and(inFront(page)).locator('..').filter({ visible: true });

/** Leads from the shell to the question, and back to the shell. */
const screens = {
  async feed(page: Page, prompt: string, act: () => Promise<void>) {
    await openTab(page, 'For you');
    // The mouse stays beside the cards, whose lists would scroll in place of the feed.
    await page.mouse.move(6, 300);
    // The feed may have changed above the place where it was left.
    await page.mouse.wheel(0, -100_000);
    await expect(async () => {
      await page.mouse.wheel(0, 700);
      expect(await cardOf(page, prompt).isVisible()).toBeTruthy();
    }).toPass({ intervals: [60] });
    await act();
  },
  async journal(page: Page, prompt: string, act: () => Promise<void>) {
    await openTab(page, 'Journal');
    await act();
  },
  async list(page: Page, prompt: string, act: () => Promise<void>) {
    await openTab(page, 'Journal');
    await press(page, 'See more reflections');
    await act();
    await press(page, 'Back');
    await nothingOpen(page);
  },
};

async function answer(page: Page, prompt: string, text: string) {
  const card = cardOf(page, prompt);
  const edit = card.getByRole('button', { name: 'Edit' });
  const field = card.getByPlaceholder('Add your answer…');
  await edit.or(field).first().waitFor();
  if (await edit.count()) await edit.click();
  await field.fill(text);
  await card.getByRole('button', { name: 'Submit' }).click();
}

const look = (page: Page, prompt: string, text: string) =>
  cardOf(page, prompt).getByText(text, { exact: true }).waitFor();

async function lookEverywhere(page: Page, prompt: string, text: string, but?: string) {
  for (const [name, open] of Object.entries(screens))
    if (name !== but)
      await test.step(`${text} in ${name}`, () => open(page, prompt, () => look(page, prompt, text)));
}

async function answerEverywhere(page: Page, prompt: string) {
  for (const [name, open] of Object.entries(screens)) {
    await open(page, prompt, () => answer(page, prompt, `From the ${name}`));
    await lookEverywhere(page, prompt, `From the ${name}`, name);
  }
}

test("the answer to the day's question is the same everywhere, also in the older form", async ({ page }) => {
  const prompt = 'What is the next lamp on your road?';
  await answerEverywhere(page, prompt);
  await page.goto('/App/Journal');
  await page.getByRole('button', { name: /From the list/ }).click();
  const field = page.getByPlaceholder('Write what comes first');
  await expect(field).toHaveValue('From the list');
  await field.fill('From the form');
  await press(page, 'Close');
  await page.getByRole('button', { name: /From the form/ }).waitFor();
  await page.goto('/');
  await lookEverywhere(page, prompt, 'From the form');
});

test('so is another one, after a reload and on two devices', async ({
  page,
  otherDevice,
  signIn,
  putAway,
}) => {
  const prompt = 'Which promise to yourself would you like to keep this week?';
  const phone = await otherDevice();
  await phone.goto('/');
  await signIn('Nora Ellenby', phone);
  await answerEverywhere(page, prompt);
  await page.reload();
  await lookEverywhere(page, prompt, 'From the list');

  // This phone was open all along and didn't know of the other answer: both are kept.
  await screens.journal(phone, prompt, () => answer(phone, prompt, 'From the phone'));
  await look(phone, prompt, 'From the list / From the phone');
  await putAway(MINUTE_MS);
  await lookEverywhere(page, prompt, 'From the list / From the phone');
});
