/*
 * Covers what only the browser's engine has to deal with: element events that contradict each
 * other around a jump, and failures of a sound that is merely fetched ahead. One fake element
 * stands behind every `Audio`, and `tell` changes its fields before calling the listeners, as the
 * engine may read them there. The engine is loaded only after the browser globals are in place.
 */
import type { AudioEngine, AudioFailure, AudioProgress, AudioState } from './types';

const mockShown: number[] = [];
jest.mock('./mediaSession', () => ({
  showOnLockScreen: () => {},
  showPosition: (_: AudioState, { position }: AudioProgress) => mockShown.push(position),
}));

const heard: Record<string, (() => void)[]> = {};
/** What the engine asks of a browser's sound element. */
const element = {
  src: '',
  currentTime: 0,
  duration: 40,
  readyState: 4,
  paused: true,
  ended: false,
  error: null as { code: number; message: string } | null,
  buffered: { length: 0 },
  onerror: null as (() => void) | null,
  onloadedmetadata: null as (() => void) | null,
  addEventListener: (name: string, listener: () => void) =>
    void (heard[name] = [...(heard[name] ?? []), listener]),
  removeAttribute: () => {},
  load: () => {},
  pause: () => {},
  play: async () => void (element.paused = false),
};
/**
 * Throws for an event that the engine never listened to, so a dropped listener shows up here.
 */
const tell = (name: string, changes: Partial<typeof element> = {}) => {
  Object.assign(element, changes);
  heard[name].forEach((listener) => listener());
};

function fails() {
  element.error = { code: 4, message: 'Not found' };
  element.onerror?.();
}

let audioEngine: AudioEngine;
beforeAll(() => {
  Object.assign(globalThis, {
    Audio: function () {
      return element;
    },
    document: { addEventListener: () => {} },
    HTMLMediaElement: { HAVE_FUTURE_DATA: 3 },
  });
  ({ audioEngine } = jest.requireActual<typeof import('./index.web')>('./index.web'));
});

/**
 * The metadata arrives without a wait, so `load` must have set its handler before it first awaits
 * anything.
 */
async function play() {
  const loading = audioEngine.load({ id: 'a', url: 'https://media/a', title: '', artist: '', artwork: '' });
  element.onloadedmetadata?.();
  expect(await loading).toBe(true);
}

// After the first "waiting", `readyState` stays at 2, so only the moving position can tell that
// sound is heard. Getting to 12.3 counts as playing; the step from 15 to 15.02 after running out
// does not, and the state stays "buffering".
test('a sound that goes on after a jump is playing, whatever its element says of its data', async () => {
  await play();
  // The listener is added after loading, so the first state is put in by hand.
  const states = [audioEngine.getState()];
  const release = audioEngine.onState((state) => states.push(state));
  void audioEngine.seekTo(12);
  tell('seeking');
  tell('waiting', { readyState: 2 });
  tell('seeked', { currentTime: 12.05 });
  expect(mockShown.at(-1)).toBe(12.05);
  tell('timeupdate', { currentTime: 12.3 });
  // Here it does run out.
  tell('waiting', { currentTime: 15 });
  tell('timeupdate', { currentTime: 15.02 });
  release();
  audioEngine.unload();
  expect(states).toEqual(['playing', 'buffering', 'playing', 'buffering']);
});

// The failure hits the same element that played "a", but by then no track is loaded: the state
// stays "none" and no listener hears of it.
test('only a sound that is played can fail, not one that is fetched ahead', async () => {
  const failures: AudioFailure[] = [];
  audioEngine.onFailure((failure) => failures.push(failure));
  await play();
  audioEngine.unload();
  audioEngine.prepare({ id: 'b', url: 'https://media/b' }, 0);
  fails();
  expect([audioEngine.getState(), failures]).toEqual(['none', []]);
});
