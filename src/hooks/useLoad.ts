import { useEffect, useEffectEvent, useState } from 'react';

import type { Reader } from '@/api/reader';
import { onReconnect } from '@/device/network/onReconnect';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

export type Loaded<T> = { state: 'loading' } | { state: 'ready'; data: T } | { state: 'failed' };

/** `retry` reads anew from "loading", `refresh` keeps what is shown until the new answer is there. */
export type Load<T> = Loaded<T> & { data?: T; retry: () => void; refresh: () => void };

type Key = string | number | boolean | null | undefined;
type Answer<T> = { key: Key; result: Loaded<T> };

/**
 * Reads when `key` changes, and not at all while it is undefined: `useLoad(lessonId, getNotes, lessonId)`. A function
 * made of several calls gives its data, or fails by a `ProjectError` or a thrown error. Answers to an earlier key are
 * dropped, and a refresh that fails keeps the data already held. A reader that keeps its last answer shows it at once.
 * What failed is read again once there is a connection.
 */
export function useLoad<A extends unknown[], T>(key: Key, read: Reader<A, T, unknown>, ...args: A): Load<T>;
export function useLoad<T>(key: Key, read: () => Promise<T | ProjectError>): Load<T>;
export function useLoad<A extends unknown[], T>(
  key: Key,
  read: ((...args: A) => Promise<unknown>) & Partial<Reader<A, T>>,
  ...args: A
): Load<T> {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer<T>>();
  const start = useEffectEvent(() => (read.orError ?? read)(...args));

  useEffect(() => {
    if (key === undefined) return;
    let current = true;
    const settle = (result: Loaded<T>) => {
      const hasFailed = result.state === 'failed';
      if (current)
        setAnswer((held) =>
          hasFailed && held?.key === key && held.result.state === 'ready' ? held : { key, result },
        );
      return hasFailed;
    };
    const reading = start().then(
      (data) => settle(isProjectError(data) ? { state: 'failed' } : { state: 'ready', data: data as T }),
      (error) => {
        log('[LOAD]', 'Reading failed', error);
        return settle({ state: 'failed' });
      },
    );
    // The read may still be on its way to failing.
    const release = onReconnect(async () => {
      if ((await reading) && current) setAttempt((count) => count + 1);
    });
    return () => {
      current = false;
      release();
    };
  }, [key, attempt]);

  const refresh = () => setAttempt((count) => count + 1);
  const retry = () => {
    setAnswer(undefined);
    refresh();
  };
  const [last, setLast] = useState<{ key: Key; data?: T }>();
  if (read.last && last?.key !== key)
    setLast({ key, data: key === undefined ? undefined : read.last(...args) });

  let result: Loaded<T> = answer && answer.key === key ? answer.result : { state: 'loading' };
  if (result.state !== 'ready' && last?.data !== undefined) result = { state: 'ready', data: last.data };
  return { ...result, retry, refresh };
}
