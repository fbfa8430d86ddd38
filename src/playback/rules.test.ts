/*
 * Pins the exact edges of the shared playback rules: when a lesson counts as finished, when a
 * position is due to be reported, and how shares of the length round.
 */
import {
  getPercentageFromProgress,
  isContentFinished,
  isWeeklyRepComplete,
  shouldSendPlaybackStateUpdate,
} from './rules';

test.each([
  [45, 60, false],
  [45.1, 60, true],
  // The boundary goes by the length rounded down.
  [46, 60.9, true],
  [54.9, 61, false],
  [55, 61, true],
  [540, 600, false],
  [541, 600, true],
  [0, 600, false],
  [10, 0, false],
])('%d of %d s is finished: %s', (progress, length, finished) => {
  expect(isContentFinished(progress, length)).toBe(finished);
});

// The delay is the position rounded down minus the last one sent: 43.9 gives 43 - 22 = 21, still
// too little for a short lesson, and 44 gives 22.
test.each([
  [43.9, 22, 60, 21, false],
  [44, 22, 60, 22, true],
  [70.5, 35, 600, 35, false],
  [71, 35, 600, 36, true],
  [100, 300, 600, -200, true],
])('at %d s, last sent at %d s of %d s', (position, lastSent, duration, timeDelay, shouldUpdate) => {
  expect(shouldSendPlaybackStateUpdate(position, lastSent, duration)).toEqual({ timeDelay, shouldUpdate });
});

test('shares of the length', () => {
  expect(getPercentageFromProgress(61, 60)).toBe(101);
  expect(getPercentageFromProgress(61, 0)).toBe(0);
  expect(isWeeklyRepComplete(80, 100)).toBe(true);
  expect(isWeeklyRepComplete(79.9, 100)).toBe(false);
});
