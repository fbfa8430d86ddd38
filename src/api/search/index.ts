import { parseContentGroups } from '@/api/contentGroup/parser';
import type { ContentGroup } from '@/api/contentGroup/types';
import { reader } from '@/api/reader';
import { MEILISEARCH_SEARCH_LIMIT } from '@/defines';
import { search } from '@/services/search';
import { clock } from '@/utils/clock';

/** `nextPage` is null on the last page; the count is that of all pages. */
export type SearchResult = {
  collections?: { list: ContentGroup[]; totalResultsCount: number; nextPage: number | null };
};

/** The page without a number is the first; null says that there is none. Without hits there are no `collections`. */
export const searchLibrary = reader(
  '[API][Search] Error at searchLibrary:',
  {},
  async (queryString: string, collectionsNextPage?: number | null): Promise<SearchResult> => {
    if (!queryString || collectionsNextPage === null) return {};
    const page = collectionsNextPage ?? 1;
    const { hits, totalHits = 0 } = await search({
      indexUid: 'collections',
      q: queryString,
      hitsPerPage: MEILISEARCH_SEARCH_LIMIT,
      page,
      filter: `publishedAt > 0 AND publishedAt <= ${clock.now()}`,
    });
    if (!hits.length) return {};
    const groups = hits.map((hit) => ({ ...hit, id: hit?.id || hit?._firestore_id }));
    return {
      collections: {
        list: parseContentGroups(groups),
        totalResultsCount: totalHits,
        nextPage: hits.length < MEILISEARCH_SEARCH_LIMIT ? null : page + 1,
      },
    };
  },
);
