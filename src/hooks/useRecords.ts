import type { Reader } from '@/api/reader';
import { useLoad } from './useLoad';

/** What a list names, by id. Some may be known already; the rest is on its way, or could not be read. */
export function useRecords<T extends { id: string }, More extends unknown[]>(
  read: Reader<[readonly string[], ...More], T[]>,
  ids: readonly string[],
  ...more: More
) {
  const { data = [], reading, retry } = useLoad(ids.length > 0 || undefined, read, ids, ...more);
  const records = new Map(data.map((record) => [record.id, record]));
  const isMissing = ids.some((id) => !records.has(id));
  return {
    records,
    isLoading: isMissing && reading === 'loading',
    hasFailed: isMissing && reading === 'failed',
    retry,
  };
}
