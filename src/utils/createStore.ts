import { useSyncExternalStore } from 'react';

type Change<T> = Partial<T> | ((state: T) => Partial<T>);

/** State that changes too often for a context: read it with `useStore`, and only what you select redraws you. */
export type Store<T> = {
  get: () => T;
  set: (change: Change<T>) => void;
  /**
   * Changes the state at once, but tells screens a moment later: what a press sets off (a sound, a request) begins
   * before the change is drawn.
   */
  setSoon: (change: Change<T>) => void;
  subscribe: (listener: () => void) => () => void;
};

/**
 * Listeners that wait for `setSoon`. They are all told at once, also those of different stores, so that one drawing
 * shows all changes.
 */
const waiting = new Set<() => void>();

function tellSoon(listener: () => void) {
  if (!waiting.size)
    setTimeout(() => {
      const listeners = [...waiting];
      waiting.clear();
      listeners.forEach((tell) => tell());
    });
  waiting.add(listener);
}

export function createStore<T extends object>(initial: T): Store<T> {
  let state = initial;
  const listeners = new Set<() => void>();
  const tell = () => [...listeners].forEach((listener) => listener());

  function change(to: Change<T>, say: () => void) {
    const next = typeof to === 'function' ? to(state) : to;
    const keys = Object.keys(next) as (keyof T)[];
    if (keys.every((key) => Object.is(state[key], next[key]))) return;
    state = { ...state, ...next };
    say();
  }

  return {
    get: () => state,
    set: (to) => change(to, tell),
    setSoon: (to) => change(to, () => tellSoon(tell)),
    subscribe: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

/** `select` must give the same value for the same state: pick a member, don't build a record. */
export function useStore<T extends object, S>(store: Store<T>, select: (state: T) => S): S {
  const read = () => select(store.get());
  return useSyncExternalStore(store.subscribe, read, read);
}
