import { useEffect, useEffectEvent } from 'react';

import { onReconnect } from '@/device/network/onReconnect';
import { onMemberChange } from '@/services/auth';
import { clock } from '@/utils/clock';
import { createStore, useStore } from '@/utils/createStore';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

type Change<T> = (held: T) => T;

/** What a read gives. `later` changes what is held by then: figures that come after the texts. */
export type SharedAnswer<T> = { data: T; later?: Promise<Change<T> | undefined>[] };

type Source<T, A extends unknown[]> = {
  read: (key: string, ...args: A) => Promise<SharedAnswer<T> | ProjectError>;
  /** An empty answer is shown where there is nothing else, but it never replaces data or counts as fresh. */
  isEmpty: (data: T) => boolean;
  /** What the new data keeps of the old. */
  carry?: (next: T, held: T) => T;
  /** What the device kept of an earlier run. */
  last?: (key: string) => T | undefined;
  /** How long this data is fresh, in milliseconds. Without it every showing asks again. */
  freshFor?: (data: T) => number;
};

type Entry<T> = { data?: T; readAt?: number; isLoading: boolean; hasFailed: boolean };

export type Shared<T> = {
  data?: T;
  /** There is nothing to show yet, and a read is under way. */
  isLoading: boolean;
  /** There is nothing to show because it could not be read. */
  hasFailed: boolean;
  retry: () => void;
};

/**
 * Data that several screens show. It is kept until somebody else signs in: a screen opens on what is held while a new
 * answer is on its way, and screens that ask at the same time share one read. What failed is read again once there is
 * a connection.
 */
export function createShared<T, A extends unknown[] = []>(source: Source<T, A>) {
  const store = createStore<Record<string, Entry<T> | undefined>>({});
  const underWay = new Map<string, Promise<T | undefined>>();
  /** Grows with every change of member: what was asked for before it is dropped. */
  let era = 0;

  onMemberChange(() => {
    era += 1;
    underWay.clear();
    store.set((entries) => Object.fromEntries(Object.keys(entries).map((key) => [key, undefined])));
  });

  const entryOf = (key: string) => store.get()[key];
  const get = (key: string) => entryOf(key)?.data;

  function put(key: string, change: Partial<Entry<T>>) {
    store.set({ [key]: { isLoading: false, hasFailed: false, ...entryOf(key), ...change } });
  }

  function change(key: string, apply: Change<T>) {
    const held = get(key);
    if (held !== undefined) put(key, { data: apply(held) });
  }

  async function read(key: string, args: A): Promise<T | undefined> {
    put(key, { isLoading: true, hasFailed: false, data: get(key) ?? source.last?.(key) });
    const begun = era;
    const answer = await source.read(key, ...args).catch((error) => {
      log('[LOAD]', 'Reading failed', error);
      return getProjectErrorFromRawError(error);
    });
    if (era !== begun) return undefined;
    const held = get(key);
    if (isProjectError(answer)) {
      put(key, { isLoading: false, hasFailed: true });
      return held;
    }
    if (source.isEmpty(answer.data)) {
      put(key, { isLoading: false, data: held ?? answer.data });
      return held ?? answer.data;
    }
    const data = held && source.carry ? source.carry(answer.data, held) : answer.data;
    put(key, { isLoading: false, data, readAt: clock.now() });
    for (const more of answer.later ?? [])
      more
        .then((apply) => apply && era === begun && change(key, apply))
        .catch((error) => log('[LOAD]', 'Figures could not be read', error));
    return data;
  }

  /** Reads, or joins the read that is under way. Gives what is held afterwards, and never fails. */
  function load(key: string, ...args: A) {
    const running = underWay.get(key);
    if (running) return running;
    const reading = read(key, args).finally(() => underWay.get(key) === reading && underWay.delete(key));
    underWay.set(key, reading);
    return reading;
  }

  function isFresh(key: string) {
    const { data, readAt } = entryOf(key) ?? {};
    if (data === undefined || readAt === undefined) return false;
    const life = source.freshFor?.(data) ?? 0;
    return life > 0 && clock.now() - readAt <= life;
  }

  const loadUnlessFresh = async (key: string, ...args: A) => (isFresh(key) ? get(key) : load(key, ...args));

  /** Nothing is read while the key is undefined. */
  function useShared(key: string | undefined, ...args: A): Shared<T> {
    const entry = useStore(store, (entries) => (key === undefined ? undefined : entries[key]));
    const start = useEffectEvent((wanted: string) => {
      if (!isFresh(wanted)) void load(wanted, ...args);
    });
    useEffect(() => {
      if (key !== undefined) start(key);
    }, [key]);
    useEffect(() => {
      if (key === undefined) return undefined;
      return onReconnect(async () => {
        // It may still be on its way to failing.
        await underWay.get(key);
        if (entryOf(key)?.hasFailed) start(key);
      });
    }, [key]);

    const isBare = entry?.data === undefined || source.isEmpty(entry.data);
    return {
      data: entry?.data,
      isLoading: key !== undefined && isBare && (entry?.isLoading ?? true),
      hasFailed: isBare && !!entry?.hasFailed,
      retry: () => {
        if (key !== undefined) void load(key, ...args);
      },
    };
  }

  return { get, change, load, loadUnlessFresh, useShared };
}
