/*
 * Runs one set of cases against the phone's and the browser's audio engine, so that both keep the
 * same contract. Either half drives the same fake sound, which does nothing by itself: a case
 * starts a load, then calls `opens`, `fails` or `ends` to report back in both halves' ways at
 * once. A load must therefore not be awaited before its answer is sent, or the case hangs. Engine
 * and fake live on between cases, and unloading after each resets them.
 */
import type { AudioEngine, AudioFailure } from './types';

/** The native player and the browser's element in one: it opens what it is given when a case lets it. */
const mockSound = {
  playing: false,
  ended: false,
  currentTime: 0,
  duration: NaN,
  speed: 1,
  told: {} as Record<string, (status: object) => void>,

  // As phones ask for it.
  isLoaded: false,
  isBuffering: false,
  addListener: (event: string, listener: () => void) => void (mockSound.told[event] = listener),
  replace: () => mockSound.forget(),
  seekTo: async (seconds: number) => void (mockSound.currentTime = seconds),
  setPlaybackRate: (rate: number) => void (mockSound.speed = rate),
  setActiveForLockScreen: () => {},
  updateLockScreenMetadata: () => {},
  clearLockScreenControls: () => {},

  // As browsers do.
  error: null as object | null,
  buffered: { length: 0 },
  onerror: null as (() => void) | null,
  onloadedmetadata: null as (() => void) | null,
  addEventListener: (event: string, listener: () => void) => void (mockSound.told[event] = listener),
  removeAttribute: () => {},
  load: () => mockSound.forget(),
  // Derived from `playing`, so that both halves read and change one flag.
  get paused() {
    return !mockSound.playing;
  },
  // 4 lies above the `HAVE_FUTURE_DATA` of 3 that is set up below: an opened sound has enough data
  // to play.
  get readyState() {
    return mockSound.isLoaded ? 4 : 0;
  },
  set playbackRate(rate: number) {
    mockSound.speed = rate;
  },

  // Like a browser's element, a sound at its end starts over from 0.
  play: async () => {
    if (mockSound.ended) Object.assign(mockSound, { ended: false, currentTime: 0 });
    mockSound.playing = true;
  },
  pause: () => void (mockSound.playing = false),
  // Leaves `playing` as it was: an engine that swaps the source without pausing first would be
  // caught sounding too early.
  forget: () => void Object.assign(mockSound, { isLoaded: false, ended: false, error: null, currentTime: 0 }),
};
jest.mock('expo-audio', () => ({ createAudioPlayer: () => mockSound, setAudioModeAsync: async () => {} }));
jest.mock('./mediaSession', () => ({ showOnLockScreen: () => {}, showPosition: () => {} }));

/**
 * A half listens only to its own events, so names without a listener are skipped.
 */
const tell = (status: object, ...events: string[]) =>
  ['playbackStatusUpdate', ...events].forEach((event) => mockSound.told[event]?.(status));

function opens() {
  Object.assign(mockSound, { isLoaded: true, duration: 40 });
  mockSound.onloadedmetadata?.();
  tell({});
}
function fails(message: string) {
  mockSound.error = { code: 4, message };
  mockSound.onerror?.();
  tell({ error: message });
}
function ends() {
  Object.assign(mockSound, { playing: false, ended: true, currentTime: 40 });
  tell({ didJustFinish: true }, 'ended');
}
/** What awaits an answer goes on. */
const moment = () => new Promise((resolve) => setImmediate(resolve));

/**
 * The signature in the address lets a case check that failures don't carry it along.
 */
const track = (id: string) => ({
  id,
  url: `https://media/${id}?sig=SECRET`,
  title: id,
  artist: '',
  artwork: '',
});

describe.each<[string, () => { audioEngine: AudioEngine }]>([
  ['phones', () => jest.requireActual('./index')],
  ['browser', () => jest.requireActual('./index.web')],
])('%s', (_, getHalf) => {
  let engine: AudioEngine;
  beforeAll(() => {
    Object.assign(globalThis, {
      Audio: function () {
        return mockSound;
      },
      document: { addEventListener: () => {} },
      HTMLMediaElement: { HAVE_FUTURE_DATA: 3 },
    });
    // Drops the listeners of the half that ran before; otherwise its engine would react to these
    // reports too.
    mockSound.told = {};
    engine = getHalf().audioEngine;
  });
  afterEach(() => engine.unload());

  async function play(from?: { position?: number; rate?: number }) {
    const loading = engine.load(track('a'), from);
    await moment();
    opens();
    expect(await loading).toBe(true);
  }

  // The position must survive opening: the source change puts the fake back to 0, and only the
  // engine's own jump brings it to 10.
  it('plays from where and as fast as it is told, and lets go', async () => {
    const states: string[] = [];
    const release = engine.onState((state) => states.push(state));
    await play({ position: 10, rate: 1.5 });
    expect(engine.getProgress()).toMatchObject({ position: 10, duration: 40 });
    expect(mockSound.speed).toBe(1.5);
    engine.pause();
    engine.unload();
    release();
    expect(states).toEqual(['loading', 'playing', 'paused', 'none']);
    expect([engine.getTrack(), engine.getProgress().position]).toEqual([undefined, 0]);
  });

  // The pause comes while the track is still opening. The load still answers true, since the track
  // did open, but nothing starts.
  it('stays silent when it is paused before it can play', async () => {
    const loading = engine.load(track('a'));
    engine.pause();
    await moment();
    opens();
    expect([await loading, engine.getState(), mockSound.playing]).toEqual([true, 'paused', false]);
  });

  // The second load settles the first with false, so a single `opens` is enough, and it belongs to
  // "b".
  it('plays only the last of two', async () => {
    const first = engine.load(track('a'));
    const second = engine.load(track('b'));
    expect(await first).toBe(false);
    opens();
    expect([await second, engine.getTrack()?.id]).toEqual([true, 'b']);
  });

  // A failure while opening rejects the load. The player's message holds the full address as well,
  // so the whole failure is searched for the signature, not just its `url`.
  it('holds nothing that could not be opened, and tells no signed address', async () => {
    const loading = engine.load(track('a')).catch((failure: AudioFailure) => failure);
    await moment();
    fails('Cannot open https://media/a?sig=SECRET');
    expect(await loading).toMatchObject({ trackId: 'a', url: 'https://media/a' });
    expect(JSON.stringify(await loading)).not.toContain('SECRET');
    expect([engine.getState(), engine.getTrack()]).toEqual(['none', undefined]);
  });

  // A failure after opening goes to the listeners instead and keeps the track. Playing again
  // reloads the source, which resets the fake to 0, so the 10 at the end shows that the engine
  // remembered the place.
  it('opens what failed while it played where it stood', async () => {
    await play({ position: 10 });
    const failures: AudioFailure[] = [];
    const release = engine.onFailure((failure) => failures.push(failure));
    fails('Lost');
    release();
    expect([engine.getState(), failures.length]).toEqual(['error', 1]);
    const playing = engine.play();
    await moment();
    opens();
    await playing;
    expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', 10]);
  });

  it('begins anew after the end', async () => {
    await play({ position: 10 });
    ends();
    expect(engine.getState()).toBe('ended');
    await engine.play();
    expect([engine.getState(), engine.getProgress().position]).toEqual(['playing', 0]);
  });
});
