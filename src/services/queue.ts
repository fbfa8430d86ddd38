import { deviceEvent } from '@/utils/deviceEvent';
import { log } from '@/utils/log';
import { newId } from '@/utils/newId';
import { toFailure, withLimit, type Failure } from './failure';
import { follow, hasJoins, supersedes, type Write } from './writes';

/** `queued`: it waits on the device and goes out later, also after a restart. */
export type WriteAnswer =
  { outcome: 'stored' } | { outcome: 'queued' } | { outcome: 'refused'; failure: Failure };

/**
 * A write was refused. What was written since into the same place is a part of it. Where nobody waits for its answer any
 * more it was taken for good: then its member is told, unless it was quiet.
 */
export const WRITE_REFUSED_EVENT = deviceEvent<{ write: Write; failure: Failure; isAwaited?: boolean }>(
  'write_refused',
);

export type QueueStore = {
  getString: (key: string) => string | undefined;
  set: (key: string, value: string) => void;
  delete: (key: string) => void;
  keys: () => string[];
  isKept?: (key: string) => boolean;
};

export type QueueOptions = {
  store: QueueStore;
  /** Whose writes go out now; those of others wait. */
  member: () => string | undefined;
  /** Gives the write as it was stored, joined with what stood there. */
  send: (write: Write) => Promise<Write>;
  /** Called before a sent write leaves the queue. */
  onStored?: (stored: Write, member: string) => void;
  /** Keeps two tabs of one browser from sending at the same time. */
  alone?: (work: () => Promise<void>) => Promise<void>;
  /** How long a caller waits before it hears "queued". */
  patience?: number;
  /** Generous: a request that was given up may still land, after newer ones. */
  attemptLimit?: number;
  /** The first pause after a failure; it doubles, up to a minute. */
  pause?: number;
};

const NOBODY = 'nobody';
const LONGEST_PAUSE = 60_000;

const isFinal = ({ kind, code }: Failure) =>
  (kind === 'refused' || kind === 'notFound') && !code?.startsWith('auth/');

/** Sends the member's writes one after another. The first stays the first until the backend has answered it. */
export function createQueue({
  store,
  member,
  send,
  onStored,
  alone = (work) => work(),
  patience = 4000,
  attemptLimit = 60_000,
  pause = 2000,
}: QueueOptions) {
  const callers = new Map<string, ((answer: WriteAnswer) => void)[]>();
  const watchers = new Set<Map<string, Write>>();
  let active = false;
  /** Since the write on its way was sent: it may still fail for want of the connection that is back by now. */
  let isWoken = false;
  let run: Promise<void> = Promise.resolve();
  /** How many have passed since a write was stored. New writes are tried at once, and don't lengthen the next one. */
  let pauses = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const owner = () => member() ?? NOBODY;
  const keysOf = (who: string) =>
    store
      .keys()
      .filter((key) => key.startsWith(`${who}/`))
      .sort();

  function read(key: string): Write | undefined {
    try {
      return JSON.parse(store.getString(key) ?? '');
    } catch {
      store.delete(key);
      return undefined;
    }
  }

  /** Drops a write that the backend has not stored. */
  function forget(key: string) {
    store.delete(key);
    watchers.forEach((seen) => seen.delete(key));
  }

  function answer(key: string, given: WriteAnswer) {
    const heard = callers.get(key);
    callers.delete(key);
    heard?.forEach((tell) => tell(given));
    return !!heard;
  }

  /** Keeps a write in the place of older ones: whoever made those hears what becomes of it. */
  function put(key: string, write: Write, ...older: string[]) {
    store.set(key, JSON.stringify(write));
    watchers.forEach((seen) => seen.set(key, write));
    const heard = [...older, key].flatMap((each) => callers.get(each) ?? []);
    if (heard.length) callers.set(key, heard);
    for (const each of older) {
      forget(each);
      callers.delete(each);
    }
  }

  function stopFor(failure: Failure) {
    log('[WRITES]', 'Waiting to send again:', failure.kind, failure.code ?? '');
    [...callers.keys()].forEach((key) => answer(key, { outcome: 'queued' }));
    retry = setTimeout(
      () => {
        pauses += 1;
        start();
      },
      Math.min(pause * 2 ** pauses, LONGEST_PAUSE),
    );
  }

  async function sendAll() {
    for (;;) {
      const who = owner();
      const [key] = keysOf(who);
      if (!key) break;
      const write = read(key);
      if (!write) continue;
      isWoken = false;
      try {
        const stored = await withLimit(attemptLimit, send(write));
        onStored?.(stored, who);
        store.delete(key);
        watchers.forEach((seen) => seen.set(key, stored));
        answer(key, { outcome: 'stored' });
        pauses = 0;
      } catch (error) {
        // Somebody else signed in meanwhile: the answer says nothing about this write.
        if (owner() !== who) continue;
        const failure = toFailure(error);
        if (!isFinal(failure)) {
          if (isWoken) continue;
          stopFor(failure);
          break;
        }
        log('[WRITES]', 'Refused:', write.kind, write.path.split('/')[0], failure.code);
        // What was written since counts on this one.
        const next = waiting().find(([other, newer]) => other !== key && supersedes(newer, write));
        if (next) {
          put(next[0], follow(next[1], write), key);
          continue;
        }
        forget(key);
        const isAwaited = answer(key, { outcome: 'refused', failure });
        WRITE_REFUSED_EVENT.emit({ write, failure, isAwaited });
      }
    }
    active = false;
    // Another tab may have sent what was written here.
    for (const key of [...callers.keys()]) if (!store.getString(key)) answer(key, { outcome: 'stored' });
  }

  function start() {
    clearTimeout(retry);
    if (active) return;
    active = true;
    run = alone(sendAll).catch((error) => {
      active = false;
      log('[WRITES]', 'Sending stopped', error);
    });
  }

  /** Tries again now: at the start, on a new connection, when the application comes to the front. */
  function wake() {
    isWoken = true;
    start();
  }

  function add(write: Write): Promise<WriteAnswer> {
    const who = owner();
    const waiting = keysOf(who);
    const number = Number(waiting.at(-1)?.split('/')[1].split('-')[0] ?? 0) + 1;
    const key = `${who}/${String(number).padStart(10, '0')}-${newId(4)}`;
    // The first may have been sent already, and only its answer is missing.
    const replaced = waiting
      .slice(1)
      .reverse()
      .filter((older) => {
        const held = read(older);
        if (!held || !supersedes(write, held)) return false;
        write = follow(write, held);
        return true;
      });
    put(key, write, ...replaced);
    return new Promise((resolve) => {
      const timer = setTimeout(() => answer(key, { outcome: 'queued' }), patience);
      const listener = (given: WriteAnswer) => {
        clearTimeout(timer);
        resolve(given);
      };
      callers.set(key, [...(callers.get(key) ?? []), listener]);
      start();
    });
  }

  const waiting = () =>
    keysOf(owner()).flatMap((key) => {
      const write = read(key);
      return write ? [[key, write] as const] : [];
    });

  return {
    add,
    wake,
    /** What the backend doesn't know yet, in order. */
    waiting: () => waiting().map(([, write]) => write),
    /** Something of the member's waits that the device refused to keep: it is lost with the open page. */
    isAtRisk: () =>
      store.keys().some((key) => store.isKept?.(key) === false && key.startsWith(`${owner()}/`)),
    /**
     * Collects what is waiting now and what is written until `end`: an answer on its way may lack all of it. Some of it
     * was stored meanwhile.
     */
    watch: () => {
      const seen = new Map(waiting());
      watchers.add(seen);
      return {
        end: () => {
          watchers.delete(seen);
          return (
            [...seen]
              .map(([key, write]) => ({ write, isStored: !store.getString(key) }))
              // Another page has sent these: nobody knows here what they were joined with.
              .filter(({ write, isStored }) => !isStored || !hasJoins(write))
          );
        },
      };
    },
    /** Ends when nothing more can be sent for now, or after the limit. */
    settled: (limit: number) => {
      let timer: ReturnType<typeof setTimeout>;
      const late = new Promise<void>((resolve) => {
        timer = setTimeout(resolve, limit);
      });
      return Promise.race([run, late]).finally(() => clearTimeout(timer));
    },
    stop: () => clearTimeout(retry),
  };
}
