import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import type { Subject } from './changes';
import { keepAnswers } from './keepAnswers';
import { keepLast, lastAnswer } from './lastAnswers';

/**
 * A read of the backend. Called plainly it gives its empty value when it fails, for callers that show the same
 * either way. `orError` gives the error instead: use it wherever "nothing there" and "could not be read" differ.
 * `useLoad(key, getAllAuthors)` does so by itself.
 */
export type Reader<A extends unknown[], T, Empty = never> = {
  (...args: A): Promise<T | Empty>;
  orError: (...args: A) => Promise<T | ProjectError>;
  /** The last answer kept on the device, at once: for whoever would otherwise show nothing. */
  last?: (...args: A) => T | undefined;
  /** Under which its answers are held. */
  id: number;
  of?: readonly Subject[];
};

type Data<R> = Exclude<R, ProjectError>;

/**
 * `keptFor`: how many milliseconds an answer serves further callers with the same arguments. With 0 they share the
 * request under way and nothing more. What is shared must be copied before it is changed.
 * `lastAs`: the name under which the last answer stays on the device, so that what is known of the member is never
 * shown as nothing.
 * `of`: what of the member's own it tells about. Open screens read it anew after a write that changed such.
 */
type Options = { keptFor?: number; lastAs?: string; of?: readonly Subject[] };

let made = 0;

/** `read` may throw, or give the `ProjectError` of what it called; `message` goes to the log when it throws. */
export function reader<A extends unknown[], R>(
  message: string,
  empty: undefined,
  read: (...args: A) => Promise<R>,
  options?: Options,
): Reader<A, Data<R>, undefined>;
export function reader<A extends unknown[], R>(
  message: string,
  empty: NoInfer<Data<R>>,
  read: (...args: A) => Promise<R>,
  options?: Options,
): Reader<A, Data<R>>;
export function reader<A extends unknown[]>(
  message: string,
  empty: unknown,
  read: (...args: A) => Promise<unknown>,
  { keptFor, lastAs, of }: Options = {},
): Reader<A, unknown> {
  const ask = async (...args: A) => {
    const keep = lastAs && keepLast(lastAs, args);
    try {
      const answer = await read(...args);
      if (keep && !isProjectError(answer)) keep(answer);
      return answer;
    } catch (error) {
      log(message, error);
      return getProjectErrorFromRawError(error);
    }
  };
  const orError = keptFor === undefined ? ask : keepAnswers(ask, keptFor);
  const orEmpty = async (...args: A) => {
    const answer = await orError(...args);
    return isProjectError(answer) ? empty : answer;
  };
  return Object.assign(orEmpty, {
    orError,
    id: (made += 1),
    of,
    ...(lastAs && { last: (...args: A) => lastAnswer(lastAs, args) }),
  });
}
