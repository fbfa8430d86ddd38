/** Who is signed in, for how long, and what happens to the queries when that changes. */
import { SocialError } from '../SocialError';
import type { Release, SessionState } from '../types';
import {
  admit,
  call,
  connect,
  disconnect,
  dismiss,
  isOpen,
  isReady,
  listenToConnection,
  send,
} from './connection';
import { askAll, failWaiting, hearAnswer, later, releaseAll, signedOut } from './queries';

export type Renewal = {
  renewWithAuthToken: (authToken: string) => void;
  renew: () => void;
  unableToRetrieveAuthToken: () => void;
};
export type SessionHandler = { sessionWillRenewAccessToken: (renewal: Renewal) => void };
export type Identity = { userId: string; displayName?: string; authToken?: string };

type Granted = { access: string; seconds: number };
type Session = Granted & { userId: string; endsAt: number; isRenewing?: boolean; handler?: SessionHandler };

const loginLimit = 8000;
/** The access is renewed this long before it ends. If that fails, it is tried again after `repeat`. */
const margin = 5 * 60_000;
const repeat = 30_000;

let state: SessionState = 'notLoggedIn';
let session: Session | undefined;
/** The member to whom the open queries and the push registration belong. Stays when the session ends by itself. */
let owner: string | undefined;
let attempt = 0;
let renewal: ReturnType<typeof setTimeout> | undefined;
let pushToken: string | undefined;
/** Push registrations of former members, to be removed as soon as there is a connection. */
const leftTokens = new Set<string>();
const listeners = new Set<() => void>();

export const userId = () => session?.userId;
export const access = () => session?.access;

export const notSignedIn = () => new SocialError('notSignedIn', 'There is no session');

/** Calls that change nothing more when they are made again. */
const REPEATABLE =
  /^(get|is|add|remove|edit|update|join|follow|unfollow|block|unBlock|createReport|deleteReport)/;
type Args = { sentId?: string; metadata?: { sentId?: string } };

/** Calls are sent in their order. With a `sentId` a record is made only once, however often the call is repeated. */
export const ask = <T>(name: string, args: object = {}): Promise<T> => {
  const { sentId, metadata }: Args = args;
  const isRepeatable = REPEATABLE.test(name) || !!(sentId ?? metadata?.sentId);
  return session ? call<T>(name, args, { isRepeatable }) : Promise.reject(notSignedIn());
};

function setState(next: SessionState) {
  if (state === next) return;
  state = next;
  [...listeners].forEach((listener) => listener());
}

export function onSessionStateChange(listener: (state: SessionState) => void): Release {
  const hear = () => listener(state);
  let isReleased = false;
  later(() => {
    if (isReleased) return;
    listeners.add(hear);
    hear();
  });
  return () => {
    isReleased = true;
    listeners.delete(hear);
  };
}

function begin(userId: string, granted: Granted, handler?: SessionHandler) {
  // While the access had run out, queries were told nothing: they are asked again for what they missed.
  const wasReady = isReady() && session?.userId === userId && Date.now() < session.endsAt;
  session = { ...granted, userId, handler, endsAt: Date.now() + granted.seconds * 1000 };
  owner = userId;
  renewLater(granted.seconds * 1000 - margin);
  admit();
  if (!wasReady) askAll();
  setState('established');
}

function end(next: SessionState) {
  session = undefined;
  clearTimeout(renewal);
  dismiss();
  signedOut();
  if (!leftTokens.size) disconnect();
  setState(next);
}

function renewLater(wait: number) {
  clearTimeout(renewal);
  renewal = setTimeout(renew, Math.max(wait, 0));
}

/** Asks the application for a new token. Without a connection it waits for the next one. */
function renew() {
  const present = session;
  if (!present || present.isRenewing || !isOpen()) return;
  present.isRenewing = true;
  let isAnswered = false;
  async function settle(ask: () => Promise<Granted>) {
    if (isAnswered || session !== present || !present) return;
    isAnswered = true;
    try {
      const granted = await ask();
      if (session === present) begin(present.userId, granted, present.handler);
    } catch (error) {
      if (session !== present) return;
      present.isRenewing = false;
      if ((error as SocialError).kind === 'offline') renewLater(repeat);
      else end('terminated');
    }
  }
  const ahead = { isAhead: true };
  const answers: Renewal = {
    renewWithAuthToken: (authToken) =>
      void settle(() => call('login', { userId: present.userId, authToken }, ahead)),
    renew: () => void settle(() => call('renew', {}, ahead)),
    unableToRetrieveAuthToken: () => void settle(() => Promise.reject(notSignedIn())),
  };
  if (present.handler) present.handler.sessionWillRenewAccessToken(answers);
  else answers.renew();
}

/** Nothing of the former member stays: no query, no push registration, no access. */
function leave() {
  releaseAll();
  signedOut();
  dismiss();
  session = owner = undefined;
  clearTimeout(renewal);
  if (pushToken) leftTokens.add(pushToken);
  pushToken = undefined;
}

async function removeLeftTokens() {
  const remove = async (token: string) => {
    try {
      await call('unregisterPush', { token }, { isAhead: true, limitMs: loginLimit });
    } catch (error) {
      if ((error as SocialError).kind === 'offline') return;
    }
    leftTokens.delete(token);
  };
  await Promise.all([...leftTokens].map(remove));
}

export async function login({ userId, displayName, authToken }: Identity, handler?: SessionHandler) {
  const mine = ++attempt;
  if (owner !== undefined && owner !== userId) {
    leave();
    void removeLeftTokens();
  }
  setState('connecting');
  try {
    const identity = { userId, displayName, authToken };
    const granted = await call<Granted>('login', identity, {
      isAhead: true,
      isPatient: true,
      limitMs: loginLimit,
    });
    if (mine !== attempt) throw new SocialError('failed', 'Another login or logout came in between');
    begin(userId, granted, handler);
  } catch (error) {
    if (mine === attempt) end('notLoggedIn');
    throw error;
  }
}

export async function secureLogout() {
  const mine = ++attempt;
  leave();
  setState('notLoggedIn');
  await removeLeftTokens();
  // If a push registration could not be removed, the connection stays until it is.
  if (mine === attempt && !leftTokens.size) disconnect();
}

export async function registerPush(token: string) {
  if (pushToken && pushToken !== token) leftTokens.add(pushToken);
  pushToken = token;
  leftTokens.delete(token);
  await call('registerPush', { token });
  if (leftTokens.size) await removeLeftTokens();
}

export async function unregisterPush() {
  if (pushToken) leftTokens.add(pushToken);
  pushToken = undefined;
  await removeLeftTokens();
}

/** The address of the cloud has changed: the session goes on there. */
export function reconnect() {
  if (!session) return;
  disconnect();
  connect();
}

listenToConnection({
  onOpen: () => {
    if (leftTokens.size)
      void removeLeftTokens().then(() => {
        if (!session && state !== 'connecting' && !leftTokens.size) disconnect();
      });
    if (!session || state === 'connecting') return;
    if (Date.now() >= session.endsAt) {
      renew();
      return;
    }
    send({ token: session.access });
    admit();
    askAll();
    if (Date.now() >= session.endsAt - margin) renew();
  },
  onUnreachable: failWaiting,
  onMessage: (id, answer, error) => {
    if (id !== 0) hearAnswer(id, answer, error);
    else if (!session || !error) return;
    else if (error.kind === 'notFound') end('terminated');
    else {
      session.endsAt = 0;
      renew();
    }
  },
});
