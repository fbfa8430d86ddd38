/*
 * Puts the browser's `localStorage` behind the same two interfaces as on phones: texts behind
 * promises, and named stores that answer at once. A named store writes under its own prefix and
 * falls back to a map in memory when the browser refuses. Reads look in that map first, and writes
 * and removals end by telling the listeners.
 */
import { log } from '@/utils/log';
import { createProjectStore } from './projectStore';
import type { FastStore, OpenFastStore, ProjectStore, TextArea } from './types';

/**
 * Being async, these turn an error thrown by `localStorage` into a rejected promise, which the
 * project store catches and logs.
 */
const texts: TextArea = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
};

export const ProjectStorage = createProjectStore(texts) satisfies ProjectStore;

const open = new Map<string, FastStore>();

function openStore(name: string): FastStore {
  // The store `member` keeps `place` as `member:place`. The colon keeps it apart from
  // `members:place`.
  const prefix = `${name}:`;
  const listeners = new Set<(key: string, byOtherPage?: boolean) => void>();
  // What a browser refuses to keep (blocked or full storage) is held for the life of the page.
  const unkept = new Map<string, string>();

  const tell = (key: string, byOtherPage?: boolean) =>
    [...listeners].forEach((listener) => listener(key, byOtherPage));

  function read(key: string) {
    // A refused value is newer than what the browser may still hold under the same key, so it has
    // to win.
    const held = unkept.get(key);
    if (held !== undefined) return held;
    try {
      return localStorage.getItem(prefix + key) ?? undefined;
    } catch {
      return undefined;
    }
  }

  function write(key: string, value: string) {
    try {
      localStorage.setItem(prefix + key, value);
      // Comes after the write, so that it runs only if the browser accepted the value. A copy left
      // here would hide the new value from later reads.
      unkept.delete(key);
    } catch {
      log('[STORAGE]', `The browser did not keep "${key}" of "${name}"`);
      unkept.set(key, value);
    }
    tell(key);
  }

  function keys() {
    // A set, because a key whose newer value was refused can be in both places and should be
    // listed once.
    const names = new Set(unkept.keys());
    try {
      for (const key of Object.keys(localStorage))
        if (key.startsWith(prefix)) names.add(key.slice(prefix.length));
    } catch {
      // Blocked storage holds nothing.
    }
    return [...names];
  }

  function remove(key: string) {
    unkept.delete(key);
    try {
      localStorage.removeItem(prefix + key);
    } catch {
      // Blocked storage holds nothing.
    }
    tell(key);
  }

  // Hears what other tabs of the same browser have changed.
  globalThis.addEventListener?.('storage', ({ key }) => {
    if (key?.startsWith(prefix)) tell(key.slice(prefix.length), true);
  });

  return {
    getString: read,
    getNumber: (key) => {
      const text = read(key);
      // `Number('')` is 0, so an empty text is ruled out below; otherwise it would read as a
      // stored zero. A missing key gives NaN.
      const value = Number(text);
      return text === undefined || text === '' || Number.isNaN(value) ? undefined : value;
    },
    getBoolean: (key) => ({ true: true, false: false })[read(key) ?? ''],
    set: (key, value) => write(key, String(value)),
    isKept: (key) => !unkept.has(key),
    delete: remove,
    // `keys()` returns a fresh array, so removing entries while walking it skips none. Listeners
    // hear of each key by itself.
    clear: () => keys().forEach(remove),
    keys,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

export const fastStore = ((name) => {
  const store = open.get(name) ?? openStore(name);
  open.set(name, store);
  return store;
}) satisfies OpenFastStore;
