import { currentUser, onMemberChange } from '@/services/auth';
import { memberCache } from '@/services/memberStores';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseKept, textToKeep } from './keptText';
import { reader } from './reader';

/** When the device holds more records than this, those that were not read since the start are removed. */
const MOST_KEPT = 100;

/**
 * Reads the records that the member's own lists name by their ids, each once while the application runs. They are kept
 * on the device, so that such a list is complete without a connection too.
 */
export function ownRecords<T extends { id: string }, More extends unknown[]>(
  name: string,
  read: (ids: readonly string[], ...more: More) => Promise<readonly T[] | ProjectError>,
) {
  const store = memberCache(name);
  const known = new Map<string, T>();
  onMemberChange(() => known.clear());
  const keyOf = (id: string) => `${currentUser()?.uid}/${id}`;

  function keep(records: readonly T[]) {
    for (const record of records) {
      known.set(record.id, record);
      store.set(keyOf(record.id), textToKeep(record));
    }
    const keys = store.keys();
    if (records.length && keys.length > MOST_KEPT)
      keys.filter((key) => !known.has(key.slice(key.indexOf('/') + 1))).forEach(store.delete);
  }
  const find = (id: string) =>
    known.get(id) ?? (parseKept(store.getString(keyOf(id))) as T | undefined) ?? [];

  const getRecords = reader(
    `[API] ${name} error`,
    [],
    async (ids: readonly string[], ...more: More): Promise<T[] | ProjectError> => {
      const owner = currentUser()?.uid;
      const missing = ids.filter((id) => !known.has(id));
      const answer = missing.length ? await read(missing, ...more) : [];
      if (isProjectError(answer)) return answer;
      if (currentUser()?.uid === owner) keep(answer);
      return ids.flatMap((id) => known.get(id) ?? []);
    },
  );
  return Object.assign(getRecords, {
    /** Those that the device knows, without asking the backend. */
    last(ids: readonly string[]) {
      const found = ids.flatMap(find);
      return found.length ? found : undefined;
    },
  });
}
