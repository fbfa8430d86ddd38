/** Live queries. Each is asked again on every new connection, until it is released. */
import { SocialError } from '../SocialError';
import type { Many, One, Release } from '../types';
import { list, type Read } from './forms';
import { answerLimit, isReady, newId, offline, send } from './connection';

type Answer = { data: unknown; hasNextPage?: boolean; reach?: unknown };
type Query = {
  id: number;
  name: string;
  args: object;
  /** How much of a list was read, in the backend's own words: it is sent back with the next request. */
  reach?: unknown;
  wantsMore: boolean;
  /** The screen still waits for an answer. Only then it is told of a lost connection. */
  isWaiting: boolean;
  /** The last answer as text: after a new connection the screen is told only if something has changed. */
  text?: string;
  error?: string;
  limit?: ReturnType<typeof setTimeout>;
  onAnswer: (answer: Answer) => void;
  onError: (error: SocialError) => void;
};

const queries = new Map<number, Query>();
let isSignedIn = false;

const notSignedIn = () => new SocialError('notSignedIn', 'There is no session');

/** Runs a callback after the present call has returned, so that the caller has its result by then. */
export const later = (run: () => void) => void Promise.resolve().then(run);

function fail(query: Query, error: SocialError) {
  clearTimeout(query.limit);
  if (query.error === error.kind) return;
  query.error = error.kind;
  query.text = undefined;
  query.onError(error);
}

/** Each time the query gets a new id: an answer to the former one may still be on its way. */
function ask(query: Query) {
  queries.delete(query.id);
  query.id = newId();
  queries.set(query.id, query);
  const { id, name, args, reach, wantsMore } = query;
  send({ id, open: { name, args, reach, more: wantsMore } });
  clearTimeout(query.limit);
  if (query.isWaiting) query.limit = setTimeout(() => fail(query, offline()), answerLimit);
}

export function hearAnswer(id: number, answer: unknown, error?: SocialError) {
  const query = queries.get(id);
  if (!query) return;
  clearTimeout(query.limit);
  query.wantsMore = false;
  const wasWaiting = query.isWaiting;
  query.isWaiting = false;
  if (error) {
    fail(query, error);
    return;
  }
  const { data, hasNextPage, reach } = answer as Answer;
  const text = JSON.stringify([data, hasNextPage]);
  query.reach = reach;
  if (text === query.text && !wasWaiting) return;
  query.text = text;
  query.error = undefined;
  query.onAnswer({ data, hasNextPage });
}

/** Call it when somebody is signed in on a new connection. */
export function askAll() {
  isSignedIn = true;
  [...queries.values()].forEach(ask);
}

export function failWaiting() {
  for (const query of [...queries.values()]) if (query.isWaiting) fail(query, offline());
}

/** The session has ended. Queries stay open, and are asked again in the next session. */
export function signedOut() {
  isSignedIn = false;
  for (const query of [...queries.values()]) {
    query.isWaiting = true;
    fail(query, notSignedIn());
  }
}

export function releaseAll() {
  for (const query of [...queries.values()]) release(query);
}

function release(query: Query) {
  clearTimeout(query.limit);
  if (queries.delete(query.id)) send({ id: query.id, close: true });
}

function open(
  name: string,
  args: object,
  listener: Pick<Query, 'onAnswer' | 'onError'> & { onLoading: () => void },
) {
  const query: Query = { id: newId(), name, args, wantsMore: false, isWaiting: true, ...listener };
  queries.set(query.id, query);
  if (isReady()) ask(query);
  later(() => {
    if (!queries.has(query.id)) return;
    if (isSignedIn) listener.onLoading();
    else fail(query, notSignedIn());
  });
  return query;
}

export function openOne<T>(name: string, args: object, read: Read<T>, callback: One<T>): Release {
  const query = open(name, args, {
    onLoading: () => callback({ loading: true }),
    onAnswer: (answer) => {
      const data = read(answer.data);
      // Trying again would bring the same broken record.
      const error =
        data === undefined ? new SocialError('notFound', `${name} gave something else`) : undefined;
      callback({ data, loading: false, ...(error && { error }) });
    },
    onError: (error) => callback({ loading: false, error }),
  });
  return () => release(query);
}

export function openMany<T>(name: string, args: object, read: Read<T>, callback: Many<T>): Release {
  const readAll = list(read);
  let data: T[] | undefined;
  let hasNextPage = false;
  const tell = (delivery: { data?: T[]; loading: boolean; error?: SocialError }) =>
    callback({ ...delivery, hasNextPage, onNextPage });
  const query = open(name, args, {
    onLoading: () => tell({ loading: true }),
    onAnswer: (answer) => {
      data = readAll(answer.data) ?? [];
      hasNextPage = answer.hasNextPage ?? false;
      tell({ data, loading: false });
    },
    onError: (error) => {
      // Without a connection the next page is only late. After any other error there is none.
      if (error.kind !== 'offline') hasNextPage = false;
      tell({ loading: false, error });
    },
  });

  function onNextPage() {
    if (!hasNextPage || query.isWaiting || !queries.has(query.id)) return;
    query.isWaiting = query.wantsMore = true;
    if (isReady()) {
      send({ id: query.id, close: true });
      ask(query);
    }
    later(() => {
      if (queries.has(query.id) && query.isWaiting) tell({ data, loading: true });
    });
  }
  return () => release(query);
}
