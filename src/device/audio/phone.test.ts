/*
 * Runs the audio engine against one fake in place of the expo-audio player. Each test begins with
 * a track loaded at 10 s and played; it then changes the fake's fields by hand, calls `report` to
 * tell the engine, and reads the engine's state. The engine and the fake are shared by all tests,
 * so unloading afterwards is what parts them.
 */
import { audioEngine } from '@/device/audio';

type Report = (status: { error?: string; didJustFinish?: boolean }) => void;

/** Reports as the native players do: also while a jump is on its way, and with a delay. */
const mockPlayer = {
  playing: false,
  isLoaded: false,
  isBuffering: false,
  currentTime: 0,
  duration: 40,
  report: (() => {}) as Report,
  addListener: (_: string, listener: Report): void => void (mockPlayer.report = listener),
  play: jest.fn((): void => void (mockPlayer.playing = true)),
  pause: (): void => void (mockPlayer.playing = false),
  replace: ({ uri }: { uri?: string }) => {
    mockPlayer.isLoaded = !!uri;
    // The report comes in a microtask, after the code that called `replace` has gone on. An empty
    // source unloads and reports nothing.
    if (uri) queueMicrotask(() => mockPlayer.report({}));
  },
  seekTo: async (seconds: number) => {
    mockPlayer.currentTime = seconds;
    mockPlayer.report({});
  },
  setPlaybackRate: () => {},
  setActiveForLockScreen: jest.fn(),
  updateLockScreenMetadata: jest.fn(),
};
// Jest lifts this above the import, so the player is looked up only when one is created:
// `mockPlayer` may have no value yet when the factory runs.
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => mockPlayer,
  setAudioModeAsync: async () => {},
}));

const track = (id: string) => ({ id, url: `https://media/${id}`, title: id, artist: 'Kelo', artwork: '' });

beforeEach(async () => {
  await audioEngine.load(track('calm'), { position: 10 });
  await audioEngine.play();
});
afterEach(audioEngine.unload);

it('plays again from the start after the end', async () => {
  Object.assign(mockPlayer, { playing: false, currentTime: 40 });
  mockPlayer.report({ didJustFinish: true });
  expect(audioEngine.getState()).toBe('ended');
  await audioEngine.play();
  expect([audioEngine.getState(), mockPlayer.currentTime]).toEqual(['playing', 0]);
});

it('follows the buttons of the lock screen, and no report from before a press', () => {
  mockPlayer.playing = false;
  mockPlayer.report({});
  expect(audioEngine.getState()).toBe('paused');

  mockPlayer.play.mockClear();
  mockPlayer.playing = true;
  mockPlayer.report({});
  expect(audioEngine.getState()).toBe('playing');
  // The fake was already playing, so this one call is the engine's own answer to the report.
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);

  audioEngine.pause();
  mockPlayer.report({});
  expect([audioEngine.getState(), mockPlayer.playing]).toEqual(['paused', false]);
});

it('takes the lock screen once, whatever is played', async () => {
  await audioEngine.load(track('focus'));
  audioEngine.unload();
  await audioEngine.load(track('sleep'));
  // Nothing here clears this count, so it also covers the loads before earlier tests.
  expect(mockPlayer.setActiveForLockScreen).toHaveBeenCalledTimes(1);
  expect(mockPlayer.updateLockScreenMetadata.mock.lastCall[0]).toMatchObject({ title: 'sleep' });
});
