import type { AudioFailure } from './types';

jest.mock('./mediaSession', () => ({ showOnLockScreen: () => {}, showPosition: () => {} }));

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
  addEventListener: () => {},
  removeAttribute: () => {},
  load: () => {},
  pause: () => {},
  play: async () => {},
};

function fails() {
  element.error = { code: 4, message: 'Not found' };
  element.onerror?.();
}

test('only a sound that is played can fail, not one that is fetched ahead', async () => {
  Object.assign(globalThis, {
    Audio: function () {
      return element;
    },
    document: { addEventListener: () => {} },
  });
  const { audioEngine } = jest.requireActual<typeof import('./index.web')>('./index.web');
  const failures: AudioFailure[] = [];
  audioEngine.onFailure((failure) => failures.push(failure));

  const loading = audioEngine.load({ id: 'a', url: 'https://media/a', title: '', artist: '', artwork: '' });
  element.onloadedmetadata?.();
  expect(await loading).toBe(true);
  audioEngine.unload();
  audioEngine.prepare({ id: 'b', url: 'https://media/b' }, 0);
  fails();
  expect([audioEngine.getState(), failures]).toEqual(['none', []]);
});
