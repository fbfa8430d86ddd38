/*
 * Stores data on phones in two ways: texts behind promises in AsyncStorage, wrapped by the shared
 * project store, and quick values in named MMKV stores that answer at once. A named store is
 * opened on first use and then handed out again from a map. Its methods pass straight through to
 * MMKV.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { createMMKV } from 'react-native-mmkv';

import { createProjectStore } from './projectStore';
import type { FastStore, OpenFastStore, ProjectStore } from './types';

export const ProjectStorage = createProjectStore(AsyncStorage) satisfies ProjectStore;

/**
 * Holds one object for each name, so that callers of the same name share it.
 */
const open = new Map<string, FastStore>();

function openStore(name: string): FastStore {
  const store = createMMKV({ id: name });
  return {
    getString: (key) => store.getString(key),
    getNumber: (key) => store.getNumber(key),
    getBoolean: (key) => store.getBoolean(key),
    set: (key, value) => store.set(key, value),
    isKept: () => true,
    delete: (key) => {
      store.remove(key);
    },
    clear: () => store.clearAll(),
    keys: () => store.getAllKeys(),
    subscribe: (listener) => {
      const subscription = store.addOnValueChangedListener(listener);
      return () => subscription.remove();
    },
  };
}

export const fastStore = ((name) => {
  const store = open.get(name) ?? openStore(name);
  open.set(name, store);
  return store;
}) satisfies OpenFastStore;
