/*
 * Walks a member through an eleven-step onboarding and checks each journey on the screen, and
 * where answers matter also in the backend's store. One journey starts with a sign-up. The others
 * sign in as a member who is halfway, and several of them let `resume` rewrite the stored step and
 * reload, so that they begin in the middle. The helpers rest on an order: a step has to be on
 * screen before its buttons are pressed, and a write has to have arrived before the stored profile
 * is edited or the page is left.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/startBackend';
import { expect, nothingOpen, test } from './harness';

test.use({ scenario: 'halfway' });

/**
 * The name is what the tests sign in with, the id is what they read the store by. Both have to
 * belong to the same member, or the checks would look at somebody else's profile.
 */
const THEO = { id: 'member-halfway', name: 'Theo Marsdale' };

/**
 * The last match counts, here and in `press`, because a screen that was left can still be in the
 * document beneath the new one.
 */
const at = (page: Page, step: number) => page.getByText(`Step ${step} of 11`).last().waitFor();
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();

/**
 * Waiting for the step first matters because the button has the same name on one step after
 * another: without it the press could land on the step before. Without a choice the step is only
 * passed, as in `answer(page, 5)`.
 */
async function answer(page: Page, step: number, choice?: string) {
  await at(page, step);
  if (choice) await choose(page, choice);
  await press(page, 'Continue');
}

/**
 * Gives undefined as long as there is no profile or it holds no answers, so it can be polled
 * before the first write.
 */
const onboardingOf = (backend: Backend, id: string) =>
  backend.store.get<{ onboarding: Record<string, unknown> }>(`profiles/${id}`)?.onboarding;

/** Waits until the backend's profile holds this step, and the device knows that it does. */
async function noted(page: Page, backend: Backend, step: string) {
  // The stored name is put together from a fixed start and the step: 'Step5b' waits for
  // 'NewOnboardingV40Step5b'.
  await expect.poll(() => onboardingOf(backend, THEO.id)?.currentStep).toBe(`NewOnboardingV40${step}`);
  // The backend can hold the step while the device still lists the write as waiting. A page that
  // is left at that moment would start again with a write in its queue, so the wait ends only when
  // no such key remains.
  await page.waitForFunction(
    () => !Object.keys(localStorage).some((key) => key.startsWith('waiting-writes:')),
  );
}

/** Opens the flow at a step, as Theo finds it after he left there. */
async function resume(page: Page, backend: Backend, step: string) {
  // The first step has to be shown and stored before the profile is edited. Otherwise the
  // application's own write of 'Step1' could come after the edit and undo it.
  await at(page, 1);
  await noted(page, backend, 'Step1');
  const path = `profiles/${THEO.id}`;
  const profile = backend.store.get<{ onboarding?: object }>(path);
  const currentStep = `NewOnboardingV40${step}`;
  // Both spreads are needed: the outer one carries the rest of the profile along, the inner one
  // the answers given so far. Only the step changes.
  backend.store.set(path, { ...profile, onboarding: { ...profile?.onboarding, currentStep } });
  await page.reload();
}

/**
 * Expects step 8 on screen and ends with text and date filled in but not sealed, so a caller can
 * go on to seal the goal in its own way.
 */
async function fillGoal(page: Page) {
  await at(page, 8);
  // The spaces around the text are meant to be there: the sign-up journey expects 'Two studios' in
  // the store, without them.
  await page.getByLabel('My biggest goal is...').fill('  Two studios ');
  await page.getByRole('button', { name: 'I plan to achieve it by...' }).click();
  // A day that is too early is tried first. 'Done' then shows a message and leaves the calendar
  // open, which is why the second date can be filled in without opening it again.
  await page.getByLabel('Choose a day').last().fill('2020-10-09');
  await press(page, 'Done');
  await page.getByText('Value must be').waitFor();
  await page.getByLabel('Choose a day').last().fill('2027-10-09');
  await press(page, 'Done');
  await page.getByText('Choose a day').waitFor({ state: 'hidden' });
  await page.getByText('Oct 9, 2027').waitFor();
}

const fingerprint = (page: Page) => page.getByRole('button', { name: 'Tap to seal the promise to yourself' });

// The group has no title because it only limits the scenario: inside it 'sign-up' replaces
// 'halfway', which stays in force for the tests below.
test.describe(() => {
  test.use({ scenario: 'sign-up' });

  test('a new member goes through the first minutes', async ({ page, backend }) => {
    await press(page, 'Start your growth journey');
    await press(page, 'Continue with Google');
    await page.getByRole('button', { name: 'Sami Vesterholt' }).click();
    await press(page, 'Create account');
    await at(page, 1);
    await page.getByRole('heading', { name: 'Where are you in your wealth journey?' }).waitFor();
    expect(await page.getByRole('button', { name: 'Back' }).count()).toBe(0);
    // Nothing is chosen yet, so this press has to be answered with the hint. The page stays on
    // step 1, where `answer` then begins.
    await press(page, 'Continue');
    await page.getByText('Please select an option to continue.').waitFor();

    await answer(page, 1, 'Between $1-10M');
    await answer(page, 2, 'Founder/Entrepreneur');
    await at(page, 3);
    for (const shown of ['74%', '50%', 'Trusted by 5M+ entrepreneurs!']) {
      // Being in the document doesn't prove that a slide is the one in view, so its position is
      // measured. Parents come before their children in the list, so `pop` takes the innermost
      // element with exactly this text. Its left edge must lie from 0 up to 100 pixels; a missing
      // element counts as -1 and the wait goes on.
      await page.waitForFunction((text) => {
        const found = [...document.querySelectorAll('*')].filter((one) => one.textContent === text).pop();
        const left = found?.getBoundingClientRect().left ?? -1;
        return left >= 0 && left < 100;
      }, shown);
      // The first two presses move the slides on, the third one leaves the step.
      await press(page, 'Continue');
    }
    await answer(page, 4, '$1,000 – $5,000');
    await page.getByText('Oh!').waitFor();
    await answer(page, 5);

    // The field is left untouched here. That is why `weekly_win` is expected to be undefined at
    // the end, and not an empty text.
    await at(page, 6);
    await page.getByText('0/280').waitFor();
    await press(page, 'Continue');
    await at(page, 7);
    await choose(page, 'Scale business');
    await page.getByText('243 people completed a path that allows them to scale this week').waitFor();
    await choose(page, 'Other');
    await page.getByText('people completed a path').waitFor({ state: 'hidden' });
    await press(page, 'Continue');

    await fillGoal(page);
    // With the keyboard too the key has to be held down: a short press isn't enough.
    await fingerprint(page).press('Space');
    // The date button still being there shows that the short press sealed nothing.
    await page.getByRole('button', { name: 'Oct 9, 2027' }).waitFor();
    await fingerprint(page).focus();
    await page.keyboard.down('Space');
    await page.getByText('crush your goal').waitFor();
    await page.keyboard.up('Space');

    await page.getByText('Building a path for Sami, a founder').waitFor();
    await page.getByText('Do you believe this goal is achievable?').waitFor();
    // There is no way back from here on.
    await press(page, 'YES');
    await page.goBack();
    await page.getByText('Are you committed to achieving it?').waitFor();
    await press(page, 'NO');
    // Either text may come, or both. `first` is needed because waiting on a locator with two
    // matches would fail.
    await page
      .getByText('when things get tough')
      .or(page.getByText(/Session|Lesson/i))
      .first()
      .waitFor();
    // `isVisible` answers at once and doesn't wait, so an offer that isn't there costs no time and
    // is passed over.
    const later = page.getByRole('button', { name: 'I’m not interested' });
    if (await later.isVisible()) await later.click();
    await page
      .getByRole('button', { name: /^(Back|Close)$/ })
      .last()
      .click();
    await page.waitForURL('**/RedesignPreview');

    // The id is made during the sign-up and can't be known beforehand, so the profile is found by
    // its first name.
    const id = backend.store.list('profiles').find(({ data }) => data.firstName === 'Sami')?.id ?? '';
    const answers = onboardingOf(backend, id);
    expect(answers?.big_goal).toBe('Two studios');
    expect(answers?.big_goal_deadline).toBe('Oct 9, 2027');
    expect(answers?.goal_commitment_answer).toBe('no');
    expect(answers?.weekly_win).toBe(undefined);
    expect(answers?.onboardingCompleted).toBe(true);
    await nothingOpen(page);
    // After a reload only what was stored counts: a member who is done has to land on the home
    // screen again, not in the flow.
    await page.reload();
    await page.waitForURL('**/RedesignPreview');
  });
});

test('who comes back goes on where they left, whatever address is opened', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn(THEO.name);
  // The stored names don't follow the numbers on screen: 'Step5' is shown as step 4 of 11, and
  // 'Step5b' further down as step 5.
  await resume(page, backend, 'Step5');
  await at(page, 4);
  expect(await page.getByRole('button', { name: 'Back' }).count()).toBe(0);
  expect(await page.getByRole('radio', { checked: true }).count()).toBe(0);
  await answer(page, 4, 'Less than $200');
  await page.getByText('Oh!').waitFor();
  // The answer itself was stored, but isn't shown again.
  await noted(page, backend, 'Step5b');
  // The address names the sign-in, yet the member lands on step 5: the stored step decides. This
  // loads the page anew, so the step had to be noted first.
  await page.goto('/Onboarding/Login');
  await at(page, 5);
  await page.getByText('Oh!').waitFor();
});

test('a turned phone shows the same slide', async ({ page, signIn, backend }) => {
  await signIn(THEO.name);
  await resume(page, backend, 'Step3');
  await at(page, 3);
  const slides = page.getByLabel('Who the members are');
  /** The slide that fills the window, and how many there are. */
  const place = () =>
    slides.evaluate(({ scrollLeft, scrollWidth, clientWidth }) => [
      scrollLeft / clientWidth,
      scrollWidth / clientWidth,
    ]);
  // Positions are counted in slides, so they don't depend on the width. On a strip 390 wide the
  // second slide begins at 390, which gives 1. After the turn to 844 it has to begin at 844 to
  // give 1 again; an offset left at 390 would give about 0.46.
  for (const slide of [1, 2]) {
    await press(page, 'Continue');
    await expect.poll(place).toEqual([slide, 3]);
    await page.setViewportSize({ width: 844, height: 390 });
    await expect.poll(place).toEqual([slide, 3]);
    await page.setViewportSize({ width: 390, height: 844 });
    await expect.poll(place).toEqual([slide, 3]);
  }
});

test("each step is told to who can't see it", async ({ page, signIn }) => {
  await signIn(THEO.name);
  // The heading itself must hold the focus, since that is what makes a screen reader say it. Enter
  // is pressed on the button, so the focus has to move from there to the new step.
  const isAt = (name: RegExp) =>
    expect(page.getByRole('heading', { name }).and(page.locator(':focus'))).toBeVisible();
  await at(page, 1);
  await choose(page, 'Between $1-10M');
  await page.getByRole('button', { name: 'Continue' }).press('Enter');
  await isAt(/identify you as/);
  await choose(page, 'Founder/Entrepreneur');
  await page.getByRole('button', { name: 'Continue' }).last().press('Enter');
  await isAt(/great company/);
});

test('an answer that is emptied is empty, and none changes while it is being saved', async ({
  page,
  signIn,
  backend,
}) => {
  // A function, so that each check reads the store afresh.
  const stored = () => onboardingOf(backend, THEO.id)?.weekly_win;
  await signIn(THEO.name);
  await resume(page, backend, 'Step6');
  const field = page.getByLabel('A win of this week');
  await field.fill('A walk');
  await press(page, 'Continue');
  await at(page, 7);
  // There is no polling here: once step 7 is shown, the answer has to be in the store already.
  expect(stored()).toBe('A walk');
  await press(page, 'Back');
  await field.fill('');
  await press(page, 'Continue');
  await at(page, 7);
  expect(stored()).toBe('');

  // The place is measured beforehand and clicked with the bare mouse later on. A click through the
  // locator would first wait until the choice can be used, and so would miss the moment of saving.
  const other = (await page.getByRole('radio', { name: 'Other' }).boundingBox())!;
  await choose(page, 'Scale business');
  // Slow answers keep 'Saving...' on screen long enough for the click on the other choice to fall
  // into it.
  backend.switches.set('slow:1000', true);
  await press(page, 'Continue');
  await page.getByText('Saving...').waitFor();
  await page.mouse.click(other.x + 60, other.y + 20);
  await at(page, 8);
  await press(page, 'Back');
  await page.getByRole('radio', { name: 'Scale business', checked: true }).waitFor();
});

test('a refused goal is kept and sealed again', async ({ page, signIn, backend }) => {
  await signIn(THEO.name);
  await resume(page, backend, 'Step8');
  await fillGoal(page);
  // Writes are refused only from here on, after the flow has been opened, because `resume` needs
  // its own step to be stored.
  backend.switches.set('refuse-writes:profiles', true);
  // The pointer goes down 40 pixels inside the button and drifts to 10 pixels above its upper
  // edge. The hold has to survive that, as a finger seldom keeps still.
  const hold = async () => {
    const box = (await fingerprint(page).boundingBox())!;
    await page.mouse.move(box.x + 40, box.y + 40);
    await page.mouse.down();
    await page.mouse.move(box.x + 70, box.y - 10, { steps: 4 });
    await page.getByText('crush your goal').waitFor();
    await page.mouse.up();
  };
  await hold();
  await page.getByText('Something went wrong. Please try again.').waitFor();
  await page.getByText('Oct 9, 2027').waitFor();
  backend.switches.set('refuse-writes:profiles', false);
  // The second hold needs the form back, so the message of the first one has to be gone before
  // anything is measured.
  await page.getByText('crush your goal').waitFor({ state: 'hidden' });
  const deadline = (await page.getByRole('button', { name: 'Oct 9, 2027' }).boundingBox())!;
  await hold();
  // The date field lies under the circle by now: a press there must not open it.
  await page.mouse.click(deadline.x + 20, deadline.y + 20);
  await page.getByText('the biggest goal is:').waitFor();
  await expect(page.getByText('Choose a day')).toHaveCount(0);
});

test('without its lesson the first session can be passed over', async ({ page, signIn, backend }) => {
  // Points the lesson to an id that leads nowhere. It is set before the sign-in, so the
  // application meets it from the start.
  backend.switches.set('remote:onboarding_v4_audio_lesson_id=nowhere', true);
  await signIn(THEO.name);
  await resume(page, backend, 'Step10');
  await page.getByText('Unable to load lesson. Please check your connection and try again.').waitFor();
  await press(page, 'Skip');
  await page.waitForURL('**/RedesignPreview');
  expect(onboardingOf(backend, THEO.id)?.unlock_audio_lesson_id).toBe(undefined);
});
