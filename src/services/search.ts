/*
 * Asks the search engine for one page of one index. Whatever goes wrong, from the connection to an
 * unreadable answer, passes through toFailure() before it reaches the caller.
 */
import { MEILISEARCH_BASE_URL, MEILISEARCH_SEARCH_API_KEY } from '@/defines';
import { Failure, toFailure, withLimit } from './failure';

export type SearchQuery = { indexUid: string; q: string; page: number; hitsPerPage: number; filter?: string };

/** `totalHits` counts all pages. */

export type SearchPage = { hits: Record<string, any>[]; totalHits?: number };

const LIMIT = 15_000;

/** One page of the search engine's answer. Throws a `Failure`. */
export async function search(query: SearchQuery): Promise<SearchPage> {
  async function send() {
    const answer = await fetch(`${MEILISEARCH_BASE_URL}multi-search`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${MEILISEARCH_SEARCH_API_KEY}` },
      body: JSON.stringify({ queries: [query] }),
    }).catch((error) => {
      // No answer at all counts as offline; an answer with an error status, below, as failed.
      throw new Failure('offline', String(error?.message));
    });
    if (!answer.ok) throw new Failure('failed', `The search engine answered ${answer.status}`);
    const { results } = (await answer.json()) as { results: (SearchPage & { indexUid: string })[] };
    // An answer without this index gives an empty page with no totalHits.
    return results.find(({ indexUid }) => indexUid === query.indexUid) ?? { hits: [] };
  }
  try {
    // The limit covers reading the body too, since send() ends only after that.
    return await withLimit(LIMIT, send());
  } catch (error) {
    throw toFailure(error);
  }
}
