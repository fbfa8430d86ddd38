/*
 * Checks how the audio engine shares a device with videos and calls. The fakes of expo-audio and
 * expo-video write to the same `mockSystem`: whose buttons are shown, whether other sound is let
 * in, and how often the mode was set. `start` loads the engine anew for iOS or Android, and
 * `leave` sends it to the background through the listener that the faked app state has kept.
 */
import type { AppPresence } from '@/device/appState';

// Behind both libraries stands one system: its lock screen has one set of buttons for all, and its calls take the sound.
const mockSystem = {
  buttons: [] as string[],
  isMixed: true,
  modes: 0,
  go: (_: AppPresence) => {},
};
const mockPlayer = {
  playing: false,
  isLoaded: false,
  isInterrupted: false,
  currentTime: 0,
  duration: 40,
  report: () => {},
  addListener: (_: string, listener: (status: object) => void) =>
    void (mockPlayer.report = () => listener({})),
  play: () => void (mockPlayer.playing = true),
  pause: () => void (mockPlayer.playing = false),
  replace: ({ uri }: { uri?: string }) => {
    mockPlayer.isLoaded = !!uri;
    queueMicrotask(() => mockPlayer.report());
  },
  setPlaybackRate: () => {},
  setActiveForLockScreen: () => void mockSystem.buttons.push('lesson'),
  updateLockScreenMetadata: () => {},
  clearLockScreenControls: () => {},
  /** Android's pauses for a call, and plays on after it, whatever was asked for meanwhile. */
  call(isRunning: boolean) {
    // With a playing lesson, `call(true)` notes true and silences it, and `call(false)` sets it
    // playing again. A pause in between changes `playing` but not this note.
    if (isRunning) mockPlayer.isInterrupted = mockPlayer.playing;
    mockPlayer.playing = !isRunning && mockPlayer.isInterrupted;
    mockPlayer.report();
  },
};
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => mockPlayer,
  setAudioModeAsync: async () => {
    mockSystem.modes += 1;
    mockSystem.isMixed = false;
  },
}));

/** As on iOS: before one was shown on the lock screen, whatever goes takes everybody's buttons with it. */
const mockVideo = () => {
  // Shared by all video players of one start, since it's about the application and not about a
  // single player.
  let hasOwn = false;
  const clear = () =>
    (mockSystem.buttons = mockSystem.buttons.filter((whose) => hasOwn && whose !== 'video'));
  return () => ({
    set showNowPlayingNotification(isShown: boolean) {
      clear();
      mockSystem.isMixed = !isShown;
      hasOwn ||= isShown;
      if (isShown) mockSystem.buttons.push('video');
    },
    release: clear,
  });
};
// `mockVideo()` is called when the factory runs, so each start after a module reset has its own
// `hasOwn`, false at first.
jest.mock('expo-video', () => ({ createVideoPlayer: mockVideo() }));
jest.mock('@/device/appState', () => ({
  appPresence: () => 'active',
  watchAppPresence: (listener: typeof mockSystem.go) => void (mockSystem.go = listener),
}));

/** The application has just started. */
function start(system: 'ios' | 'android') {
  // The engine's modules remember whether the lock screen was taken and the sound claimed. Without
  // the reset, a test would inherit that from the one before.
  jest.resetModules();
  // Filled in place, because the fakes hold on to this very object.
  Object.assign(mockSystem, { buttons: [], isMixed: true, modes: 0, go: () => {} });
  const { Platform } = jest.requireActual<typeof import('react-native')>('react-native');
  // Set before the engine is loaded, on the `Platform` of the new registry.
  Object.defineProperty(Platform, 'OS', { value: system });
  const { audioEngine } = jest.requireActual<typeof import('./index')>('./index');
  return {
    ...audioEngine,
    listen: (id: string) =>
      audioEngine.load({ id, url: `https://media/${id}`, title: id, artist: 'Kelo', artwork: '' }),
  };
}

const leave = async () => {
  mockSystem.go('background');
  // Lets promises that the listener has started finish before the test looks.
  await new Promise(setImmediate);
};

test('iOS: the lesson keeps its buttons on the lock screen, whatever video comes and goes', async () => {
  const { listen } = start('ios');
  // Fetched after `start`, so that it shares `hasOwn` with the engine's copy.
  const { createVideoPlayer } = jest.requireMock<typeof import('expo-video')>('expo-video');
  await listen('calm');
  const inFeed = createVideoPlayer(null);
  inFeed.showNowPlayingNotification = false;
  inFeed.release();
  const lesson = createVideoPlayer(null);
  lesson.showNowPlayingNotification = true;
  lesson.release();
  expect(mockSystem.buttons).toEqual(['lesson']);
});

test('iOS: nothing else is heard beside a lesson, also after videos were shown', async () => {
  const { listen } = start('ios');
  await listen('calm');
  expect(mockSystem.isMixed).toBe(false);
  for (const goOn of [leave, () => listen('focus')]) {
    // Stands for a video that let other sound in. Both leaving and the next lesson have to claim
    // the sound again.
    mockSystem.isMixed = true;
    await goOn();
    expect(mockSystem.isMixed).toBe(false);
  }
});

test('Android: the first lesson sets the mode of the sound, which may put a call on the loudspeaker', async () => {
  const { listen } = start('android');
  await leave();
  expect(mockSystem.modes).toBe(0);
  await listen('calm');
  await listen('focus');
  await leave();
  expect(mockSystem.modes).toBe(1);
});

test('Android: a lesson that is closed during a call stays silent after it', async () => {
  const { listen, unload } = start('android');
  await listen('calm');
  mockPlayer.call(true);
  unload();
  // The system starts the player here by itself and reports it; the closed engine has to pause it
  // once more.
  mockPlayer.call(false);
  expect(mockPlayer.playing).toBe(false);
});
