import { useEffect, useEffectEvent, useState } from 'react';
import type { Reader } from '@/api/reader';
import { onReconnect } from '@/device/network/onReconnect';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

export type Loaded<T> = { state: 'loading' } | { state: 'ready'; data: T } | { state: 'failed' };

/** `retry` reads anew from "loading", `refresh` keeps what is shown until the new answer is there. */
export type Load<T> = Loaded<T> & { data?: T; retry: () => void; refresh: () => void };

type Key = string | number | boolean | null | undefined;
type Answer<T> = { key: Key; result: Loaded<T>; isBehind: boolean };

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
      if (!current) return;
      const isBehind = result.state === 'failed';
      setAnswer((held) =>
        isBehind && held?.key === key && held.result.state === 'ready'
          ? { ...held, isBehind }
          : { key, result, isBehind },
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
  const isOfKey = !!answer && answer.key === key;
  const isBehind = isOfKey && answer.isBehind;
  useEffect(() => (isBehind ? onReconnect(() => setAttempt((count) => count + 1)) : undefined), [isBehind]);

  const [last, setLast] = useState<{ key: Key; data?: T }>();
  if (read.last && last?.key !== key)
    setLast({ key, data: key === undefined ? undefined : read.last(...args) });

  let result: Loaded<T> = isOfKey ? answer.result : { state: 'loading' };
  if (result.state !== 'ready' && last?.data !== undefined) result = { state: 'ready', data: last.data };
  return { ...result, retry, refresh };
}
