import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/**
 * A read of the backend. Called plainly it gives its empty value when it fails, for callers that show the same
 * either way. `orError` gives the error instead: use it wherever "nothing there" and "could not be read" differ,
 * as with `useLoad(key, () => getAllAuthors.orError())`.
 */
export type Reader<A extends unknown[], T, Empty = never> = {
  (...args: A): Promise<T | Empty>;
  orError: (...args: A) => Promise<T | ProjectError>;
};

type Data<R> = Exclude<R, ProjectError>;

/** `read` may throw, or give the `ProjectError` of what it called; `message` goes to the log when it throws. */
export function reader<A extends unknown[], R>(
  message: string,
  empty: undefined,
  read: (...args: A) => Promise<R>,
): Reader<A, Data<R>, undefined>;
export function reader<A extends unknown[], R>(
  message: string,
  empty: NoInfer<Data<R>>,
  read: (...args: A) => Promise<R>,
): Reader<A, Data<R>>;
export function reader<A extends unknown[]>(
  message: string,
  empty: unknown,
  read: (...args: A) => Promise<unknown>,
): Reader<A, unknown> {
  const orError = async (...args: A) => {
    try {
      return await read(...args);
    } catch (error) {
      log(message, error);
      return getProjectErrorFromRawError(error);
    }
  };
  const orEmpty = async (...args: A) => {
    const answer = await orError(...args);
    return isProjectError(answer) ? empty : answer;
  };
  return Object.assign(orEmpty, { orError });
}
