import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import type { Subject } from './changes';
import { keepLast, lastAnswer } from './lastAnswers';

/**
 * A read of the backend. Called plainly it gives its empty value when it fails, for callers that show the same
 * either way. `orError` gives the error instead: use it wherever "nothing there" and "could not be read" differ.
 * `useLoad(key, getAllAuthors)` does so by itself.
 */
export type Reader<A extends unknown[], T, Empty = never> = {
  (...args: A): Promise<T | Empty>;
  orError: (...args: A) => Promise<T | ProjectError>;
  /** The last answer that the device has kept, without waiting: something to show until the new one is here. */
  last?: (...args: A) => T | undefined;
  /** Asks the backend even if an answer is held. */
  ask: (...args: A) => Promise<T | ProjectError>;
  /** Part of the key under which its answers are held. */
  id: number;
  options: Options<T>;
};

type Data<R> = Exclude<R, ProjectError>;

/** Callers share one and the same answer: copy it before you change it. */
type Options<T> = {
  /**
   * How many milliseconds an answer serves further callers with the same arguments. With 0 they share the request
   * under way and nothing more. An empty answer is never kept.
   */
  keptFor?: number | (() => number);
  /**
   * For what always has something in it, or may come in part: an answer that isn't whole never replaces one that is.
   * It is read again with the next caller, and once there is a connection.
   */
  isWhole?(answer: T): boolean;
  /**
   * Keeps the last answer on the device under this name, so that screens have something to show until the next one
   * comes.
   */
  lastAs?: string;
  /** For searches, of which hardly one is made twice: an answer is held as long as a screen shows it. */
  isPassing?: boolean;
  /**
   * Which of the member's own data the answer tells about. After a write that changes such data, open screens read the
   * answer again.
   */
  of?: readonly Subject[];
};

type Share = <A extends unknown[], T>(read: Reader<A, T, unknown>, args: A) => Promise<T | ProjectError>;

/**
 * How callers share answers. `answers.ts` replaces this once the members' screens are loaded. Until then each call asks
 * the backend.
 */
export const sharing: { share: Share } = { share: (read, args) => read.ask(...args) };

let made = 0;

/** `read` may throw, or give the `ProjectError` of what it called; `message` goes to the log when it throws. */
export function reader<A extends unknown[], R>(
  message: string,
  empty: undefined,
  read: (...args: A) => Promise<R>,
  options?: Options<Data<R>>,
): Reader<A, Data<R>, undefined>;
export function reader<A extends unknown[], R>(
  message: string,
  empty: NoInfer<Data<R>>,
  read: (...args: A) => Promise<R>,
  options?: Options<Data<R>>,
): Reader<A, Data<R>>;
export function reader<A extends unknown[]>(
  message: string,
  empty: unknown,
  read: (...args: A) => Promise<unknown>,
  options: Options<unknown> = {},
): Reader<A, unknown> {
  const { keptFor, lastAs, isWhole = () => true } = options;
  const ask = async (...args: A) => {
    const keep = lastAs && keepLast(lastAs, args);
    try {
      const answer = await read(...args);
      if (keep && !isProjectError(answer) && isWhole(answer)) keep(answer);
      return answer;
    } catch (error) {
      log(message, error);
      return getProjectErrorFromRawError(error);
    }
  };
  const orError = (...args: A) => (keptFor === undefined ? ask(...args) : sharing.share(self, args));
  const orEmpty = async (...args: A) => {
    const answer = await orError(...args);
    return isProjectError(answer) ? empty : answer;
  };
  const self: Reader<A, unknown> = Object.assign(orEmpty, {
    orError,
    ask,
    id: (made += 1),
    options,
    ...(lastAs && { last: (...args: A) => lastAnswer(lastAs, args) }),
  });
  return self;
}
