/*
 * Drives a real page and its backend through leaving and resuming a session: the mini player, a
 * reload, a sign-out, the next session and a second device. The tests start today's session with
 * playToday, move it by button or through the handler that lockScreen catches, and wait for a
 * position with reached. They read the position shown in the seek bar with place, and the one that
 * came to the backend with lastHeard. Buttons are found by name over the whole page, so the order
 * of steps matters: the player is closed before the feed or the mini player is pressed.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/startBackend';
import { expect, test } from './harness';
import { reached } from './steps';

test.use({ as: 'Nora Ellenby' });

/**
 * A string matches any name that contains it, whatever its case, so "Pause" would also find "Pause
 * autoplay". Callers give an expression such as /^Pause$/ where the whole name counts.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

const closePlayer = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last().click();

/** Today's session is 75 seconds long. */
const NEAR_END_S = 74;

/** Seconds of the seek bar. */
const place = async (page: Page) =>
  Number(await page.getByRole('slider', { name: 'Seek' }).getAttribute('aria-valuenow'));

/**
 * Reads the backend's store and not the page, so it shows what was really saved. With an empty
 * list it gives undefined, which is why polling callers write "?.progress".
 */
const lastHeard = ({ store }: Backend) =>
  store.get<{ lessonPlaybackStates: { linkedContentId: string; progress: number }[] }>(
    'profiles/member-established',
  )!.lessonPlaybackStates[0];

async function playToday(page: Page) {
  await button(page, 'Play Now').click();
  await reached(page, 2);
}

/**
 * Gives a function that jumps to a second of what plays, as the lock screen does. The mini player has no button for
 * that, and after a jump in the full player the session might end before that is closed. Call it before anything plays.
 */
async function lockScreen(page: Page) {
  // A handle leaves the object in the page, because a function can't be carried over to the test.
  // It ends with the document, so a reload or another address makes the returned function useless.
  const seekTo = await page.evaluateHandle(() => {
    const session = navigator.mediaSession;
    // Bound to the session, since the browser's method fails when it is called without its object.
    const setHandler = session.setActionHandler.bind(session);
    const held: { run?: MediaSessionActionHandler | null } = {};
    // The page's handler is noted and still passed on to the browser. One that was set before this
    // replacement would never be noted, hence the call before anything plays.
    session.setActionHandler = (action, handler) => {
      if (action === 'seekto') held.run = handler;
      setHandler(action, handler);
    };
    return held;
  });
  // Works only once the page has set its handler: before that "run" is undefined and the call
  // throws.
  return (seekTime: number) =>
    seekTo.evaluate(({ run }, time) => run!({ action: 'seekto', seekTime: time }), seekTime);
}

test('the mini player carries on where the player was closed', async ({ page }) => {
  await playToday(page);
  await closePlayer(page);
  await page.getByText('Currently playing').waitFor();
  await button(page, /^Pause$/).click();
  await page.getByText('Continue listening').waitFor();
  await button(page, 'Open player, Small Steps, Long Roads').click();
  // playToday waited for second 2, so a place below that would mean that the lesson lost its
  // position.
  expect(await place(page)).toBeGreaterThanOrEqual(2);
});

test('a lesson keeps its place through a reload', async ({ page, backend }) => {
  await playToday(page);
  // Jumps farther than the lesson could play while this road waits.
  for (let jump = 0; jump < 5; jump += 1) await button(page, 'Forward 10 seconds').click();
  // Five jumps of 10 seconds from second 2 at the least: 2 + 50 = 52.
  await reached(page, 52);
  await page.reload();
  await button(page, 'Play Now').click();
  // Two seconds less than before the reload, as the last place saved may lie a little behind the
  // one shown.
  await reached(page, 50);
  expect(lastHeard(backend).linkedContentId).toBe('lesson-small-steps');
});

test('a sign-out keeps the place of what plays', async ({ page, signIn, backend }) => {
  await playToday(page);
  await button(page, 'Forward 10 seconds').click();
  // From second 2 a jump leads to 12, so 13 also shows that it plays on from there.
  await reached(page, 13);
  await closePlayer(page);
  await button(page, 'Account').click();
  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await page.getByText('Are you sure you want to log out?').waitFor();
  // Listening starts just before the sign-out is confirmed, so only answers from then on count.
  // Addresses are gathered, so a failure names the requests that were refused.
  const refused: string[] = [];
  page.on('response', (answer) => answer.status() === 401 && refused.push(answer.url()));
  // The question's own button has the same name as the one that opened it, and comes last.
  await page.getByRole('button', { name: 'Log out' }).last().click();
  await button(page, 'Start your growth journey').waitFor();
  // Polled, because the place may reach the backend after the start page is in sight.
  await expect.poll(() => lastHeard(backend)?.progress).toBeGreaterThanOrEqual(13);
  // After the sign-out nothing was asked for the former member, and they can sign in again as usual.
  await signIn('Nora Ellenby');
  await button(page, 'Play Now').waitFor();
  expect(refused).toEqual([]);
});

test('a session that ends in the mini player leads to the next one', async ({ page }) => {
  const jumpTo = await lockScreen(page);
  await playToday(page);
  await closePlayer(page);
  await page.getByText('Currently playing').waitFor();
  // Second 74 of 75 leaves one second to play, so the session ends by itself in the mini player.
  await jumpTo(NEAR_END_S);
  await page.getByText(/Autoplay in \d/).waitFor();
  // With the countdown stopped, only the press on "Play next session" can start the next one.
  await button(page, 'Pause autoplay').click();
  await page.getByText('Autoplay paused').waitFor();
  await button(page, 'Play next session').click();
  await page.getByText('Currently playing').waitFor();
  // count() looks once and doesn't wait, so it must come after the bar is in sight again.
  expect(await button(page, 'Open player, Small Steps, Long Roads').count()).toBe(0);
});

test("after today's session comes one that was not heard yet", async ({ context, backend }) => {
  // The page is opened only after the profile was changed, so it reads the longer list of finished
  // lessons from the start.
  const page = await context.newPage();
  const nora = backend.store.get<{ finishedLessons: string[] }>('profiles/member-established')!;
  backend.store.set('profiles/member-established', {
    ...nora,
    finishedLessons: [...nora.finishedLessons, 'lesson-saying-no'],
  });
  await page.goto('/');
  await playToday(page);
  const player = page.getByRole('region', { name: 'Player' });
  await player.getByText(/^UP NEXT/).waitFor();
  await player.getByText('Daily Kelo', { exact: true }).waitFor();
  // An absence can only be told once the next lesson is shown, hence the two waits before it.
  expect(await player.getByText('Saying No Kindly').count()).toBe(0);
});

test('"Play Now" plays a loaded session, which its bar opens as it stands', async ({ page }) => {
  const player = page.getByRole('region', { name: 'Player' });
  // Exact, because "Play" is also a part of "Playback speed".
  const control = (name: string) => player.getByRole('button', { name, exact: true });
  const open = () => button(page, /^Open player/).click();
  const jumpTo = await lockScreen(page);
  await playToday(page);
  await control('Pause').click();
  await closePlayer(page);
  await open();
  // The button still says "Play", so opening the player from its bar did not start the session.
  await control('Play').waitFor();
  const pausedAt = await place(page);
  await closePlayer(page);
  await button(page, 'Play Now').click();
  await control('Pause').waitFor();
  // Two seconds past the pause, for example 5 after a pause at 3, prove that it plays again from
  // where it stood.
  await reached(page, pausedAt + 2);

  // A lesson that was heard to its end begins anew. The player is closed first, because it would go on with the next
  // lesson.
  await closePlayer(page);
  await jumpTo(NEAR_END_S);
  // Stopped before the next lesson takes the place of this one, which must still be loaded for the
  // steps below.
  await button(page, 'Pause autoplay').click();
  await open();
  await control('Play').waitFor();
  await closePlayer(page);
  await button(page, 'Play Now').click();
  await control('Pause').waitFor();
  // The lesson stood at its end, near 75, so a place below 10 can only come from a new beginning.
  expect(await place(page)).toBeLessThan(10);
});

test.describe('a session goes on from where another device has left it', () => {
  /** Hears today's session there until its 42nd second. */
  async function hearOn(tablet: Page, signIn: (person: string, on: Page) => Promise<void>) {
    await tablet.goto('/');
    await signIn('Nora Ellenby', tablet);
    await playToday(tablet);
    // Four jumps from second 2 at the least: 2 + 40 = 42, the place that isThere looks for on the
    // first device.
    for (let jump = 0; jump < 4; jump += 1) await button(tablet, 'Forward 10 seconds').click();
    await reached(tablet, 42);
    await tablet.getByRole('region', { name: 'Player' }).getByRole('button', { name: 'Pause' }).click();
  }
  /** Sooner than the session would come there from its own place. */
  const isThere = (page: Page) =>
    expect.poll(() => place(page), { timeout: 15_000 }).toBeGreaterThanOrEqual(42);

  test('when it was paused here', async ({ page, otherDevice, signIn, putAway, backend }) => {
    await playToday(page);
    await closePlayer(page);
    await button(page, /^Pause$/).click();
    await hearOn(await otherDevice(), signIn);

    await putAway(60_000);
    await button(page, /^Play$/).click();
    await button(page, /^Open player/).click();
    // This session was left near second 2 and would need some 40 seconds to play up to 42. Within
    // the 15 seconds of the wait only a jump to the tablet's place gets there.
    await isThere(page);
    await closePlayer(page);
    // Nor does this device take the other one back.
    await button(page, /^Pause$/).click();
    await expect.poll(() => lastHeard(backend)?.progress).toBeGreaterThanOrEqual(42);
  });

  test('when it is played here before the profile was read', async ({
    page,
    otherDevice,
    signIn,
    backend,
  }) => {
    await button(page, 'Play Now').waitFor();
    await hearOn(await otherDevice(), signIn);
    // The tablet's place must be in the store before the reload, or this page could only find its
    // own older one.
    await expect.poll(() => lastHeard(backend)?.progress).toBeGreaterThanOrEqual(42);
    // Set after the tablet is done and before the reload, so that only this page's start meets it.
    backend.switches.set('slow:1000', true);
    await page.reload();
    await button(page, 'Play Now').click();
    await isThere(page);
  });

  test('when it begins here on a page that was open all the time', async ({
    page,
    otherDevice,
    signIn,
    backend,
  }) => {
    // Asked twice: first to be sure that the tablet's place has arrived, and again after this page
    // has played and paused.
    const isKept = () => expect.poll(() => lastHeard(backend)?.progress).toBeGreaterThanOrEqual(42);
    await button(page, 'Play Now').waitFor();
    await hearOn(await otherDevice(), signIn);
    await isKept();
    await playToday(page);
    await isThere(page);
    await closePlayer(page);
    await button(page, /^Pause$/).click();
    await isKept();
  });
});
