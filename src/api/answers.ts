import { notifyManager, QueryCache, QueryClient, type Query } from '@tanstack/react-query';

import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { currentUser, onMemberChange } from '@/services/auth';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { MINUTE_MS } from '@/utils/dateFormat';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { CHANGED_EVENT, type Subject } from './changes';
import { sharing, type Reader } from './reader';

/**
 * What the backend said, for every screen. `useLoad` asks and shows; a write tells by `changed` what is no longer as
 * it was. It comes with the members' code: visitors need none of it.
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
// An answer is drawn as soon as it is there.
notifyManager.setScheduler((draw) => draw());

/** Part of every key: whoever is there now shares nothing with those who left, on open screens either. */
export const members = createStore({ left: 0 });
onMemberChange(() => {
  members.set(({ left }) => ({ left: left + 1 }));
  answers.clear();
});

/** Who has signed out still has screens for a moment: nothing is asked for them. `left`: how many have left. */
export const isSomebodyHere = (left: number) => !left || !!currentUser();

const ignored = () => undefined;

/** `until` is missing in what an earlier run kept. */
type Held<T> = { answer: T; isWhole?: boolean; until?: number };

type Source<A extends unknown[], T> = Pick<Reader<A, T>, 'ask' | 'last' | 'options'> & {
  id: number | string;
};

const isEmpty = (answer: unknown) => answer == null || (Array.isArray(answer) && !answer.length);

/** Functions among the arguments hear of the answer, and don't change it. */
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
 * Gives what is held while it is fresh, else reads, or joins the reading that is under way. What was known as a whole
 * stands in for an answer that doesn't come.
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
// Whoever hands over a function wants it called.
sharing.share = (read, args) =>
  args.some((each) => typeof each === 'function') ? read.ask(...args) : share(read, args);

/** What is held of an answer, at once. */
export const held = <A extends unknown[], T>(read: Reader<A, T, unknown>, ...args: A): T | undefined =>
  answers.getQueryData<Held<T>>(keyOf(read, args))?.answer;

/** Takes what is newer than an answer on its way: what came with something else, or what the member just chose. */
export function put<A extends unknown[], T>(read: Reader<A, T, unknown>, args: A, answer: T) {
  const queryKey = keyOf(read, args);
  void answers.cancelQueries({ queryKey, exact: true });
  answers.setQueryData<Held<T>>(queryKey, { answer, until: freshUntil(read) });
}

/** The backend knows more by now. */
export const refresh = <A extends unknown[], T>(read: Reader<A, T, unknown>, ...args: A) =>
  void answers.invalidateQueries({ queryKey: keyOf(read, args), exact: true });

/** Changes what is held of an answer on every screen, and the one that is on its way as well. */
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

/** What failed, or came in part. */
const isMissing = ({ state }: Query) =>
  state.status === 'error' || (state.data as Held<unknown> | undefined)?.isWhole === false;

onReconnect(() => {
  for (const query of shown((each) => isMissing(each) || each.state.fetchStatus === 'fetching')) {
    const { fetchStatus, fetchMeta: meta } = query.state;
    // The same page of a longer list.
    const again = () => query.fetch(undefined, meta ? { meta } : {});
    // It may still be on its way to failing.
    void again()
      .catch(() => fetchStatus === 'fetching' && again())
      .catch(ignored);
  }
});

/** So long may somebody look away before their own data counts as old: another device may have changed it. */
const AWAY_MS = 5 * MINUTE_MS;

function readAgain(isMeant: (query: Query) => boolean) {
  // The first answer, too, would be of before the change.
  for (const query of shown(isMeant)) void query.cancel({ silent: true });
  void answers.invalidateQueries({ predicate: isMeant });
}
const subjectsOf = ({ meta }: Query) => (meta?.of ?? []) as readonly Subject[];

CHANGED_EVENT.listen((subjects) =>
  readAgain((query) => subjectsOf(query).some((subject) => subjects.includes(subject))),
);

let leftAt = Infinity;
watchAppPresence((presence) => {
  if (presence === 'background') leftAt = clock.now();
  else if (clock.now() - leftAt >= AWAY_MS) readAgain((query) => subjectsOf(query).length > 0);
});
