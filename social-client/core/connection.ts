/**
 * The one connection to the social cloud. It is opened again when it is lost, sends calls in their order, and gives
 * each answer to its caller. `session.ts` knows who is signed in on it.
 */
import { SocialError, type SocialErrorKind } from '../SocialError';
import { getEndpoint } from './endpoint';

type Message = { id: number; answer?: unknown; error?: { kind: SocialErrorKind; message: string } };
type Call = {
  text: string;
  /** Sent before anybody is signed in, such as the login itself. */
  isAhead: boolean;
  /** Sent again on the next connection, until its time limit is over. */
  isPatient: boolean;
  /** Does no harm when it is done twice. If the connection is lost after it was sent, it is sent again. */
  isRepeatable: boolean;
  isSent: boolean;
  resolve: (answer: unknown) => void;
  reject: (error: SocialError) => void;
};
type Listener = {
  /** There is a new connection. Calls wait until somebody is signed in on it (`admit`). */
  onOpen: () => void;
  onUnreachable: () => void;
  /** Messages that answer no call: results of queries, and news about the session. */
  onMessage: (id: number, answer: unknown, error?: SocialError) => void;
};

export const answerLimit = 20_000;
const beat = 30_000;
const longestPause = 15_000;

export const offline = () => new SocialError('offline', 'No connection to the network');

let listener: Listener | undefined;
let socket: WebSocket | undefined;
let isWanted = false;
let isAdmitted = false;
let pause = 0;
let retry: ReturnType<typeof setTimeout> | undefined;
let heart: ReturnType<typeof setInterval> | undefined;
let lastId = 0;
const calls = new Map<number, Call>();
/** For the next connection on which somebody is signed in. */
const due = new Set<() => void>();

export const newId = () => ++lastId;
export const isOpen = () => socket?.readyState === 1;
export const isReady = () => isOpen() && isAdmitted;

export const listenToConnection = (next: Listener) => {
  listener = next;
};

/** For messages that make no sense on a later connection: without one they are dropped. */
export function send(message: object) {
  if (isOpen()) socket?.send(JSON.stringify(message));
}

function sendCalls() {
  if (!isOpen()) return;
  for (const each of calls.values()) {
    if (each.isSent || !(each.isAhead || isAdmitted)) continue;
    each.isSent = true;
    socket?.send(each.text);
  }
}

function failCalls(which: (call: Call) => boolean) {
  for (const each of [...calls.values()]) if (which(each)) each.reject(offline());
}

/** Somebody is signed in on the connection: the calls that have waited are sent. */
export function admit() {
  isAdmitted = true;
  sendCalls();
  const runs = [...due];
  due.clear();
  runs.forEach((run) => run());
}

/** For what has failed as `offline`: runs once, as soon as it can be asked again. */
export const onNextConnection = (run: () => void) => void due.add(run);

/** Nobody is signed in any more. Calls that still wait fail, so that the next member doesn't get their answers. */
export function dismiss() {
  isAdmitted = false;
  failCalls(({ isAhead }) => !isAhead);
}

function receive(text: string) {
  const { id, answer, error } = JSON.parse(text) as Message;
  const failure = error && new SocialError(error.kind, error.message);
  const waiting = calls.get(id);
  if (!waiting) listener?.onMessage(id, answer, failure);
  else if (failure) waiting.reject(failure);
  else waiting.resolve(answer);
}

function lose(lost: WebSocket) {
  if (socket !== lost) return;
  const hasStood = heart !== undefined;
  clearInterval(heart);
  heart = socket = undefined;
  isAdmitted = false;
  lost.close();
  if (isWanted) {
    retry = setTimeout(connect, pause * (0.5 + Math.random() / 2));
    pause = Math.min(pause * 2 || 500, longestPause);
  }
  // The backend may have done what it was sent last, or not. Only calls that can be repeated are sent again.
  for (const each of calls.values()) {
    if (each.isSent && each.isRepeatable) each.isPatient = true;
    if (each.isPatient) each.isSent = false;
  }
  failCalls(({ isSent, isPatient }) => !isPatient && (isSent || !hasStood));
  if (!hasStood) listener?.onUnreachable();
}

/** Connects at once, without waiting for the next planned try. */
export function connect() {
  const endpoint = getEndpoint();
  if (!endpoint) throw new SocialError('failed', 'There is no client yet');
  isWanted = true;
  if (socket) return;
  clearTimeout(retry);
  const Maker = endpoint.WebSocket ?? globalThis.WebSocket;
  const mine = new Maker(
    `${endpoint.http.replace(/^http/, 'ws')}/live?key=${encodeURIComponent(endpoint.key)}`,
  );
  socket = mine;
  const limit = setTimeout(() => lose(mine), answerLimit);
  mine.onopen = () => {
    clearTimeout(limit);
    if (socket !== mine) return;
    pause = 0;
    // When a phone changes its network, the lost connection reports nothing. A `ping` now and then finds out.
    heart = setInterval(() => {
      call('ping', {}, { isAhead: true }).catch(() => lose(mine));
    }, beat);
    listener?.onOpen();
    sendCalls();
  };
  mine.onmessage = ({ data }: MessageEvent) => {
    if (socket === mine) receive(String(data));
  };
  mine.onclose = mine.onerror = () => {
    clearTimeout(limit);
    lose(mine);
  };
}

/** The device reports that it has lost its network or has one again: so we needn't find out ourselves. */
export function networkChanged(isThere: boolean) {
  if (isThere && isWanted) {
    // A try from before may still fail. The next one comes at once, too.
    pause = 0;
    connect();
  } else if (!isThere && socket) lose(socket);
}

export function disconnect() {
  isWanted = false;
  clearTimeout(retry);
  if (socket) lose(socket);
  failCalls(() => true);
}

/** Asks once. Without an answer in time it fails as `offline`, and a write may still have happened. */
export function call<T>(
  name: string,
  args: object,
  { limitMs = answerLimit, isAhead = false, isPatient = false, isRepeatable = false } = {},
) {
  return new Promise<T>((resolve, reject) => {
    const id = newId();
    const end = () => {
      clearTimeout(limit);
      calls.delete(id);
    };
    const limit = setTimeout(() => calls.get(id)?.reject(offline()), limitMs);
    calls.set(id, {
      text: JSON.stringify({ id, call: name, args }),
      isAhead,
      isPatient,
      isRepeatable,
      isSent: false,
      resolve: (answer) => {
        end();
        resolve(answer as T);
      },
      reject: (error) => {
        end();
        reject(error);
      },
    });
    if (isOpen()) sendCalls();
    else connect();
  });
}
