/*
 * Renders the hook for lesson 'a' against a fake engine and a stubbed player context, and checks
 * the state it derives from them. `stand` sets the engine's state and position and then tells the
 * listeners, so a test moves playback along by calling it inside `act`. The cases cover a loaded
 * lesson, one that is still starting or has failed, and the point at which a lesson counts as
 * ended.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { HealthContext, healthDefaults } from '@/contexts/HealthContext';
import {
  TrackPlayerContext,
  trackPlayerDefaults,
  type TrackPlayerContextValue,
} from '@/contexts/TrackPlayerContext';
import { audioEngine } from '@/device/audio';
import { deviceEvent } from '@/utils/deviceEvent';
import { useRealPlayback } from './useRealPlayback';

jest.mock('@/device/audio', () => ({ audioEngine: { getState: jest.fn() } }));

/**
 * One event stands in for both engine subscriptions, so each emit reaches the state and the track
 * listeners alike.
 */
const changed = deviceEvent('engine');
const engine = Object.assign(jest.mocked(audioEngine), { onState: changed.listen, onTrack: changed.listen });
const lesson = { id: 'a', title: 'A', totalLength: 40, mediaType: 'audio' } as Lesson;
const course = { id: 'course' } as ContentGroup;
const loaded = { currentlyPlaying: { lesson, collection: course } };
/**
 * A start under way for lesson 'a'; the cases below vary its pause, failure and lesson.
 */
const onItsWay = { lesson, collection: course, isPaused: false, hasFailed: false };

let position = 0;
const saveDataToHealth = jest.fn(async () => {});
const start = jest.fn(async () => ({}));
const playerPlay = jest.fn();

/** The engine as a test wants it to stand. */
function stand(state: ReturnType<typeof engine.getState>, at = 0) {
  // State and position are set before the event, because listeners read them when it is emitted.
  engine.getState.mockReturnValue(state);
  position = at;
  changed.emit();
}

function open(player: Partial<TrackPlayerContextValue>) {
  // Reads `position` on each call, so the hook sees later moves without a new render of the test.
  const getProgress = () => ({ position, duration: 40, buffered: 40 });
  const { result } = renderHook(() => useRealPlayback(lesson, course), {
    wrapper: ({ children }) => (
      <HealthContext value={{ ...healthDefaults, saveDataToHealth }}>
        <TrackPlayerContext value={{ ...trackPlayerDefaults, start, playerPlay, getProgress, ...player }}>
          {children}
        </TrackPlayerContext>
      </HealthContext>
    ),
  });
  return result;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Clearing mocks keeps their return values, so without this the engine would still stand as the
  // previous test left it.
  stand('none');
});
afterEach(() => jest.useRealTimers());

test('a lesson plays, and ends once for the health store', () => {
  const player = open(loaded);
  act(() => stand('playing', 20));
  expect(player.current).toMatchObject({ status: 'playing', isPlaying: true, position: 20, isEnded: false });
  act(() => stand('ended', 40));
  // Playback goes back to second 5 and reaches the end again. The lesson is ended once more, but
  // the health store must still have been called only once.
  act(() => stand('playing', 5));
  act(() => stand('ended', 40));
  expect(player.current.isEnded).toBe(true);
  expect(saveDataToHealth).toHaveBeenCalledTimes(1);
});

/**
 * The player holds lesson 'b' while the hook is asked about 'a', so nothing the engine reports may
 * show up in the result.
 */
const other = { currentlyPlaying: { lesson: { ...lesson, id: 'b' } } };
test.each<[string, Partial<TrackPlayerContextValue>, object]>([
  ['is on its way', { ...other, starting: onItsWay }, { status: 'resolving', isLoading: true }],
  [
    'was paused on its way',
    { ...other, starting: { ...onItsWay, isPaused: true } },
    { status: 'playing', isLoading: false },
  ],
  ['did not start', { ...other, starting: { ...onItsWay, hasFailed: true } }, { status: 'error' }],
  ['gave way to another one', other, { status: 'idle' }],
  [
    'waits while a third one fails to start',
    { ...other, starting: { ...onItsWay, lesson: { ...lesson, id: 'c' }, hasFailed: true } },
    { status: 'idle' },
  ],
])('a lesson that %s shows nothing of the one that is loaded', (_, player, expected) => {
  // Lesson 'b' has ended at this point, which must not make 'a' look ended.
  stand('ended', 20);
  expect(open(player).current.isEnded).toBe(false);
  stand('playing', 20);
  const { current } = open(player);
  expect(current).toMatchObject({
    ...expected,
    isLoaded: false,
    isPlaying: false,
    position: 0,
    duration: 40,
  });
  current.play();
  // After a failure or when idle, `play` has to start the lesson from the beginning of the
  // process. While a start is under way, even a paused one, it goes to `playerPlay` and must not
  // start a second time.
  const startsAnew = current.status === 'error' || current.status === 'idle';
  expect([start.mock.calls.length, playerPlay.mock.calls.length]).toEqual(startsAnew ? [1, 0] : [0, 1]);
});

// Of 40 seconds, a pause at 39.6 counts as the end at once, while one at 39.4 does not after a
// whole second. Buffering at 39 counts as ended within 2.6 seconds, so a stall just before the end
// is not waited out for ever. A pause at 38 stays a pause even after 5 seconds.
test.each([
  ['paused', 39.6, 0, true],
  ['paused', 39.4, 1000, false],
  ['buffering', 39, 2600, true],
  ['paused', 38, 5000, false],
] as const)('%s at %d s for %d ms of 40 s: ended is %s', (state, at, wait, isEnded) => {
  const player = open(loaded);
  act(() => stand(state, at));
  // Moves the fake clock on inside `act`, so that state set by a timer is rendered before the
  // check.
  act(() => jest.advanceTimersByTime(wait));
  expect(player.current.isEnded).toBe(isEnded);
});
