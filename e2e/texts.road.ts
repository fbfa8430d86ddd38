/*
 * Checks how texts break: the last line of a heading, a question or an alert must hold more than
 * one word. `lastLine` measures in the browser which words stand there, and the road compares them
 * on the intro, in a poll, in the journal and in the settings.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './harness';
import { openTab } from './steps';

/** What stands on the last line of a text. */
const lastLine = (page: Page, text: string) =>
  page
    .getByText(text)
    .last()
    .evaluate((element) => {
      const words = document.createRange();
      words.selectNodeContents(element);
      // A word belongs to the last line if its bottom lies within 5 pixels of the whole text's.
      // With an end of 100, a word ending at 98 stays and one ending at 76 drops out.
      const end = words.getBoundingClientRect().bottom;
      return [...element.textContent.matchAll(/\S+/g)]
        .filter(({ 0: word, index }) => {
          // The index counts within the element's whole text, so that text must be a single text
          // node, the first child.
          words.setStart(element.firstChild!, index);
          words.setEnd(element.firstChild!, index + word.length);
          return words.getBoundingClientRect().bottom > end - 5;
        })
        .join(' ');
    });

test('no word is left alone below a heading, a question or an alert', async ({ page, signIn, backend }) => {
  await page.getByRole('button', { name: 'Start your growth journey' }).waitFor();
  expect(await lastLine(page, "world's top experts")).toBe('top experts');
  await signIn('Nora Ellenby');
  await page
    .getByRole('button', { name: /poll answers/ })
    .first()
    .click();
  const answer = 'I wait for the right moment';
  await page.getByText(answer).waitFor();
  expect(await lastLine(page, answer)).toBe('right moment');
  // The lines of a message are filled, not equally long.
  backend.switches.set('fail:submitPollAnswer', true);
  await page.getByText(answer).click();
  const message = 'Could not submit your answer. Please try again.';
  await page.getByText(message).waitFor();
  expect(await lastLine(page, message)).toBe('try again.');

  await openTab(page, 'Journal');
  await page.getByText('What would make today a good day?').waitFor();
  expect(await lastLine(page, 'What would make today a good day?')).toBe('today a good day?');
  await page.getByRole('button', { name: 'Account' }).click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Delete account' }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  expect(await lastLine(page, 'This action cannot be undone.')).toMatch(/\S \S/);
});
