import { useSyncExternalStore } from 'react';

import { liveQuery, type Live, type OpenMany } from './liveQuery';

export type LiveMany<T> = Live<T[]> & {
  /** For the list's end. Does nothing while a page is on its way, and after the last one. */
  loadMore: () => void;
  retry: () => void;
};

const nothing = { state: 'loading', data: undefined, hasNextPage: false, isLoadingMore: false } as const;
const none = { get: () => nothing, subscribe: () => () => {}, loadMore: () => {}, retry: () => {} };

/**
 * A list with all its pages so far, as it is now and after every change:
 * `useMany(CommentRepository.getComments, { referenceType: 'post', referenceId: postId })`. Equal questions share
 * one query. Without `args` nothing is asked.
 */
export function useMany<Args, T>(open: OpenMany<Args, T>, args: Args | undefined): LiveMany<T> {
  const query = args === undefined ? none : liveQuery<Args, T[]>(open, args);
  const live = useSyncExternalStore<Live<T[]>>(query.subscribe, query.get, query.get);
  return { ...live, loadMore: query.loadMore, retry: query.retry };
}
