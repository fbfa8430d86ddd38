import type { PlainFields } from './fieldValues';
import { matches, type PlainDocument, type Query } from './localQuery';
import type { QueueStore } from './queue';

const parse = <T>(text: string | undefined): T | undefined => {
  try {
    return text === undefined ? undefined : JSON.parse(text);
  } catch {
    return undefined;
  }
};

/**
 * The last answers of the database, for the time without a connection. A shelf belongs to one member, or holds
 * what downloads need.
 */
export function createKeptDocuments(store: QueueStore) {
  const answerKey = (shelf: string, collection: string, { where, ids }: Query) =>
    `${shelf}?${collection}?${JSON.stringify([where, ids])}`;

  const kept = {
    /** Null: the backend said that there is no such document. Undefined: nothing is known of it. */
    get: (shelf: string, path: string) => parse<PlainFields | null>(store.getString(`${shelf}/${path}`)),
    put: (shelf: string, path: string, data: PlainFields | undefined) =>
      store.set(`${shelf}/${path}`, JSON.stringify(data ?? null)),
    /** Whether anything was read of the collection. */
    holds: (shelf: string, collection: string) =>
      store
        .keys()
        .some(
          (key) => key.startsWith(`${shelf}/${collection}/`) || key.startsWith(`${shelf}?${collection}?`),
        ),
    drop: (shelf: string, path: string) => store.delete(`${shelf}/${path}`),
    list(shelf: string, collection: string): PlainDocument[] {
      const start = `${shelf}/${collection}/`;
      const keys = store
        .keys()
        .filter((key) => key.startsWith(start) && !key.slice(start.length).includes('/'));
      return keys.flatMap((key) => {
        const data = parse<PlainFields | null>(store.getString(key));
        return data ? [{ id: key.slice(start.length), data }] : [];
      });
    },
    /** Notes that this query was answered, and how many of its documents are not on the shelf. */
    putAnswer: (shelf: string, collection: string, query: Query, elsewhere: number) =>
      store.set(answerKey(shelf, collection, query), String(elsewhere)),
    elsewhere: (shelf: string, collection: string, query: Query) =>
      parse<number>(store.getString(answerKey(shelf, collection, query))),
    putResults(shelf: string, collection: string, query: Query, found: readonly PlainDocument[]) {
      if (!query.limit) {
        const ids = new Set(found.map(({ id }) => id));
        for (const each of kept.list(shelf, collection))
          if (!ids.has(each.id) && matches(query, each)) kept.drop(shelf, `${collection}/${each.id}`);
      }
      for (const { id, data } of found) kept.put(shelf, `${collection}/${id}`, data);
      kept.putAnswer(shelf, collection, query, 0);
    },
  };
  return kept;
}
