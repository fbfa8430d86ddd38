/*
 * Turns what is typed into a paged search of the library. A text passes two gates: it must have at
 * least three characters, and it must rest for 350 ms before it becomes `asked`. Only then does
 * `usePages` get it as its key and read pages through `readPage`. The loading state covers the
 * wait as well, so the screen doesn't show an empty result for a text that was not asked yet.
 */
import { useEffect, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { searchLibrary } from '@/api/search';
import { usePages } from '@/hooks/usePages';
import { isProjectError } from '@/utils/errors';

const SHORTEST = 3;
const QUIET_MS = 350;

const idOf = ({ id }: ContentGroup) => id;

type Options = {
  /** Only groups that a mentor stands behind. */
  onlyExperts?: boolean;
};

/** What stands behind a tab's search bar: the query, and the groups found for it, page by page. */
export function useLibrarySearch({ onlyExperts = false }: Options = {}) {
  const [searchQuery, onChangeText] = useState('');
  const [isSearchScreenOpen, setIsSearchScreenOpen] = useState(false);
  const [asked, setAsked] = useState('');

  const isWanted = searchQuery.length >= SHORTEST;
  useEffect(() => {
    // `asked` keeps its old value for a short text; `isWanted` makes sure that it has no effect.
    if (!isWanted) return undefined;
    const timer = setTimeout(() => setAsked(searchQuery), QUIET_MS);
    return () => clearTimeout(timer);
  }, [isWanted, searchQuery]);

  // An error is returned, not thrown, for `usePages` to tell from a page. The experts' filter runs
  // after the reading, so a page can be empty and still have a next one.
  async function readPage(page?: number) {
    const answer = await searchLibrary.orError(searchQuery, page);
    if (isProjectError(answer)) return answer;
    const { list = [], nextPage } = answer.collections ?? {};
    return {
      items: onlyExperts ? list.filter(({ authorId }) => authorId) : list,
      next: nextPage ?? undefined,
    };
  }
  // False from the first changed letter on: after 'calm', typing 'calms' drops the key at once,
  // and going back to 'calm' within the pause restores it without a new wait.
  const isAsked = isWanted && asked === searchQuery;
  const pages = usePages(isAsked ? searchQuery : undefined, readPage, idOf);

  return {
    searchQuery,
    onChangeText,
    isSearchScreenOpen,
    setIsSearchScreenOpen,
    isLoadingData: isWanted && (!isAsked || pages.isLoading || pages.isLoadingFirst),
    results: {
      list: pages.items,
      /** Everything was looked through, and there is nothing. */
      isEmpty: isAsked && !pages.hasMore && !pages.items.length,
      hasMore: pages.hasMore,
      hasFailed: pages.hasFailed,
      onFetchMore: pages.loadMore,
    },
  };
}

export type LibrarySearch = ReturnType<typeof useLibrarySearch>;
