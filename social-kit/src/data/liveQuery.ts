import type { Delivery, Many, One, Release } from 'social-client/types';

import { createStore } from '@/utils/createStore';
import { MEMBER_CHANGED } from '../store/memberChange';

export type OpenOne<Args, T> = (args: Args, callback: One<T>) => Release;
export type OpenMany<Args, T> = (args: Args, callback: Many<T>) => Release;

/** What a screen sees of a question to the cloud. */
export type Live<T> = {
  /** "ready" as long as there is an answer, also while a newer one fails. "notFound": it isn't there any more. */
  state: 'loading' | 'ready' | 'failed' | 'notFound';
  data?: T;
  hasNextPage: boolean;
  /** The next page is on its way. */
  isLoadingMore: boolean;
  /** The newest request has failed. `data` may still hold an older answer. */
  hasFailed?: boolean;
};

type Page = { hasNextPage?: boolean; onNextPage?: () => void };

/**
 * Each delivery brings new records. Those that haven't changed are replaced by the former ones, so that their rows
 * aren't redrawn.
 */
function keepSame<T>(held: T | undefined, next: T | undefined): T | undefined {
  if (!Array.isArray(held) || !Array.isArray(next))
    return JSON.stringify(held) === JSON.stringify(next) ? held : next;
  const before = new Map(held.map((record) => [JSON.stringify(record), record]));
  return next.map((record) => before.get(JSON.stringify(record)) ?? record) as T;
}

const unanswered = { state: 'loading', data: undefined, hasNextPage: false, isLoadingMore: false } as const;

function after<T>(held: Live<T>, { data, loading, error, hasNextPage = false }: Delivery<T> & Page): Live<T> {
  if (error?.kind === 'notFound') return { ...unanswered, state: 'notFound' };
  // `notSignedIn` is no failure: the client asks again as soon as there is a session.
  if (error && error.kind !== 'notSignedIn')
    return {
      ...held,
      state: held.data === undefined ? 'failed' : 'ready',
      isLoadingMore: false,
      hasFailed: true,
    };
  if (loading) return { ...held, isLoadingMore: !!data, hasFailed: false };
  if (error) return held;
  return { state: 'ready', data: keepSame(held.data, data), hasNextPage, isLoadingMore: false };
}

function createLiveQuery<T>(open: (callback: (delivery: Delivery<T> & Page) => void) => Release) {
  const store = createStore<Live<T>>(unanswered);
  let release: Release | undefined;
  let nextPage: (() => void) | undefined;
  let watchers = 0;

  function start() {
    // The failure of an earlier try is no longer shown.
    if (store.get().data === undefined) store.set(unanswered);
    release = open((delivery) => {
      nextPage = delivery.onNextPage;
      store.set((held) => after(held, delivery));
    });
  }
  function stop() {
    release?.();
    release = nextPage = undefined;
  }

  return {
    get: store.get,
    isWatched: () => watchers > 0,
    subscribe: (listener: () => void) => {
      const leave = store.subscribe(listener);
      if (watchers++ === 0) start();
      return () => {
        leave();
        if (--watchers === 0) stop();
      };
    },
    loadMore: () => nextPage?.(),
    retry: () => {
      stop();
      if (watchers) start();
    },
  };
}

export type LiveQuery<T> = ReturnType<typeof createLiveQuery<T>>;

/** So many answers are kept for screens that were left, so that they are there when the member comes back. */
const MOST_KEPT = 300;

const queries = new Map<unknown, Map<string, LiveQuery<any>>>();

function forgetOldest(ofQuestion: Map<string, LiveQuery<any>>) {
  for (const [key, query] of ofQuestion) {
    if (ofQuestion.size <= MOST_KEPT) return;
    if (!query.isWatched()) ofQuestion.delete(key);
  }
}

/** The one query for this question: it runs while somebody watches it, and keeps its last answer after that. */
export function liveQuery<Args, T>(open: OpenOne<Args, T> | OpenMany<Args, any>, args: Args): LiveQuery<T> {
  const key = JSON.stringify(args);
  let ofQuestion = queries.get(open);
  if (!ofQuestion) queries.set(open, (ofQuestion = new Map()));
  let query = ofQuestion.get(key);
  if (!query) {
    query = createLiveQuery<T>((callback) => (open as OpenOne<Args, T>)(args, callback));
    ofQuestion.set(key, query);
    forgetOldest(ofQuestion);
  }
  return query;
}

MEMBER_CHANGED.listen(() => queries.clear());
