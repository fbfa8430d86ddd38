import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { currentUser, watchUser } from '@/services/auth';
import { memberStore } from '@/services/memberStores';
import { tabLock } from '@/services/tabLock';
import { clock } from '@/utils/clock';
import { DAY_MS, MINUTE_MS } from '@/utils/dateFormat';
import { deviceEvent } from '@/utils/deviceEvent';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { executeCloudFunction, type Generation } from './index';

type Payload = Record<string, unknown>;
export type UnsentCall = { name: string; payload: Payload; generation?: Generation; madeAt: number };

/** The backend has taken a call, perhaps one of an earlier run: what it counts has changed. */
export const CALL_TAKEN_EVENT = deviceEvent<string>('call_taken');

/** A call that is refused for so long will never be taken. */
const GIVE_UP_AFTER_MS = 7 * DAY_MS;

/** The first pause without a connection; it doubles. */
const PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = MINUTE_MS;

const store = memberStore('unsent-calls');
const alone = tabLock('unsent-calls');
let isSending = false;
let run: Promise<void> = Promise.resolve();
let retry: ReturnType<typeof setTimeout> | undefined;
let failures = 0;

const keyOf = (memberId: string, id: string) => `${memberId}/${id}`;

export function parseUnsentCall(text?: string): UnsentCall | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** Sends one call. False when there is no connection: the other calls would fail too. */
async function send(key: string, text: string) {
  const call = parseUnsentCall(text);
  const answer = call && (await executeCloudFunction(call.name, call.payload, call.generation));
  const error = isProjectError(answer) ? answer : undefined;
  if (error?.kind === 'offline') return false;
  const isOver = !call || !error || clock.now() - call.madeAt > GIVE_UP_AFTER_MS;
  // A newer call may have taken the place of this one meanwhile: that one stays.
  if (isOver && store.getString(key) === text) store.delete(key);
  if (call && !error) CALL_TAKEN_EVENT.emit(call.name);
  return true;
}

async function sendAll() {
  const tried = new Set<string>();
  for (;;) {
    const memberId = currentUser()?.uid;
    const waiting = store.keys().filter((key) => key.startsWith(`${memberId}/`));
    const next = waiting.map((key) => [key, store.getString(key) ?? '']).find(([, text]) => !tried.has(text));
    if (!next) {
      failures = 0;
      break;
    }
    tried.add(next[1]);
    if (await send(next[0], next[1])) continue;
    retry = setTimeout(() => void sendUnsentCalls(), Math.min(PAUSE_MS * 2 ** failures, LONGEST_PAUSE_MS));
    failures += 1;
    break;
  }
  // Set here, before anything is awaited again: a call that is added from now on isn't seen by this run and has to
  // begin a new one.
  isSending = false;
}

function sendUnsentCalls() {
  clearTimeout(retry);
  if (isSending) return run;
  isSending = true;
  run = alone(sendAll).catch((error) => {
    isSending = false;
    log('[CLOUD FUNCTION]', 'Sending stopped', error);
  });
  return run;
}

/** Sends what an earlier run left waiting, and again whenever that may work. Called once, at the start. */
export function startSendingCalls() {
  const releases = [
    watchUser((user) => user && void sendUnsentCalls()),
    onReconnect(() => void sendUnsentCalls()),
    watchAppPresence((presence) => presence === 'active' && void sendUnsentCalls()),
  ];
  return () => {
    releases.forEach((release) => release());
    clearTimeout(retry);
  };
}

/**
 * Calls a function until the backend has taken the call: now, with the next connection, or after the next start. A
 * newer call with the same `id` replaces one that waits. True when the backend has taken it.
 */
export async function callForSure(
  name: string,
  payload: Payload,
  id = name,
  generation?: Generation,
): Promise<boolean> {
  const memberId = currentUser()?.uid;
  if (!memberId) return false;
  const key = keyOf(memberId, id);
  store.set(key, JSON.stringify({ name, payload, generation, madeAt: clock.now() } satisfies UnsentCall));
  await sendUnsentCalls();
  return !store.getString(key);
}

/** When the member's calls that still wait were made, the first one first. */
export const unsentCallTimes = (memberId: string, name: string) =>
  store
    .keys()
    .filter((key) => key.startsWith(keyOf(memberId, '')))
    .map((key) => parseUnsentCall(store.getString(key)))
    .flatMap((call) => (call?.name === name ? call.madeAt : []))
    .sort((one, other) => one - other);

export const unsentCallText = (memberId: string, id: string) => store.getString(keyOf(memberId, id));
export const watchUnsentCalls = (listener: () => void) => store.subscribe(listener);
