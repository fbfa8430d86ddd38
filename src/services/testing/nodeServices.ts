/** The services as they run in the application, in plain Node and against a backend of the test's own. */
import type { AppPresence } from '@/device/appState';
import { createProjectStore } from '@/device/storage/projectStore';

type Listener = () => void;

// Firebase's client leaves a timer of 30 s behind when its connection is cut. With `unref` Node doesn't wait for it.
const startTimer = globalThis.setTimeout;
globalThis.setTimeout = ((...args: Parameters<typeof startTimer>) =>
  startTimer(...args).unref()) as typeof startTimer;

/** What the device would keep: it outlives a restart of the application. */
export function createDevice() {
  const stores = new Map<string, Map<string, unknown>>();
  const connection = new Set<Listener>();
  const presence = new Set<(presence: AppPresence) => void>();
  const texts = new Map<string, string>();
  let launches = 0;
  let isFull = false;
  return {
    /** Full or blocked storage: what is written now is held by the running application alone. */
    setFull: (full: boolean) => (isFull = full),
    /** The application was ended: what its code still writes after that isn't kept. */
    end: () => (launches += 1),
    connection,
    /** Hear "background" when the application is put away, and "active" when it is in front again. */
    presence,
    texts,
    storage: () => {
      const launch = launches;
      const change = (run: () => unknown) => void (launch === launches && run());
      return {
        ProjectStorage: createProjectStore({
          getItem: async (key) => texts.get(key) ?? null,
          setItem: async (key, value) => change(() => texts.set(key, value)),
          removeItem: async (key) => change(() => texts.delete(key)),
        }),
        fastStore: (name: string) => {
          const entries = stores.get(name) ?? new Map<string, unknown>();
          stores.set(name, entries);
          return {
            getString: (key: string) => entries.get(key),
            getNumber: (key: string) => entries.get(key),
            getBoolean: (key: string) => entries.get(key),
            set: (key: string, value: unknown) => change(() => entries.set(key, value)),
            delete: (key: string) => change(() => entries.delete(key)),
            clear: () => change(() => entries.clear()),
            keys: () => [...entries.keys()],
            isKept: () => !isFull,
            subscribe: () => () => {},
          };
        },
      };
    },
  };
}
type Device = ReturnType<typeof createDevice>;

/**
 * Holds back the next answer until `letGo` or `fail` is called. The backend has done its work by then. `from` is a part
 * of the request's address.
 */
export function holdAnswer(from = '') {
  const fetchNow = globalThis.fetch;
  const held = { isHeld: false, letGo: () => {}, fail: () => {} };
  const wait = new Promise<void>((resolve, reject) => {
    held.letGo = resolve;
    held.fail = () => reject(new TypeError('The connection was lost'));
  });
  globalThis.fetch = async (...request) => {
    if (!String(request[0]).includes(from)) return fetchNow(...request);
    globalThis.fetch = fetchNow;
    const answer = await fetchNow(...request);
    const body = await answer.text();
    held.isHeld = true;
    await wait;
    return new Response(body, answer);
  };
  return held;
}

/** What the sign-in client asks of the place where it remembers a member. */
const signInsOn = (device: Device) => {
  const { ProjectStorage } = device.storage();
  return class {
    static type = 'LOCAL';
    type = 'LOCAL';
    _isAvailable = async () => true;
    _set = ProjectStorage.setObject;
    _get = async (key: string) => (await ProjectStorage.getObject(key, JSON.parse)) ?? null;
    _remove = (key: string) => ProjectStorage.setItem(key);
    _addListener() {}
    _removeListener() {}
  };
};

/** Starts the application's services anew, as after a launch. */
export function launch(url: string, device: Device) {
  jest.resetModules();
  process.env.EXPO_PUBLIC_LOCAL_BACKEND = url;
  jest.doMock('@/device/storage', device.storage);
  jest.doMock('@/device/pictures/Picture', () => ({ prefetchPictures: async () => {} }));
  jest.doMock('@/device/appState', () => ({
    appPresence: () => 'active',
    watchAppPresence: (listener: (presence: AppPresence) => void) => {
      device.presence.add(listener);
      return () => device.presence.delete(listener);
    },
  }));
  jest.doMock('@/device/network', () => ({
    getConnection: async () => ({ kind: 'wifi' }),
    watchConnection: (listener: (connection: { kind: string }) => void) => {
      const tell = () => listener({ kind: 'wifi' });
      device.connection.add(tell);
      return () => device.connection.delete(tell);
    },
  }));
  jest.doMock('../authPersistence', () => ({ authPersistence: () => signInsOn(device) }));
  jest.doMock('@/constants', () => ({
    SHORT_VERSION: '3.0.17',
    BUILD_VERSION: '480',
    FORMATTED_VERSION: '3.0.17 (480)',
    PLATFORM_STRING: 'Web',
  }));
  jest.doMock('expo-localization', () => ({ getCalendars: () => [{ timeZone: 'UTC' }] }));
  return {
    ...jest.requireActual<typeof import('@/services/documents')>('../documents'),
    ...jest.requireActual<typeof import('@/services/call')>('../call'),
    ...jest.requireActual<typeof import('@/services/firebase')>('../firebase'),
    ...jest.requireActual<typeof import('firebase/auth')>('firebase/auth'),
    ...jest.requireActual<typeof import('@/services/auth')>('../auth'),
    makeUpToken: jest.requireActual<typeof import('@/local')>('../../local').makeUpToken,
  };
}
