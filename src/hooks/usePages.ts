import { useId } from 'react';
import { useInfiniteQuery, type InfiniteData } from '@tanstack/react-query';

import { answers, members } from '@/api/answers';
import { useStore } from '@/utils/createStore';
import { isProjectError, type ProjectError } from '@/utils/errors';

/** One page of a longer list, and where the next one begins. */
export type Page<Item, Cursor> = {
  items: readonly Item[];
  /** Left out after the last page. */
  next?: Cursor;
};

/**
 * A long list for `FlatList`: `onEndReached={pages.loadMore}`. It starts anew when `key` changes and reads nothing
 * while that is undefined. `read` gets the `next` of the page before, nothing for the first one. Each item stands
 * once. A failed page leaves what is shown, and the next `loadMore` asks for it again, as does the return of the
 * connection.
 */
export function usePages<Item, Cursor>(
  key: string | undefined,
  read: (cursor: Cursor | undefined) => Promise<Page<Item, Cursor> | ProjectError>,
  idOf: (item: Item) => string,
) {
  const own = useId();
  const left = useStore(members, (state) => state.left);
  const queryKey = [left, own, key];
  const { data, isFetching, isError, hasNextPage, refetch, fetchNextPage } = useInfiniteQuery(
    {
      queryKey,
      enabled: key !== undefined,
      gcTime: 0,
      initialPageParam: undefined as unknown,
      async queryFn({ pageParam }): Promise<Page<Item, Cursor>> {
        let from = pageParam as Cursor | undefined;
        const held = answers.getQueryData<InfiniteData<Page<Item, Cursor>>>(queryKey);
        const known = new Set(held?.pages.flatMap(({ items }) => items.map(idOf)));
        while (true) {
          const page = await read(from);
          if (isProjectError(page)) throw page;
          const items = page.items.filter((item) => !known.has(idOf(item)) && known.add(idOf(item)));
          // When a page gives its own beginning as the next one, the list has ended.
          const next = JSON.stringify(page.next) === JSON.stringify(from) ? undefined : page.next;
          // A page without new items is passed over: the list would not grow, and so the member could not scroll on to
          // ask for the next one.
          if (items.length || next === undefined) return { items, next };
          from = next;
        }
      },
      getNextPageParam: ({ next }) => next,
    },
    answers,
  );
  const items = data?.pages.flatMap((page) => page.items) ?? [];
  const hasMore = !data || hasNextPage;

  return {
    items,
    isLoading: isFetching,
    /** The last request failed, and the next one asks for the same page. */
    hasFailed: isError,
    hasMore,
    /** Nothing is there yet, and it may still come. */
    isLoadingFirst: !items.length && hasMore && !isError && key !== undefined,
    /** Does nothing while a page is already on its way. */
    async loadMore() {
      if (key === undefined || !hasMore) return;
      await (data ? fetchNextPage : refetch)({ cancelRefetch: false });
    },
  };
}
