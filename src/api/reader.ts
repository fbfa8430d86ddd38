import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/**
 * A read of the backend. Called plainly it gives its empty value when it fails, for callers that show the same
 * either way. `orError` gives the error instead: use it wherever "nothing there" and "could not be read" differ,
 * as with `useLoad(key, () => getAllAuthors.orError())`.
 */
export type Reader<A extends unknown[], T, E> = {
  (...args: A): Promise<T | E>;
  orError: (...args: A) => Promise<T | ProjectError>;
};

/** `read` may throw, or give the `ProjectError` of what it called; `message` goes to the log when it throws. */
export function reader<A extends unknown[], T, E extends T | undefined>(
  message: string,
  empty: E,
  read: (...args: A) => Promise<T | ProjectError>,
): Reader<A, T, E> {
  const orError = async (...args: A): Promise<T | ProjectError> => {
    try {
      return await read(...args);
    } catch (error) {
      log(message, error);
      return isProjectError(error) ?? getProjectErrorFromRawError(error);
    }
  };
  const orEmpty = async (...args: A): Promise<T | E> => {
    const answer = await orError(...args);
    return isProjectError(answer) ? empty : (answer as T);
  };
  return Object.assign(orEmpty, { orError });
}
