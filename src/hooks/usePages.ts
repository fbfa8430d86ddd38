import { useEffect, useState } from 'react';

import { onReconnect } from '@/device/network/onReconnect';
import { useStore } from '@/utils/createStore';
import type { ProjectError } from '@/utils/errors';
import { createPages, type Page } from './createPages';
import { useStable } from './useStable';

/**
 * A long list for `FlatList`: `onEndReached={pages.loadMore}`. It starts anew when `key` changes and reads nothing
 * while that is undefined. `read` gets the `next` of the page before, nothing for the first one. A failed page
 * leaves what is shown, and the next `loadMore` asks for it again, as does the return of the connection.
 */
export function usePages<Item, Cursor>(
  key: string | undefined,
  read: (cursor: Cursor | undefined) => Promise<Page<Item, Cursor> | ProjectError>,
  idOf: (item: Item) => string,
) {
  const readLatest = useStable(read);
  const [held, setHeld] = useState(() => ({ key, pages: createPages(readLatest, idOf) }));
  if (held.key !== key) setHeld({ key, pages: createPages(readLatest, idOf) });
  const { pages } = held;
  const state = useStore(pages.store, (current) => current);

  useEffect(() => {
    if (key !== undefined) void pages.loadMore();
  }, [key, pages]);
  useEffect(
    () => (state.hasFailed ? onReconnect(() => void pages.loadMore()) : undefined),
    [pages, state.hasFailed],
  );

  return {
    ...state,
    /** Nothing is there yet, and it may still come. */
    isLoadingFirst: !state.items.length && state.hasMore && !state.hasFailed && key !== undefined,
    loadMore: pages.loadMore,
  };
}
