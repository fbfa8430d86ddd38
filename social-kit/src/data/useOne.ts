import { useSyncExternalStore } from 'react';

import { liveQuery, type Live, type OpenOne } from './liveQuery';

export type LiveOne<T> = Pick<Live<T>, 'state' | 'data'> & { retry: () => void };

const nothing = { state: 'loading', data: undefined } as const;
const none = { get: () => nothing, subscribe: () => () => {}, retry: () => {} };

/**
 * One record, as it is now and after every change: `useOne(PostRepository.getPost, postId)`. Equal questions share
 * one query. Without `args` nothing is asked.
 */
export function useOne<Args, T>(open: OpenOne<Args, T>, args: Args | undefined): LiveOne<T> {
  const query = args === undefined ? none : liveQuery<Args, T>(open, args);
  const { state, data } = useSyncExternalStore<Pick<Live<T>, 'state' | 'data'>>(
    query.subscribe,
    query.get,
    query.get,
  );
  return { state, data, retry: query.retry };
}
