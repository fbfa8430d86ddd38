import { useId } from 'react';
import { useQuery } from '@tanstack/react-query';

import { answers, isSomebodyHere, members, questionTo } from '@/api/answers';
import type { Reader } from '@/api/reader';
import { useStore } from '@/utils/createStore';
import type { ProjectError } from '@/utils/errors';

export type Loaded<T> = { state: 'loading' } | { state: 'ready'; data: T } | { state: 'failed' };

export type Load<T> = Loaded<T> & {
  data?: T;
  /** The state of the newest request. `data` may still hold an older answer. */
  reading: Loaded<T>['state'];
  /** Reads anew. What is shown stays until the new answer is there, and when none comes. */
  retry: () => void;
};

type Key = string | number | boolean | null | undefined;

/**
 * Shows a reader's answer: `useLoad(profileId, getNotes, lessonId)`. Nothing is read while `key` is undefined. Screens
 * that ask for the same share one answer: they open on what is held while a new one is on its way.
 *
 * A function made of several calls gives its data, or fails by a `ProjectError` or a thrown error. Its answer is the
 * screen's own, and is read anew when `key` changes.
 *
 * What failed is read again once there is a connection.
 */
export function useLoad<A extends unknown[], T>(key: Key, read: Reader<A, T, unknown>, ...args: A): Load<T>;
export function useLoad<T>(key: Key, read: () => Promise<T | ProjectError>): Load<T>;
export function useLoad<A extends unknown[], T>(
  key: Key,
  read: Reader<A, T, unknown> | (() => Promise<T | ProjectError>),
  ...args: A
): Load<T> {
  const own = useId();
  const left = useStore(members, (state) => state.left);
  const isOn = key !== undefined;
  const question =
    'ask' in read
      ? questionTo(read, args, left)
      : questionTo<unknown[], T>({ id: own, ask: () => read(), options: { isPassing: true } }, [key], left);
  const query = useQuery({ ...question, enabled: isOn && isSomebodyHere(left) }, answers);
  const { data: held, status, refetch } = query;

  let reading: Loaded<T>['state'] = 'loading';
  if (isOn && held?.until !== undefined && status !== 'error') reading = 'ready';
  // `isFetching` is read only after a failure: React Query draws a screen anew for each member that was read.
  else if (isOn && status === 'error' && !query.isFetching) reading = 'failed';
  const result =
    isOn && held
      ? { state: 'ready' as const, data: held.answer }
      : { state: reading as 'loading' | 'failed' };
  return {
    ...result,
    reading,
    retry: () => {
      if (isOn) void refetch({ cancelRefetch: false });
    },
  };
}
