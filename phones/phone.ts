/**
 * The application as a phone runs it: `index.ts`, `*.ios.ts` and `*.android.ts`, against the real local backend. Only
 * the native side is made up, in `fakePhone.js`; what it can't tell of are layout and native crashes.
 *
 * `npm test -- phones` walks all roads; one of them: `npx jest -c phones/jest.config.js --selectProjects ios -t 'push'`.
 */
import { renameSync } from 'fs';

import type { Backend } from '../backend/startBackend';
import { unheard } from './unheard';

type Device = {
  documents: string;
  players: { playing: boolean; currentTime: number; source?: { uri?: string }; pause: () => void }[];
  videos: { playing: boolean }[];
  tapped: unknown;
  /** Files that went up. */
  sent: Buffer[];
  /** Told by the application's own native side. */
  onHeadphonesGone: () => void;
};
export const device = (globalThis as unknown as { device: Device }).device;

const NOW = Date.parse('2027-03-19T10:00:00Z');
const MOST_LOOKS = 300;
let backend: Backend;
let close = () => {};

/**
 * React and React Native report mistakes through `console.error`: a missing key, a wrong prop, a screen that an error
 * boundary caught.
 */
const failures: unknown[][] = [];

/** For the roads of one file: a backend, and nothing that the application complains of. */
export function setUpPhone() {
  beforeAll(async () => {
    jest.spyOn(console, 'error').mockImplementation((...parts) => void failures.push(parts));
    await startServer();
    compile();
  });
  afterEach(() => {
    expect(failures.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    close();
    await backend.close();
  });
}

/**
 * Compiles all files before the first road. While a file is being compiled nothing else runs, and the application's
 * time limits would run out.
 */
function compile() {
  const parts: (() => void)[] = [];
  Object.assign(globalThis, { importedLater: parts });
  jest.requireActual('@/App');
  // Loading a module may add more to the list.
  for (const load of parts)
    try {
      load();
    } catch {
      // This module belongs to an outside service that no road calls, and can only be loaded on a phone.
    }
  Object.assign(globalThis, { importedLater: undefined });
}

/** Must run before the application is loaded, which reads the backend's address only once. */
async function startServer() {
  const { createServer } = jest.requireActual<typeof import('net')>('net');
  const port = await new Promise<number>((resolve) => {
    const probe = createServer().listen(0, '127.0.0.1', () => {
      const { port: free } = probe.address() as { port: number };
      probe.close(() => resolve(free));
    });
  });
  process.env.EXPO_PUBLIC_LOCAL_BACKEND = `http://127.0.0.1:${port}`;
  const { startBackend } =
    jest.requireActual<typeof import('../backend/startBackend')>('../backend/startBackend');
  backend = await startBackend({ port, now: NOW });
}

/** Ends the running application and starts it anew on the same phone. */
export async function launch() {
  close();
  jest.resetModules();
  const app = jest.requireActual<typeof import('@testing-library/react-native')>(
    '@testing-library/react-native/pure',
  );
  const { act, fireEvent, render, waitFor } = app;
  const { createElement } = jest.requireActual<typeof import('react')>('react');
  const { DeviceEventEmitter } = jest.requireActual<typeof import('react-native')>('react-native');
  const { App } = jest.requireActual<typeof import('@/App')>('@/App');
  const { unmount } = render(createElement(App));
  close = unmount;
  const { screen } = app;

  /**
   * Looks again until it finds something. It counts its tries and not the time, because nothing can be found while a
   * screen's files are being compiled.
   */
  async function patiently<T>(look: () => T) {
    let looks = 0;
    const end = await waitFor(
      () => {
        try {
          return { found: look() };
        } catch (error) {
          if (++looks < MOST_LOOKS) throw error;
          return { error };
        }
      },
      { timeout: 600_000, interval: 50 },
    );
    if ('error' in end) throw end.error;
    return end.found;
  }
  const see = (text: string | RegExp) => patiently(() => screen.getAllByText(text).at(-1)!);
  /** A button, or whatever else bears the name; the frontmost one. */
  async function press(name: string | RegExp) {
    const found = await patiently(() => {
      const buttons = screen.queryAllByRole('button', { name });
      return buttons.at(-1) ?? screen.getAllByText(name).at(-1)!;
    });
    failures.push(...unheard(screen.toJSON()).map((name) => ['VoiceOver passes over', name]));
    await act(async () => void fireEvent.press(found));
  }
  async function type(label: string, text: string) {
    const field = await patiently(() => screen.getByLabelText(label));
    await act(async () => void fireEvent.changeText(field, text));
  }
  const { navigationRef } = jest.requireActual<typeof import('@/navigation/navigationRef')>(
    '@/navigation/navigationRef',
  );
  return {
    ...app,
    see,
    patiently,
    press,
    type,
    async signIn() {
      await press('Log in');
      await type('Your email', 'felix.amberdon@example.com');
      await type('Password', 'kelo-demo');
      await press('Log in');
      await see("TODAY'S KELO SESSION");
    },
    async signInByGoogle(name: string) {
      await press('Log in');
      await press(/Google/);
      await press(new RegExp(name));
      await see("TODAY'S KELO SESSION");
    },
    /** Android's key. */
    pressBack: () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress')),
    route: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined),
    openOlderTabs: () => act(async () => navigationRef.navigate('App')),
  };
}

/** iOS gives the application another folder with every update, and moves its files there. */
export function moveFiles() {
  const next = `${device.documents}-moved`;
  renameSync(device.documents, next);
  device.documents = next;
  return next;
}
