import { createStore } from '@/utils/createStore';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** One page of a longer list, and where the next one begins. */
export type Page<Item, Cursor> = {
  items: readonly Item[];
  /** Left out after the last page. */
  next?: Cursor;
};

export type PagesState<Item> = {
  items: readonly Item[];
  isLoading: boolean;
  /** The last request failed, and the next one asks for the same page. */
  hasFailed: boolean;
  hasMore: boolean;
};

/** A list read page by page: one request at a time, and each item once. */
export function createPages<Item, Cursor>(
  read: (cursor: Cursor | undefined) => Promise<Page<Item, Cursor> | ProjectError>,
  idOf: (item: Item) => string,
) {
  const store = createStore<PagesState<Item>>({
    items: [],
    isLoading: false,
    hasFailed: false,
    hasMore: true,
  });
  let cursor: Cursor | undefined;

  async function readPage(): Promise<Partial<PagesState<Item>>> {
    const page = await read(cursor);
    if (isProjectError(page)) return { hasFailed: true };
    const isElsewhere = JSON.stringify(page.next) !== JSON.stringify(cursor);
    cursor = page.next;
    const { items } = store.get();
    const known = new Set(items.map(idOf));
    const fresh = page.items.filter((item) => !known.has(idOf(item)) && known.add(idOf(item)));
    const hasMore = cursor !== undefined && isElsewhere;
    // Nobody scrolls to the end of a list that has not grown.
    return !fresh.length && hasMore ? readPage() : { items: [...items, ...fresh], hasMore };
  }

  async function loadMore() {
    const { isLoading, hasMore } = store.get();
    if (isLoading || !hasMore) return;
    store.set({ isLoading: true, hasFailed: false });
    const change = await readPage().catch((error) => {
      log('[LOAD]', 'Reading a page failed', error);
      return { hasFailed: true };
    });
    store.set({ ...change, isLoading: false });
  }

  return { store, loadMore };
}
