/*
 * Draws the video view over a fake player and checks how playing follows `paused`, `rate` and
 * whether the application is in front. `show` draws the view and hands back a function that draws
 * it again with other props. It also catches the presence listener in `go`, through which a test
 * sends the application away and back. What happened is read from the fake player's fields and
 * from the calls of `onPausedChange`.
 */
import { act, render } from '@testing-library/react-native';

import { watchAppPresence, type AppPresence } from '@/device/appState';
import { VideoView } from '.';
import type { VideoViewProps } from './types';

type Listener = (event: { isPlaying: boolean }) => void;

/** As on iOS: a rate that is set starts it. */
const mockPlayer = {
  playing: false,
  status: 'readyToPlay',
  duration: 30,
  currentTime: 5,
  rate: 1,
  told: {} as Record<string, Listener>,
  set playbackRate(rate: number) {
    mockPlayer.rate = rate;
    mockPlayer.turn(true);
  },
  play: () => mockPlayer.turn(true),
  pause: () => mockPlayer.turn(false),
  // Tells the listener only of a real change: pausing a player that is already paused reports
  // nothing.
  turn(isPlaying: boolean) {
    if (mockPlayer.playing === isPlaying) return;
    mockPlayer.playing = isPlaying;
    mockPlayer.told.playingChange?.({ isPlaying });
  },
  addListener(name: string, listener: Listener) {
    mockPlayer.told[name] = listener;
    return { remove: () => {} };
  },
};
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: 'VideoView' }));
jest.mock('@/device/appState');

let go: (presence: AppPresence) => void;
const onPausedChange = jest.fn();

function show(given: Partial<VideoViewProps>) {
  // Written directly and not through `turn`, so that a listener left from an earlier test hears
  // nothing.
  mockPlayer.playing = false;
  go = () => {};
  jest.mocked(watchAppPresence).mockImplementation((listener) => {
    go = listener;
    return () => {};
  });
  // Later props win over `given`, but they don't add up: each new drawing starts from `given`
  // again.
  const draw = (props: Partial<VideoViewProps>) => (
    <VideoView source={{ uri: 'https://media/a' }} onPausedChange={onPausedChange} {...given} {...props} />
  );
  const { rerender } = render(draw({}));
  return (props: Partial<VideoViewProps>) => rerender(draw(props));
}

beforeEach(() => onPausedChange.mockClear());

test('nothing starts once the member has left, and it goes on when they are back', () => {
  const change = show({ paused: true });
  act(() => go('background'));
  change({ paused: false, rate: 1.5 });
  expect(mockPlayer.playing).toBe(false);
  act(() => go('active'));
  expect([mockPlayer.playing, mockPlayer.rate]).toEqual([true, 1.5]);
});

test('another speed starts nothing that is paused', () => {
  const change = show({ paused: true });
  change({ paused: true, rate: 2 });
  // Setting the rate on this player would start it, so a new rate must not simply be passed on
  // while paused.
  expect([mockPlayer.playing, onPausedChange.mock.calls]).toEqual([false, []]);
  change({ paused: false, rate: 2 });
  expect([mockPlayer.playing, mockPlayer.rate]).toEqual([true, 2]);
});

test('a lesson tells of the pause on the lock screen', () => {
  show({ paused: false, inBackground: true });
  act(() => go('background'));
  expect(mockPlayer.playing).toBe(true);
  // Stops the player itself while the `paused` prop still says false, as a lock-screen button
  // does.
  mockPlayer.pause();
  expect(onPausedChange).toHaveBeenCalledWith(true);
});
