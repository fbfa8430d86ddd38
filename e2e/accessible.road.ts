/*
 * Walks through the app's screens and checks that they can be used with a screen reader, without a
 * mouse, much enlarged, with less motion and with the system's own colours. The screens of the
 * first two tests go through check, which runs axe inside the page and then measures touch areas.
 * The later tests look at single promises: what a live area says, how controls are named and
 * described, which animations run and which backgrounds change. Several of them leave a recorder
 * in the page before they act and read it afterwards, so the recorder must be set up before the
 * step it watches. Switches on the backend hold a loading state long enough to be seen and are
 * turned off again after it.
 */
import { readFileSync } from 'fs';
import type { AxeResults } from 'axe-core';
import type { Locator, Page } from '@playwright/test';

import { expect, test } from './harness';
import { openTab, reached } from './steps';
import { smallTouchAreas } from './touchAreas';

/**
 * The library's source as text, read once. It has to be run inside each page, because the page
 * can't load it from here.
 */
const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

/**
 * Ids of axe rules whose findings are dropped in check. They must match the rule's id exactly.
 */
const passedOver = [
  // The colours were given to us.
  'color-contrast',
  // This rule also reads texts that are hidden from a screen reader.
  'label-content-name-mismatch',
];

/** Finds what keeps people out who can't see the screen, or can't press it as others do. */
async function check(page: Page) {
  // What has just opened may still move.
  await page.waitForFunction(
    () =>
      !document
        .getAnimations()
        .some(
          ({ playState, effect }) => playState === 'running' && effect?.getTiming().iterations !== Infinity,
        ),
  );
  // Run at each check, since a page that was loaded anew no longer has the library.
  await page.evaluate(axe);
  // Written as text because the name axe means the source string in this file, while in the page
  // it means the library.
  const { violations } = await page.evaluate<AxeResults>(
    'axe.run(document, { resultTypes: ["violations"] })',
  );
  // Each finding becomes a rule with the elements that break it, cut to 300 characters so that a
  // large element doesn't bury the rest.
  const found = violations
    .filter(({ id }) => !passedOver.includes(id))
    .map(
      ({ id, help, nodes }) =>
        `${id}: ${help}\n${nodes.map(({ html }) => `  ${html.slice(0, 300)}`).join('\n')}`,
    );
  // Compared as text with nothing, so that a failure prints the findings themselves, with the
  // address of the screen they were found on.
  expect(found.join('\n'), page.url()).toBe('');
  expect(await smallTouchAreas(page), page.url()).toEqual([]);
}

/** Answers what a screen reader has said since, by itself: each new text of a live area. */
async function listen(page: Page) {
  // A handle keeps the array in the page, where the observer goes on filling it. A plain evaluate
  // would bring back a copy that is still empty.
  const said = await page.evaluateHandle(() => {
    const texts: string[] = [];
    // The last text of each area. The observer wakes at every change in the document, so without
    // this an area would be noted again whenever something else changed.
    const last = new Map<Element, string>();
    new MutationObserver(() => {
      for (const area of document.querySelectorAll('[aria-live=polite]')) {
        const { textContent } = area;
        // An area seen for the first time is noted with whatever it holds, even if that is empty.
        // Several changes within one callback count as one, with the final text.
        if (textContent !== last.get(area)) texts.push(textContent);
        last.set(area, textContent);
      }
    }).observe(document, { subtree: true, childList: true, characterData: true });
    return texts;
  });
  // Copies what has been noted up to the moment of the call, so it has to be called after the step
  // in question.
  return () => said.jsonValue();
}

/**
 * A name matches in part, so the beginning of a long label is enough. The first match is taken
 * where several buttons carry the same name.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name }).first();

test('the main screens can be heard and worked without a mouse', async ({ page, signIn }) => {
  // The screen before signing in is checked too, so this has to come before signIn.
  await button(page, 'Start your growth journey').waitFor();
  await check(page);
  await signIn('Nora Ellenby');
  await button(page, 'Play Now').waitFor();
  await check(page);
  // Each tab is paired with a text from its content. Waiting for it keeps check from judging a
  // screen that is still loading.
  for (const [tab, text] of [
    ['Paths', 'Browse by outcome'],
    ['Mentors', 'Trending right now'],
    ['Journal', 'DAILY JOURNAL'],
    ['Network', 'Good morning from the slow train'],
  ]) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByText(text).first().waitFor();
    await check(page);
  }
  await button(page, 'Search').click();
  await page.getByPlaceholder('Search network and user').waitFor();
  await check(page);
  // Back to the Network tab, where the post for the next step is.
  await page.goBack();
  await page.getByText('Good morning from the slow train').click();
  await page.getByRole('heading', { name: 'Post' }).waitFor();
  await check(page);
  await openTab(page, 'For you');
  await button(page, 'Account').click();
  await page.getByRole('heading', { name: 'Daily mission' }).waitFor();
  await check(page);
  await button(page, 'Settings').click();
  await page.getByText('Autoplay').waitFor();
  await check(page);
});

test.describe(() => {
  test.use({ as: 'Nora Ellenby' });

  test('so can a lesson and a course', async ({ page }) => {
    await button(page, 'Play Now').click();
    await page.getByRole('heading', { name: 'Key Takeaways' }).waitFor();
    await check(page);
    await page.goBack();
    await button(page, 'Close player').waitFor();
    await check(page);
    await openTab(page, 'Mentors');
    await button(page, 'First Hires, with').click();
    await page.getByRole('tab', { name: 'Course' }).waitFor();
    await check(page);
  });

  test('a countdown is heard once, not each second', async ({ page }) => {
    await button(page, 'Play Now').click();
    await reached(page, 2);
    // Must start before the countdown does, or its first announcement would be missed.
    const heard = await listen(page);
    // Seven jumps of 10 seconds skip 70 seconds, so that the test needn't wait for the lesson to
    // play to its end.
    for (let jump = 0; jump < 7; jump += 1) await button(page, 'Forward 10 seconds').click();
    await page.getByRole('button', { name: 'Back', exact: true }).last().click();
    await page.getByText('Autoplay in 3').waitFor();
    // Read once 3 is on the screen. A live area that changed with each number would have left an
    // entry for each.
    expect((await heard()).filter((text) => text.startsWith('Autoplay in'))).toHaveLength(1);
  });

  test('much enlarged, a post can be read while something plays', async ({ page }) => {
    await button(page, 'Play Now').click();
    await page.getByText('Hello, and welcome.').waitFor();
    await page.goBack();
    await openTab(page, 'Network');
    // For a moment there is a second, unseen copy, by which its lines are counted.
    await page.getByText('What did you stop doing this year?').last().click();
    await page.getByRole('heading', { name: 'Post' }).waitFor();
    // As much room as a window of 1280 by 1024 has at a zoom of 400 percent.
    await page.setViewportSize({ width: 320, height: 256 });
    // The wheel turns what lies under the mouse, so the mouse must rest on the post, halfway
    // across the narrow window.
    await page.mouse.move(160, 90);
    // Each attempt turns the wheel a little further and then looks for 300 milliseconds, so it
    // scrolls on until the text is in view. A positive step goes down, a negative one up.
    const turnUntilSeen = (text: string, down: number) =>
      expect(async () => {
        await page.mouse.wheel(0, down);
        await expect(page.getByText(text).last()).toBeInViewport({ timeout: 300 });
      }).toPass();
    // First down to the likes, then back up, to show that neither end of the post stays covered.
    await turnUntilSeen('47 likes', 40);
    await turnUntilSeen('2 hours ago', -40);
    await turnUntilSeen('Journal', -40);
  });

  test('what many rows have tells which one it belongs to, and a question what it is about', async ({
    page,
  }) => {
    // The name must match in full: the button is called just Download, and the row it belongs to
    // stands in its description, not in its name.
    const named = (role: 'button' | 'checkbox' | 'textbox' | 'dialog', name: string) =>
      page.getByRole(role, { name, exact: true }).first();
    await openTab(page, 'Mentors');
    await button(page, 'First Hires, with').click();
    await expect(named('button', 'Download')).toHaveAccessibleDescription('Before You Hire');
    await page.goBack();

    await openTab(page, 'Journal');
    // The text written here is what the checkbox beside it must then be described by.
    await named('textbox', 'What would make today a good day? 1.').fill('Call the printer');
    await expect(named('checkbox', 'Mark done')).toHaveAccessibleDescription('Call the printer');
    // The name has to end with a question mark, so the placeholder can't be what names the field.
    await expect(page.getByPlaceholder('Add your answer…').first()).toHaveAccessibleName(/\?$/);

    await button(page, 'Account').click();
    await button(page, 'Settings').click();
    await button(page, 'Log out').click();
    await expect(named('dialog', 'Log out')).toHaveAccessibleDescription('Are you sure you want to log out?');
  });
});

/** The animations in a part of the page that never end. */
const endless = (part: Locator) =>
  part.evaluate((element) =>
    element
      .getAnimations({ subtree: true })
      .filter(({ effect }) => effect?.getTiming().iterations === Infinity)
      .map(({ effect }) => !!(effect as KeyframeEffect).target?.closest('[role=progressbar]'))
      .map((isRing) => (isRing ? 'a ring' : 'something else')),
  );

test.describe(() => {
  test.use({ as: 'Nora Ellenby', contextOptions: { reducedMotion: 'reduce' } });

  test('where less motion is asked for nothing glides or pulses, but rings turn', async ({
    page,
    backend,
  }) => {
    const whole = page.locator('body');
    await button(page, 'Daily streak').click();
    await page.getByText('day streak').first().waitFor();
    // Not even a ring may turn here, since nothing is loading.
    expect(await endless(whole)).toEqual([]);
    await page.goBack();

    // Slows the answers down, so that the loading state stays long enough to be looked at. It must
    // be set before the tab is opened.
    backend.switches.set('slow:3000', true);
    await openTab(page, 'Mentors');
    await page.getByLabel('Loading', { exact: true }).first().waitFor();
    expect(await endless(whole)).toEqual([]);
    backend.switches.set('slow:3000', false);
    // Chooses the last filter and notes every scroll event on the way. A jump fires one, a glide
    // would fire many.
    const passed = await page.getByRole('radiogroup', { name: 'Show' }).evaluate(
      (row) =>
        new Promise<number[]>((resolve) => {
          const places: number[] = [];
          row.addEventListener('scroll', () => places.push(row.scrollLeft));
          // Resolves once the row has come to rest. If the row didn't scroll at all, this would
          // wait until the test runs out of time.
          row.addEventListener('scrollend', () => resolve(places));
          [...row.querySelectorAll<HTMLElement>('[role=radio]')].at(-1)!.click();
        }),
    );
    expect(passed).toHaveLength(1);

    await openTab(page, 'Network');
    const post = page.getByText('Good morning from the slow train').first();
    // The post must be there before the answers are slowed down, so that Refresh works on a filled
    // list and not on a first load.
    await post.waitFor();
    backend.switches.set('slow:3000', true);
    await button(page, 'Refresh').click();
    // Asked again and again, because the ring appears a moment after the click. Exactly one
    // endless animation may run, and it must be the ring.
    await expect.poll(() => endless(whole)).toEqual(['a ring']);
    backend.switches.set('slow:3000', false);

    await openTab(page, 'For you');
    await button(page, 'Play Now').click();
    await page.getByText('Hello, and welcome.').waitFor();
    // Transitions bubble up to the document, so one listener hears them all. The handle keeps the
    // growing list in the page.
    const glided = await page.evaluateHandle(() => {
      const properties: string[] = [];
      document.addEventListener('transitionrun', ({ propertyName }) => properties.push(propertyName));
      return properties;
    });
    await button(page, 'Forward 10 seconds').click();
    // The words that are spoken now have their colour.
    await expect.poll(() => glided.jsonValue()).toContain('color');
    // Looked at after the colour has changed, which proves that the recorder works and the jump
    // has taken effect. An empty list would pass without meaning anything.
    expect(await glided.jsonValue()).not.toContain('transform');
  });
});

test.describe(() => {
  // With forced colours the browser puts the system's palette in place of the page's own, so a
  // choice shown by an ordinary background could disappear.
  test.use({ as: 'Nora Ellenby', contextOptions: { forcedColors: 'active' } });

  /** What it stands on. */
  const ground = (item: Locator) =>
    item.first().evaluate((element) => getComputedStyle(element).backgroundColor);

  test('what is chosen shows where the system gives the colours', async ({ page }) => {
    const journal = page.getByRole('tab', { name: 'Journal' });
    // Taken before the tab is chosen, as the measure for an unchosen ground.
    const plain = await ground(journal);
    await journal.click();
    await expect.poll(() => ground(journal)).not.toBe(plain);
    await expect
      .poll(() => ground(page.getByRole('button', { name: /^SAT|^FRI/, pressed: true })))
      .not.toBe(plain);

    await button(page, 'Account').click();
    await button(page, 'Settings').click();
    const chosen = page.getByRole('radio', { checked: true });
    // Both radios are in their final state, so one look is enough; the clicks around it need
    // polling, since their change may come later.
    expect(await ground(chosen)).not.toBe(await ground(page.getByRole('radio', { checked: false })));
    const autoplay = page.getByRole('switch', { name: 'Autoplay' });
    // The colour is read from the first child of the switch, not from the switch itself.
    const before = await ground(autoplay.locator('> *'));
    await autoplay.click();
    await expect.poll(() => ground(autoplay.locator('> *'))).not.toBe(before);
  });
});
