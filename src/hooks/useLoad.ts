import { useId } from 'react';
import { useQuery } from '@tanstack/react-query';

import { answers, members } from '@/api/answers';
import type { Reader } from '@/api/reader';
import { useStore } from '@/utils/createStore';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

export type Loaded<T> = { state: 'loading' } | { state: 'ready'; data: T } | { state: 'failed' };

/** Both read anew. What is shown stays until the new answer is there, and when there is none. */
export type Load<T> = Loaded<T> & { data?: T; retry: () => void; refresh: () => void };

type Key = string | number | boolean | null | undefined;

/**
 * Reads when `key` changes, and not at all while it is undefined: `useLoad(lessonId, getNotes, lessonId)`. Screens
 * that ask a reader for the same share its answer: they open on what is held while a new one is on its way. A function
 * made of several calls gives its data, or fails by a `ProjectError` or a thrown error; its answer is the screen's own.
 * A reader that keeps its last answer shows it at once. What failed is read again once there is a connection.
 */
export function useLoad<A extends unknown[], T>(key: Key, read: Reader<A, T, unknown>, ...args: A): Load<T>;
export function useLoad<T>(key: Key, read: () => Promise<T | ProjectError>): Load<T>;
export function useLoad<A extends unknown[], T>(
  key: Key,
  read: ((...args: A) => Promise<unknown>) & Partial<Reader<A, T>>,
  ...args: A
): Load<T> {
  const own = useId();
  const era = useStore(members, ({ left }) => left);
  const isOn = key !== undefined;
  const { data, status, refetch } = useQuery(
    {
      queryKey: [era, read.id ?? own, args, key],
      enabled: isOn,
      meta: { of: read.of },
      gcTime: read.id ? Infinity : 0,
      async queryFn() {
        const answer = await (read.orError ?? read)(...args).catch((error) => {
          log('[LOAD]', 'Reading failed', error);
          throw error;
        });
        if (isProjectError(answer)) throw answer;
        return { answer: answer as T };
      },
      initialData() {
        const last = isOn ? read.last?.(...args) : undefined;
        return last === undefined ? undefined : { answer: last };
      },
    },
    answers,
  );
  const refresh = () => {
    if (isOn) void refetch();
  };
  const result: Loaded<T> = data
    ? { state: 'ready', data: data.answer }
    : { state: status === 'error' ? 'failed' : 'loading' };
  return { ...result, retry: refresh, refresh };
}
