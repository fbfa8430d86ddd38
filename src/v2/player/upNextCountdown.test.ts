/*
 * Runs the countdown to the next lesson on fake timers and checks when it fills, holds and calls
 * onElapsed. begin makes a watched countdown and returns report, which feeds it playback input,
 * and shown, which reads what the card would show at that moment. The app's presence is mocked:
 * leaveApplication and comeBack do nothing until the countdown has subscribed to it.
 */
import { appPresence, watchAppPresence, type AppPresence } from '@/device/appState';
import { clock } from '@/utils/clock';
import { createUpNextCountdown, fillAt, secondsLeft, type CountdownInput } from './upNextCountdown';

jest.mock('@/device/appState', () => ({ appPresence: jest.fn(), watchAppPresence: jest.fn() }));

let leaveApplication = () => {};
let comeBack = () => {};

function begin(initialPaused = false) {
  const onElapsed = jest.fn();
  const countdown = createUpNextCountdown(onElapsed, initialPaused);
  countdown.watch();
  // Kept from one report to the next, so a test names only what changes: ended alone leaves the
  // last position as it was.
  let input: CountdownInput = {
    enabled: true,
    needsMember: false,
    ended: false,
    position: 0,
    duration: 60,
    lessonId: 'a',
  };
  const report = (change: Partial<CountdownInput> = {}) =>
    countdown.update((input = { ...input, ...change }));
  report();
  const shown = () => {
    const { motion, armed, userPaused } = countdown.store.get();
    // The store holds a motion and not a fill, so the fill is worked out for the present time. It
    // is rounded to hundredths, so that exact comparisons hold.
    const fill = fillAt(motion, clock.now());
    return { armed, userPaused, fill: Math.round(fill * 100) / 100, seconds: secondsLeft(fill) };
  };
  return { countdown, onElapsed, report, shown };
}

const wait = (ms: number) => jest.advanceTimersByTime(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(appPresence).mockReturnValue('active');
  jest.mocked(watchAppPresence).mockImplementation((listener) => {
    const go = (presence: AppPresence) => {
      // Switched before the listener hears of it, so that asking appPresence from inside the
      // listener gives the new answer.
      jest.mocked(appPresence).mockReturnValue(presence);
      listener(presence);
    };
    leaveApplication = () => go('background');
    comeBack = () => go('active');
    return () => {};
  });
});
afterEach(() => jest.useRealTimers());

test('it follows the last ten seconds and starts the next lesson at the end', () => {
  const { onElapsed, report, shown } = begin();
  report({ position: 49 });
  expect(shown()).toMatchObject({ armed: false, fill: 0, seconds: 10 });
  report({ position: 52.7 });
  wait(250);
  // At 52.7 of 60 there are 7.3 seconds left: the fill is 0.27, and the seconds are rounded up to
  // 8.
  expect(shown()).toMatchObject({ armed: true, fill: 0.27, seconds: 8 });
  report({ ended: true, position: 60 });
  expect(onElapsed).toHaveBeenCalledTimes(1);
  // Neither another report after the end, nor leaving, nor more time may start the next lesson
  // twice.
  report({ position: 60 });
  leaveApplication();
  wait(20_000);
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

test('an end that came without warning gives ten seconds', () => {
  const { onElapsed, report, shown } = begin();
  report({ duration: 0, ended: true });
  // With a duration of 0 no last seconds could be followed, so the ten seconds run after the end:
  // half a second is left here.
  wait(9500);
  expect(shown()).toMatchObject({ armed: true, seconds: 1 });
  expect(onElapsed).not.toHaveBeenCalled();
  wait(500);
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

test('seeking back out of the last seconds empties it, and a pause stays', () => {
  const { countdown, report, shown } = begin();
  report({ position: 55 });
  wait(250);
  countdown.togglePaused();
  report({ position: 57 });
  // Position 57 would give 0.7, but the pause holds the fill at the 0.5 of position 55.
  expect(shown()).toMatchObject({ fill: 0.5, userPaused: true });
  report({ position: 30 });
  expect(shown()).toEqual({ armed: false, userPaused: true, fill: 0, seconds: 10 });
});

test('a paused countdown starts nothing; resumed after the end it has the whole time again', () => {
  const { countdown, onElapsed, report } = begin(true);
  report({ position: 58 });
  report({ ended: true });
  leaveApplication();
  wait(30_000);
  expect(onElapsed).not.toHaveBeenCalled();
  countdown.togglePaused();
  // Four seconds run before the second pause. Resuming gives ten seconds again and not the six
  // that were left, so nothing happens until the 10,000th millisecond.
  wait(4000);
  countdown.togglePaused();
  wait(30_000);
  countdown.togglePaused();
  wait(9999);
  expect(onElapsed).not.toHaveBeenCalled();
  wait(1);
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

test('a player that was closed starts nothing', () => {
  const { countdown, onElapsed, report } = begin();
  // begin has called watch already; closing this second watch is enough to stop the countdown.
  const close = countdown.watch();
  report({ ended: true });
  close();
  wait(30_000);
  expect(onElapsed).not.toHaveBeenCalled();
});

test('without autoplay it stands still, and goes on from there', () => {
  const { onElapsed, report, shown } = begin();
  report({ enabled: false, position: 55 });
  expect(shown().armed).toBe(false);
  report({ enabled: true, position: 30 });
  report({ ended: true });
  wait(6000);
  report({ enabled: false });
  wait(30_000);
  // Six of the ten seconds have run, and 30 more with autoplay off add nothing. Switched on again,
  // it needs just the other four, whereas a user's pause after the end gives back all ten.
  expect(shown()).toMatchObject({ armed: true, fill: 0.6 });
  report({ enabled: true });
  wait(3999);
  expect(onElapsed).not.toHaveBeenCalled();
  wait(1);
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

const departures = ['leaves during the countdown', 'has left before the end'];

test.each(departures)('nobody waits who %s', (when) => {
  const { onElapsed, report } = begin();
  if (when.startsWith('has')) leaveApplication();
  report({ ended: true });
  if (when.startsWith('leaves')) leaveApplication();
  // In both orders the next lesson starts at once, without any time passing.
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

test.each(departures)('what cannot begin unseen waits for who %s, and then has its whole time', (when) => {
  const { onElapsed, report, shown } = begin();
  report({ needsMember: true });
  if (when.startsWith('has')) leaveApplication();
  report({ ended: true });
  wait(4000);
  if (when.startsWith('leaves')) leaveApplication();
  wait(60_000);
  expect(onElapsed).not.toHaveBeenCalled();
  comeBack();
  // The four seconds that ran before leaving don't count: the ten begin when the app is active
  // again.
  expect(shown()).toMatchObject({ armed: true, seconds: 10 });
  wait(10_000);
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

test.each([
  ['another lesson', { lessonId: 'b', ended: false, position: 0 }],
  ['the same lesson from its start', { ended: false, position: 0 }],
])('%s begins anew, without the pause', (_, change) => {
  const { countdown, onElapsed, report, shown } = begin();
  report({ ended: true });
  countdown.togglePaused();
  // For the same lesson, ended going back to false at position 0 is enough to clear the pause and
  // the fill; the id need not change.
  report(change);
  expect(shown()).toEqual({ armed: false, userPaused: false, fill: 0, seconds: 10 });
  wait(30_000);
  expect(onElapsed).not.toHaveBeenCalled();
  report({ position: 59 });
  // Here the last seconds were followed from 59, so the end starts the next lesson at once and no
  // ten seconds are added.
  report({ ended: true });
  expect(onElapsed).toHaveBeenCalledTimes(1);
});
