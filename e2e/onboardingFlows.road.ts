/*
 * Takes members through three further onboarding flows up to their last screens and compares the
 * stored answers with what was pressed. Two flows are picked by a remote version, which `signUp`
 * has to set before the page is loaded and the account is made; the first flow is opened by its
 * address by a member who is signed in. On the way the tests refuse or slow down writes and press
 * twice, to see that an answer is neither lost nor changed. The stored profiles are found by first
 * name.
 */
import type { Page } from '@playwright/test';

import { expect, test, type Backend } from './harness';
import { openProfileList } from './steps';

test.use({ scenario: 'sign-up' });

/**
 * `exact` has an effect on plain text only. A pattern decides by itself how much of the name it
 * has to match.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
/**
 * Part of the label is enough here, but it must fit a single choice: a click on two matches fails.
 */
const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();
const shows = (page: Page, text: string) => page.getByText(text).last().waitFor();

/** Signs Sami up into the flow that is set from afar. */
async function signUp(page: Page, backend: Backend, version: string) {
  // The version has to be set before the reload, so that the application starts with it.
  backend.switches.set(`remote:onboarding_flow_version=${version}`, true);
  await page.reload();
  await press(page, 'Start your growth journey');
  await press(page, 'Continue with Google');
  await press(page, /Sami Vesterholt/);
  await press(page, 'Create account');
}

/**
 * Gives undefined until Sami's profile exists, so those who read it have to allow for that.
 */
const answersOf = (backend: Backend) =>
  backend.store
    .list<{ firstName?: string; onboarding?: Record<string, unknown> }>('profiles')
    .find(({ data }) => data.firstName === 'Sami')?.data.onboarding;

test('flow 3.5 takes a new member to a goal with a date', async ({ page, backend }) => {
  await signUp(page, backend, '3.5');
  await choose(page, 'Between $1M–$10M');
  await press(page, 'Continue');
  await shows(page, 'begins now');
  await press(page, 'Continue');
  await shows(page, 'Step 2 of 8');
  await choose(page, 'Skyrocket career');
  await press(page, 'Continue');
  await shows(page, 'unlocking');
  await press(page, 'Continue');
  await shows(page, 'Step 3 of 8');
  await page.getByRole('checkbox', { name: 'Ivo Castelmoor' }).click();
  await press(page, 'Continue');

  await shows(page, 'Step 4 of 8');
  await choose(page, '10 min / day');
  // The refusal lasts for one press only. The member has to stay on step 4 with the choice still
  // ticked, and the same button has to work once writes are accepted again.
  backend.switches.set('refuse-writes:profiles', true);
  await press(page, 'Continue');
  await shows(page, 'Something went wrong. Please try again.');
  await page.getByRole('radio', { name: '10 min / day', checked: true }).waitFor();
  backend.switches.set('refuse-writes:profiles', false);
  await press(page, 'Continue');
  await shows(page, 'Step 5 of 8');
  await choose(page, '21-day streak');
  await press(page, 'Commit');
  await shows(page, "That's the");
  await press(page, 'Continue');

  await shows(page, 'I know I’m capable of more.');
  await press(page, 'Yes');
  await shows(page, 'I don’t just want more money.');
  // Going back lets the first statement be answered anew. It was 'Yes' and becomes 'No', and the
  // store ends with three answers, 'no', 'yes', 'yes': the new answer replaces the old one and
  // isn't added as a fourth.
  await press(page, 'Back');
  await shows(page, 'I know I’m capable of more.');
  for (const answer of ['No', 'Yes', 'Yes']) await press(page, answer);
  await shows(page, '6 minutes');
  // The second click finds a card that is leaving already.
  await page.getByRole('button', { name: 'Yes', exact: true }).last().dblclick();
  await shows(page, '15 minutes');
  // This 'No' makes the double click above visible. Had its second click counted for the next
  // card, the store would hold 'yes' in second place, where 'no' is expected.
  await press(page, 'No');
  await shows(page, '14 minutes');
  await press(page, 'Yes');

  await shows(page, 'Step 8 of 8');
  // The button's name carries the amount that is set, so this press also checks that the picker
  // begins at $10M.
  await press(page, '$10M, Amount');
  await choose(page, '$25M');
  await press(page, 'Done');
  await shows(page, '$25M');
  // A plain click seals the promise in this flow, while the first flow below wants the key held
  // down.
  await press(page, 'Tap to seal the promise to yourself');
  await shows(page, 'Be worth $25M by Mar 2029');
  await shows(page, 'Do you believe in yourself?');
  await press(page, 'YES');
  await shows(page, 'Do you prioritize your success?');
  await press(page, 'NO');
  await page.getByRole('tab', { name: 'For you' }).waitFor();

  // The last answers may still be on their way when the home screen shows, so the whole block is
  // repeated until it holds. While a list is missing, `map` throws, and that too counts as a
  // failed try and leads to the next one.
  await expect(() => {
    const answers = answersOf(backend);
    expect({
      relates: (answers?.['statement-relate'] as { answer: string }[]).map(({ answer }) => answer),
      lessons: (answers?.['lesson-interest'] as { answer: string }[]).map(({ answer }) => answer),
      time: answers?.time_commitment,
      people: answers?.famousPeopleNames,
      done: answers?.onboardingCompleted,
    }).toEqual({
      relates: ['no', 'yes', 'yes'],
      lessons: ['yes', 'no', 'yes'],
      time: '10_min',
      people: ['Ivo Castelmoor'],
      done: 'true',
    });
  }).toPass();
});

test('flow 3.0 shows an expert who answers the question', async ({ page, backend }) => {
  await signUp(page, backend, '3.0');
  await choose(page, 'Over $15M');
  await press(page, 'Continue');
  await shows(page, 'What are you solving for right now?');
  await choose(page, 'Scaling my business');
  await press(page, 'Continue');
  await press(page, 'Pause');
  await shows(page, 'The CEO Growth System');
  await press(page, 'Save');
  // Waits for the new name before moving on, so the lesson is known to be saved when the screen is
  // left. The exact match keeps 'Save' and 'Saved' apart.
  await page.getByRole('button', { name: 'Saved', exact: true }).waitFor();
  await press(page, "That Was Good — What's Next?");
  await shows(page, 'KELO NETWORK');
  await press(page, 'Continue');
  await shows(page, "You're in!");
  await press(page, 'Go to my homepage');
  await page.getByRole('tab', { name: 'For you' }).waitFor();

  // What was saved on the way plays from the list.
  await openProfileList(page, 'My list');
  // A pattern, because the name of a lesson's button may hold more than its title.
  await press(page, /Play The CEO Growth System/);
  await page.locator('video').last().waitFor();

  // Its bookmark is the same one: taken back and set again, it plays from the list as before.
  const favorites = () =>
    backend.store
      .list<{ firstName?: string; lessonFavorites?: { linkedContentId: string }[] }>('profiles')
      .find(({ data }) => data.firstName === 'Sami')
      ?.data.lessonFavorites?.map(({ linkedContentId }) => linkedContentId);
  // Keeps the ids as the flow stored them. Comparing with them at the end shows that the bookmark
  // set in the player points to the same content as the one set during the flow.
  const saved = favorites();
  // In the player the button keeps its name and tells its state by being pressed or not, so both
  // clicks ask for the state they start from.
  await page.getByRole('button', { name: 'Save', pressed: true }).click();
  // An empty list also shows that the flow had saved this one lesson and nothing else.
  await expect.poll(favorites).toEqual([]);
  await page.getByRole('button', { name: 'Save', pressed: false }).click();
  await expect.poll(favorites).toEqual(saved);
});

test.describe(() => {
  // Replaces the file's scenario for this group: its member exists already and signs in, so
  // `signUp` isn't used.
  test.use({ scenario: 'new-member' });

  test('the first flow seals a big goal and hands it in', async ({ page, signIn, backend }) => {
    await signIn('Iris Tavenor');
    await page.goto('/Onboarding/OnboardingSteps');
    await shows(page, 'Hey there Iris,');
    await press(page, 'Continue');
    await page.getByRole('checkbox', { name: 'Ivo Castelmoor' }).click();
    await press(page, 'Continue');
    await shows(page, 'Did you know that..');
    await press(page, 'Continue');
    await choose(page, 'Physical');
    await press(page, 'Continue');
    await choose(page, 'Better Nutrition');
    await press(page, 'Continue');
    await shows(page, 'You’re in good company!');
    await press(page, 'Continue');
    await page.getByPlaceholder('Write it here..').fill('Cook at home');
    await press(page, /I plan to achieve it by/);
    await page.locator('input[type=date]').fill('2027-10-09');
    await press(page, 'Done');
    // The calendar gives the focus back as it goes, and would take it from the seal.
    await page.getByRole('button', { name: 'Oct 9, 2027' }).and(page.locator(':focus')).waitFor();
    const seal = page.getByRole('button', { name: 'Tap to seal the promise to yourself' });
    await seal.focus();
    // The key stays down until the stars appear and is let go before they are clicked. An earlier
    // release would end the hold before the goal is sealed.
    await page.keyboard.down('Space');
    const stars = page.getByRole('radio', { name: '4 of 5' });
    await stars.waitFor();
    await page.keyboard.up('Space');
    await stars.click();
    // Measured while the stars can still be used. Later the bare mouse clicks this place, since a
    // click through the locator would wait for a choice that can be used again.
    const fewer = (await page.getByRole('radio', { name: '1 of 5' }).boundingBox())!;
    // Slows the backend down so that the click on the lower rating falls into the time of handing
    // in.
    backend.switches.set('slow:1000', true);
    await press(page, 'Continue');
    // Once it is handed in, it can't be changed.
    await page.mouse.click(fewer.x + 20, fewer.y + 20);
    // `includeHidden` is needed to find the star even when the form is closed to assistive
    // technology while it is being handed in.
    await expect(page.getByRole('radio', { name: '4 of 5', includeHidden: true })).toBeChecked();
    await page.getByRole('button', { name: 'Allow notifications' }).waitFor();
    const profile = backend.store
      .list<{ firstName?: string; onboarding?: Record<string, unknown> }>('profiles')
      .find(({ data }) => data.firstName === 'Iris')?.data;
    // With no profile or no answers the four values are undefined, so the comparison below fails
    // with a readable difference instead of an error on the way.
    const { bgPillar, bgDescription, bgDeadline, motivated } = profile?.onboarding ?? {};
    // What is stored differs from what is shown: 'Physical' becomes 'physical' and '4 of 5'
    // becomes '4/5', while the date keeps the form it has on its button.
    expect({ bgPillar, bgDescription, bgDeadline, motivated }).toEqual({
      bgPillar: 'physical',
      bgDescription: 'Cook at home',
      bgDeadline: 'Oct 9, 2027',
      motivated: '4/5',
    });
  });
});
