import { useState, type PropsWithChildren } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { Lesson } from '@/api/lessons/types';
import { TrackPlayerContext, trackPlayerDefaults, type StartingLesson } from '@/contexts/TrackPlayerContext';
import { appPresence } from '@/device/appState';
import { useNextSession } from '@/playback/useNextSession';
import { useRealPlayback } from '@/playback/useRealPlayback';
import { miniAutoplayStore } from './miniAutoplayStore';
import { MiniPlayerAutoplay, type MiniPlayerSession } from './MiniPlayerAutoplay';
import { MiniPlayerBar } from './MiniPlayerBar';
import { miniPlayerRoom } from './miniPlayerRoom';

/**
 * Holds the listeners that are subscribed at the moment, so a test can announce a change of
 * presence itself. The mock's release function takes them out again.
 */
const mockPresence = new Set<(presence: string) => void>();
jest.mock('@/device/appState', () => ({
  appPresence: jest.fn(() => 'active'),
  watchAppPresence: (listener: (presence: string) => void) => {
    mockPresence.add(listener);
    return () => mockPresence.delete(listener);
  },
}));
jest.mock('@/playback/useNextSession', () => ({ useNextSession: jest.fn() }));
jest.mock('@/playback/useRealPlayback', () => ({ useRealPlayback: jest.fn() }));
jest.mock('@/playback/useLessonPlaybackResolver', () => ({
  useLessonPlaybackResolver: () => ({ prefetchSignedUrl: jest.fn() }),
}));
jest.mock('@/playback/audioEngineHooks', () => ({
  useCustomPlaybackState: () => 'ended',
  useCustomProgress: () => ({ playerProgress: { position: 40, duration: 40, buffered: 40 } }),
}));

const lesson = { id: 'a', title: 'A' } as Lesson;
const next = { id: 'b', title: 'B', mediaType: 'audio' } as Lesson;
const frame = { x: 0, y: 0, width: 390, height: 844 };
const onAdvance = jest.fn();
const destroyPlayer = jest.fn();

/** The audio engine still holds the former lesson, while the next one is being started. */
function Player({ children }: PropsWithChildren) {
  // Set by `start` alone, which lets the bar show the new lesson while `currentlyPlaying` remains
  // the old one.
  const [starting, setStarting] = useState<StartingLesson>();
  const player = {
    ...trackPlayerDefaults,
    currentlyPlaying: { lesson },
    starting,
    async start(asked: Lesson) {
      setStarting({ lesson: asked, isPaused: false, hasFailed: false });
      return {};
    },
    // Before anything was started there is nothing to mark as paused, and the state stays
    // undefined.
    playerPause: () => setStarting((held) => held && { ...held, isPaused: true }),
    destroyPlayer,
  };
  return <TrackPlayerContext value={player}>{children}</TrackPlayerContext>;
}

/**
 * The lesson has ended by the first render, so the controller decides as soon as it mounts.
 * `session` overrides single fields, such as a countdown that was already paused.
 */
function hearTheEnd(nextLesson?: Lesson, session: Partial<MiniPlayerSession> = {}) {
  // `resolving` has to be false: the controller waits for the choice of the next lesson before it
  // acts on the end.
  jest.mocked(useNextSession).mockReturnValue({
    queue: [],
    queueIndex: -1,
    isPath: false,
    nextLesson,
    resolving: false,
  });
  // This stays ended even after the advance, so the tests also cover that one controller acts on
  // an end only once. Position and duration are missing, which keeps the fetching ahead of time
  // out of play.
  jest.mocked(useRealPlayback).mockReturnValue({ isEnded: true } as ReturnType<typeof useRealPlayback>);
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } }}>
      <Player>
        <MiniPlayerAutoplay getSession={() => ({ realLesson: lesson, ...session })} onAdvance={onAdvance} />
        <MiniPlayerBar onPress={jest.fn()} />
      </Player>
    </SafeAreaProvider>,
  );
}
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/**
 * Gives each advance as text, such as "a > b", from the lesson that ended to the one that follows.
 */
const went = () => onAdvance.mock.calls.map(([from, to]) => `${from.id} > ${to.realLesson.id}`);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but not their return values, so a 'background' set by
  // one test would carry over to the next.
  jest.mocked(appPresence).mockReturnValue('active');
});
afterEach(() => jest.useRealTimers());

test('counts down to the next lesson and plays it', () => {
  hearTheEnd(next);
  expect(screen.getByText('Autoplay in 5')).toBeTruthy();
  expect(miniPlayerRoom.get().isTaken).toBe(true);
  // 100 ms are left of the 5000, and the bar still says 1, so part of a second counts as a whole
  // one. The next 100 ms complete the countdown.
  pass(4900);
  expect(screen.getByText('Autoplay in 1')).toBeTruthy();
  expect(went()).toEqual([]);
  pass(100);
  expect(went()).toEqual(['a > b']);
  expect(screen.getByText('Currently playing')).toBeTruthy();
  expect(screen.getByText('B')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Pause'));
  expect(screen.getByLabelText('Play')).toBeTruthy();
});

// Both buttons end in the same toggle: with an end time set it pauses the countdown, and without
// one it advances at once. The 9000 ms between them are well beyond the countdown and must change
// nothing.
test('a countdown that was stopped waits, and then plays at once', () => {
  hearTheEnd(next);
  fireEvent.press(screen.getByLabelText('Pause autoplay'));
  pass(9000);
  expect(screen.getByText('Autoplay paused')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Play next session'));
  expect(went()).toEqual(['a > b']);
});

// `autoplayPaused` makes the controller wait without an end time, so no timer is ever set.
test('so does one that was stopped in the full player', () => {
  hearTheEnd(next, { autoplayPaused: true });
  expect(screen.getByText('Autoplay paused')).toBeTruthy();
});

// A foreign lesson that has ended by the first render counts as dealt with, so there is neither a
// countdown nor an advance.
test('what had ended in another player leads on to nothing', () => {
  hearTheEnd(next, { isForeign: true });
  pass(9000);
  expect(went()).toEqual([]);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a phone that is put away goes on at once', async () => {
  hearTheEnd(next);
  // The countdown is running here, and its presence listener advances without waiting for the
  // timer.
  act(() => mockPresence.forEach((tell) => tell('background')));
  expect(went()).toEqual(['a > b']);
  screen.unmount();
  jest.mocked(appPresence).mockReturnValue('background');
  hearTheEnd(next);
  // When the app is in the background at the end, the advance is put off to a microtask; the empty
  // async act lets that run. The list has two entries because both halves of the test share
  // `onAdvance`.
  await act(async () => {});
  expect(went()).toEqual(['a > b', 'a > b']);
});

// Without a next lesson, or with a video, the controller stops the player instead of counting
// down.
test.each([
  ['nothing', undefined],
  ['a video', { ...next, mediaType: 'video' } as Lesson],
])('with %s to follow the player goes, and leaves its room to others', (_, following) => {
  // Taken beforehand, so that the false below proves the room was given back.
  miniPlayerRoom.set({ isTaken: true });
  hearTheEnd(following);
  expect(miniPlayerRoom.get().isTaken).toBe(false);
  expect(destroyPlayer).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button')).toBeNull();
});

test('cancelling closes the player', () => {
  hearTheEnd(next);
  fireEvent.press(screen.getByLabelText('Cancel autoplay and close player'));
  expect(destroyPlayer).toHaveBeenCalledTimes(1);
  expect(miniAutoplayStore.get()).toBeNull();
  // Clearing the store removes the end time, and with it the timer, so nothing starts after the
  // player has closed.
  pass(9000);
  expect(went()).toEqual([]);
});
