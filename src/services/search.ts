import { MEILISEARCH_BASE_URL, MEILISEARCH_SEARCH_API_KEY } from '@/defines';
import { Failure, withLimit } from './failure';

const LIMIT_MS = 15_000;

export type SearchQuery = { indexUid: string; q: string; hitsPerPage: number; page: number; filter: string };
export type SearchHits = { hits: Record<string, unknown>[]; totalHits?: number };

/** Asks the search engine for one page of one index. */
export async function search(query: SearchQuery): Promise<SearchHits> {
  const abort = new AbortController();
  try {
    return await withLimit(LIMIT_MS, ask(query, abort.signal));
  } finally {
    abort.abort();
  }
}

async function ask(query: SearchQuery, signal: AbortSignal): Promise<SearchHits> {
  const answer = await fetch(`${MEILISEARCH_BASE_URL}multi-search`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${MEILISEARCH_SEARCH_API_KEY}` },
    body: JSON.stringify({ queries: [query] }),
    signal,
  }).catch((error) => {
    throw new Failure('offline', String(error));
  });
  if (!answer.ok) throw new Failure('failed', `The search answered ${answer.status}`);
  const { results } = (await answer.json()) as { results?: (SearchHits & { indexUid: string })[] };
  const result = results?.find(({ indexUid }) => indexUid === query.indexUid);
  if (!result) throw new Failure('failed', 'The search answered without this index');
  return result;
}
