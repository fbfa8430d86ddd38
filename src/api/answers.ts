import { notifyManager, QueryCache, QueryClient, type Query } from '@tanstack/react-query';

import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { currentUser, onMemberChange } from '@/services/auth';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { MINUTE_MS } from '@/utils/dateFormat';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { CHANGED_EVENT, type Subject } from './changes';
import { sharing, type Reader } from './reader';

/**
 * The backend's answers, shared by all screens. `useLoad` asks for them and shows them; a write says by `changed` which
 * of them are out of date. This file is loaded with the members' screens: visitors need none of it.
 */
export const answers = new QueryClient({
  queryCache: new QueryCache({
    onError: (error) => isProjectError(error) || log('[LOAD]', 'Reading failed', error),
  }),
  defaultOptions: {
    queries: {
      retry: false,
      gcTime: Infinity,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
  },
});
// React Query tells screens of an answer a moment later (`setTimeout`). Without that they draw it at once.
notifyManager.setScheduler((draw) => draw());

/**
 * How many members have left since the start. It is part of every key, so that nobody gets the answers of the member
 * before them, not even on a screen that stays open.
 */
export const members = createStore({ left: 0 });
onMemberChange(() => {
  members.set(({ left }) => ({ left: left + 1 }));
  answers.clear();
});

/**
 * False after a sign-out, until somebody is signed in again: screens stay open for a moment, and must not ask for the
 * member who has left.
 */
export const isSomebodyHere = (left: number) => !left || !!currentUser();

const ignored = () => undefined;

/** `until` is missing in what an earlier run kept. */
type Held<T> = { answer: T; isWhole?: boolean; until?: number };

type Source<A extends unknown[], T> = Pick<Reader<A, T>, 'ask' | 'last' | 'options'> & {
  id: number | string;
};

const isEmpty = (answer: unknown) => answer == null || (Array.isArray(answer) && !answer.length);

/** Arguments that are functions are no part of the key: they receive something of the answer, but don't change it. */
const keyOf = ({ id }: { id: number | string }, args: readonly unknown[], left = members.get().left) => [
  left,
  id,
  args.filter((each) => typeof each !== 'function'),
];

function freshUntil<T>({ options: { keptFor = 0 } }: Pick<Reader<never, T>, 'options'>) {
  const life = typeof keptFor === 'function' ? keptFor() : keptFor;
  return life && clock.now() + life;
}

/** How a reader's answer is asked for and held. */
export function questionTo<A extends unknown[], T>(read: Source<A, T>, args: A, left?: number) {
  const { isWhole: isWholeAnswer, of, isPassing } = read.options;
  const queryKey = keyOf(read, args, left);
  return {
    queryKey,
    meta: { of },
    ...(isPassing && { gcTime: 0 }),
    staleTime: ({ state }: Query<Held<T>>) => (clock.now() < (state.data?.until ?? 0) ? Infinity : 0),
    initialData(): Held<T> | undefined {
      const answer = read.last?.(...args);
      return answer === undefined ? undefined : { answer };
    },
    async queryFn(): Promise<Held<T>> {
      const until = freshUntil(read);
      const answer = await read.ask(...args);
      if (isProjectError(answer)) throw answer;
      const isWhole = isWholeAnswer?.(answer);
      const held = answers.getQueryData<Held<T>>(queryKey);
      if (isWhole === false && held?.isWhole) return { ...held, until: 0 };
      return { answer, isWhole, until: (isWhole ?? !isEmpty(answer)) ? until : 0 };
    },
  };
}

/**
 * Gives the held answer while it is fresh. Otherwise it asks the backend, or waits for the request that is under way.
 * If that fails, an older answer that was whole is given.
 */
export const share = <A extends unknown[], T>(
  read: Reader<A, T, unknown>,
  args: A,
): Promise<T | ProjectError> =>
  answers.query(questionTo(read, args)).then(
    ({ answer }) => answer,
    (error) => {
      const known = answers.getQueryData<Held<T>>(keyOf(read, args));
      if (known?.isWhole) return known.answer;
      return isProjectError(error) ? error : getProjectErrorFromRawError(error);
    },
  );
// A function among the arguments receives something of the answer, such as signed addresses. A shared answer would
// never call it, so the backend is asked each time.
sharing.share = (read, args) =>
  args.some((each) => typeof each === 'function') ? read.ask(...args) : share(read, args);

/** What is held of an answer, at once. */
export const held = <A extends unknown[], T>(read: Reader<A, T, unknown>, ...args: A): T | undefined =>
  answers.getQueryData<Held<T>>(keyOf(read, args))?.answer;

/**
 * Holds an answer that came in another way, with another answer or by the member's own choice. It is newer than what a
 * request under way will bring, so that request is dropped.
 */
export function put<A extends unknown[], T>(read: Reader<A, T, unknown>, args: A, answer: T) {
  const queryKey = keyOf(read, args);
  void answers.cancelQueries({ queryKey, exact: true });
  answers.setQueryData<Held<T>>(queryKey, { answer, until: freshUntil(read) });
}

/** Call it when the backend has a newer answer: screens that show the old one read it again. */
export const refresh = <A extends unknown[], T>(read: Reader<A, T, unknown>, ...args: A) =>
  void answers.invalidateQueries({ queryKey: keyOf(read, args), exact: true });

/** Changes the held answer on every screen, and does the same to the answer that is on its way. */
export function change<A extends unknown[], T>(
  read: Reader<A, T, unknown>,
  args: A,
  apply: (answer: T) => T,
) {
  const queryKey = keyOf(read, args);
  const changeHeld = () =>
    void answers.setQueryData<Held<T>>(
      queryKey,
      (before) => before && { ...before, answer: apply(before.answer) },
    );
  changeHeld();
  answers.getQueryCache().find({ queryKey })?.promise?.then(changeHeld, ignored);
}

const shown = (isMeant: (query: Query) => boolean) =>
  answers.getQueryCache().findAll({ type: 'active', predicate: isMeant });

/** Whether the answer failed, or came only in part. */
const isMissing = ({ state }: Query) =>
  state.status === 'error' || (state.data as Held<unknown> | undefined)?.isWhole === false;

onReconnect(() => {
  for (const query of shown((each) => isMissing(each) || each.state.fetchStatus === 'fetching')) {
    const { fetchStatus, fetchMeta: meta } = query.state;
    // In a list of pages this says which page was being read.
    const again = () => query.fetch(undefined, meta ? { meta } : {});
    // A request that was under way without a connection may still fail, and `fetch` only waits for that same one. Then
    // we ask once more.
    void again()
      .catch(() => fetchStatus === 'fetching' && again())
      .catch(ignored);
  }
});

/**
 * After so long in the background the member's own data is read again: another device may have changed it. What is
 * missing is tried again at every return.
 */
const AWAY_MS = 5 * MINUTE_MS;

function readAgain(isMeant: (query: Query) => boolean) {
  // The backend may have answered a request under way before the change. React Query drops such a request only if there
  // is an older answer to show, so the first one is dropped here.
  for (const query of shown(isMeant)) void query.cancel({ silent: true });
  void answers.invalidateQueries({ predicate: isMeant });
}
const subjectsOf = ({ meta }: Query) => (meta?.of ?? []) as readonly Subject[];

CHANGED_EVENT.listen((subjects) =>
  readAgain((query) => subjectsOf(query).some((subject) => subjects.includes(subject))),
);

const isOwn = (query: Query) => subjectsOf(query).length > 0;

// Screens show what a member writes before the backend has taken it.
WRITE_REFUSED_EVENT.listen(({ write }) => write.quiet || readAgain(isOwn));

let leftAt = Infinity;
watchAppPresence((presence) => {
  if (presence === 'background') {
    leftAt = clock.now();
    return;
  }
  const wasLong = clock.now() - leftAt >= AWAY_MS;
  readAgain((query) => isMissing(query) || (wasLong && isOwn(query)));
});
