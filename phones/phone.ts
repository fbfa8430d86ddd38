/**
 * The application as a phone runs it: `index.ts`, `*.ios.ts` and `*.android.ts`, against the real local backend. Only
 * the native side is made up, in `fakePhone.js`; what it can't tell of are layout and native crashes.
 *
 * `npm test -- phones` walks all roads; one of them: `npx jest -c phones/jest.config.js --selectProjects ios -t 'push'`.
 */
import { renameSync } from 'fs';

import type { Backend } from '../backend/startBackend';

type Device = {
  documents: string;
  players: { playing: boolean; currentTime: number; source?: { uri?: string }; pause: () => void }[];
  tapped: unknown;
  /** Told by the application's own native side. */
  onHeadphonesGone: () => void;
};
export const device = (globalThis as unknown as { device: Device }).device;

const NOW = Date.parse('2027-03-19T10:00:00Z');
let backend: Backend;
let close = () => {};

/** Before the application: it reads the address once. */
export async function startServer() {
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

export const stopServer = () => backend.close();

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

  const patiently = <T>(look: () => T) => waitFor(look, { timeout: 15_000, interval: 50 });
  const see = (text: string | RegExp) => patiently(() => screen.getAllByText(text).at(-1)!);
  return {
    ...app,
    see,
    patiently,
    /** A button, or whatever else bears the name; the frontmost one. */
    press: async (name: string | RegExp) => {
      const found = await patiently(() => {
        const buttons = screen.queryAllByRole('button', { name });
        return buttons.at(-1) ?? screen.getAllByText(name).at(-1)!;
      });
      await act(async () => void fireEvent.press(found));
    },
    type: async (label: string, text: string) => {
      const field = await patiently(() => screen.getByLabelText(label));
      await act(async () => void fireEvent.changeText(field, text));
    },
    /** Android's key. */
    pressBack: () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress')),
    route: () => {
      const { navigationRef } = jest.requireActual<typeof import('@/navigation/navigationRef')>(
        '@/navigation/navigationRef',
      );
      return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
    },
  };
}

export const quit = () => close();

/** iOS gives the application another folder with every update, and moves its files there. */
export function moveFiles() {
  const next = `${device.documents}-moved`;
  renameSync(device.documents, next);
  device.documents = next;
  return next;
}
