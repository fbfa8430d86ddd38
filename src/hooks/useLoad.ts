import { useEffect, useEffectEvent, useState } from 'react';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

export type Loaded<T> = { state: 'loading' } | { state: 'ready'; data: T } | { state: 'failed' };

/** `retry` reads anew from "loading", `refresh` keeps what is shown until the new answer is there. */
export type Load<T> = Loaded<T> & { data?: T; retry: () => void; refresh: () => void };

type Answer<T> = { key: unknown; result: Loaded<T> };

/**
 * Reads when `key` changes, and not at all while it is undefined. `read` gives its data, or fails by a
 * `ProjectError` or a thrown error. Answers to an earlier key are dropped, and a refresh that fails keeps the
 * data already held.
 */
export function useLoad<T>(
  key: string | number | boolean | null | undefined,
  read: () => Promise<T | ProjectError>,
): Load<T> {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer<T>>();
  const start = useEffectEvent(read);

  useEffect(() => {
    if (key === undefined) return;
    let current = true;
    const settle = (result: Loaded<T>) => {
      if (!current) return;
      setAnswer((held) =>
        result.state === 'failed' && held?.key === key && held.result.state === 'ready'
          ? held
          : { key, result },
      );
    };
    start()
      .then((data) =>
        settle(isProjectError(data) ? { state: 'failed' } : { state: 'ready', data: data as T }),
      )
      .catch((error) => {
        log('[LOAD]', 'Reading failed', error);
        settle({ state: 'failed' });
      });
    return () => {
      current = false;
    };
  }, [key, attempt]);

  const refresh = () => setAttempt((count) => count + 1);
  const retry = () => {
    setAnswer(undefined);
    refresh();
  };
  const result: Loaded<T> = answer && answer.key === key ? answer.result : { state: 'loading' };
  return { ...result, retry, refresh };
}
