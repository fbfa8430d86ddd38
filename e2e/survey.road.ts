/*
 * Answers the survey from the first question to the finished growth path, with a refused answer, a
 * departure, a reload and a failed submission on the way. `choose` picks an answer, and `goOn`
 * presses Continue until the next heading is visible. `openSurvey` needs the home to be drawn with
 * nothing open over it, because it then loads a new address. Further roads meet a survey of an
 * unknown kind and a short one with a single answer.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, nothingOpen, test } from './harness';
import { press } from './steps';

test.use({ as: 'Iris Tavenor' });

const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).waitFor();

/** The survey drops presses that follow each other too fast. */
async function pressFor(following: Locator, button = 'Continue') {
  // Each round presses once and waits up to two seconds. A timeout is swallowed so that the loop
  // can press again, and nothing is pressed if the target is already there. Only the time limit of
  // the test ends a loop whose target never comes.
  while (!(await following.isVisible())) {
    await press(following.page(), button);
    await following.waitFor({ timeout: 2000 }).catch(() => {});
  }
}
const goOn = (page: Page, next: string) => pressFor(page.getByRole('heading', { name: next }));

async function openSurvey(page: Page) {
  await page.getByRole('button', { name: 'Play Now' }).first().waitFor();
  await nothingOpen(page);
  await page.goto('/?open_survey=true');
}

test('a survey is answered, left, taken up again and becomes a growth path', async ({ page, backend }) => {
  await openSurvey(page);
  await title(page, 'Hi Iris, ready to grow?');
  await press(page, 'Let’s go');
  await title(page, '0% - Life pillars');
  await choose(page, '8');
  // The title counts the answer at once, before Continue is pressed. Choosing 7 brings the message
  // and takes the progress back to 0%, so 8 has to be chosen anew.
  await title(page, '9% - Life pillars');
  await choose(page, '7');
  await page.getByText('You can’t use 7! We want the real you').waitFor();
  await title(page, '0% - Life pillars');
  await choose(page, '8');
  await goOn(page, 'How well do you recover from a bad day?');
  await choose(page, '6');

  await press(page, 'Close');
  await page.getByText('you will not have access to a growth path').waitFor();
  await press(page, 'Continue survey');
  await press(page, 'Close');
  await press(page, "Yes, I'm sure");
  await openSurvey(page);
  // The 6 was chosen just before leaving, without Continue. It has to be checked on return, at the
  // question where the survey was left.
  await page.getByRole('radio', { name: '6', exact: true, checked: true }).waitFor();

  const questions = [
    'How clear is your head at work?',
    'How much energy does your body give you?',
    'How close do you feel to the people you love?',
  ];
  for (const question of questions) {
    await goOn(page, question);
    await choose(page, '9');
  }
  await goOn(page, 'Where would one big change help you most?');
  await choose(page, 'Physical');
  await goOn(page, 'What would you like to achieve?');
  await choose(page, 'Run 10 km');
  await goOn(page, 'Say it in your own words');
  await page.getByRole('textbox').fill('Run with my brother in May');
  // Reloaded right after typing, again without Continue: the text must have been kept by then.
  await page.reload();
  await openSurvey(page);
  await goOn(page, 'Say it in your own words');
  await expect(page.getByRole('textbox')).toHaveValue('Run with my brother in May');
  await goOn(page, 'Two numbers for the start');
  // 70 pounds are about 31.7514 kilograms. The unit is chosen after the number, and the store
  // below holds the converted weight as a text.
  await page.getByRole('textbox').first().fill('70');
  await choose(page, 'lbs');
  await page.getByRole('textbox').last().fill('5000');
  await goOn(page, 'How much time would you like to give yourself each day?');
  await choose(page, '10 minutes');
  await goOn(page, 'You are in good company');
  // The answer may reach the store later than the next heading reaches the screen. Until then the
  // expectation throws, and `toPass` runs the block again.
  await expect(() => {
    const stored = backend.store.get<{ answers: Record<string, Record<string, { data: string }>> }>(
      'profiles/member-new/surveys/survey-first',
    );
    expect(stored?.answers.weight['weight-response-1'].data).toBe('31.7514');
  }).toPass();

  // The submission fails first. The message must leave the button usable, since the same press
  // starts the path once the switch is off.
  backend.switches.set('fail:submitSurveyResults', true);
  await pressFor(
    page.getByText('Error generating growth path. Please try again.').first(),
    'Show me my path',
  );
  backend.switches.set('fail:submitSurveyResults', false);
  await pressFor(page.getByRole('heading', { name: 'Building your growth path...' }), 'Show me my path');
  await page.getByText('your personalized growth path is here!').waitFor();
  await page.getByText('Run with my brother in May').waitFor();
  await press(page, 'Start my journey!');
  await page.getByRole('tab', { name: 'For you' }).waitFor();
});

test('a survey that the application doesn’t understand turns back with a message', async ({
  page,
  backend,
}) => {
  // `film` is a type of page that the application doesn't know. The survey is patched before it is
  // opened, so that the opening already meets it.
  const pages = [{ type: 'film', data: {} }];
  backend.store.patch('surveys/survey-first', { sections: [{ type: 'films', title: 'Films', pages }] });
  await openSurvey(page);
  await page.getByText('Something went wrong. Please try again.').waitFor();
  await page.getByRole('tab', { name: 'For you' }).waitFor();
});

test.describe(() => {
  test.use({ scenario: 'new-member', address: '/App' });

  test('one answer unlocks the paths', async ({ page }) => {
    await page.getByRole('radio', { name: 'Beyond $10M' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByText('0/3 lessons completed').first().waitFor();
  });
});
