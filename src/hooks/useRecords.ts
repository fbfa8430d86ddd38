import type { Reader } from '@/api/reader';
import { useLoad } from './useLoad';

/** What a list names, by id. Some may be known already; the rest is on its way, or could not be read. */
export function useRecords<T extends { id: string }, Receiver>(
  read: Reader<[readonly string[], Receiver?], T[]>,
  ids: readonly string[],
  receive?: Receiver,
) {
  const { data = [], reading, retry } = useLoad(ids.length > 0 || undefined, read, ids, receive);
  const records = new Map(data.map((record) => [record.id, record]));
  const isMissing = ids.some((id) => !records.has(id));
  return {
    records,
    isLoading: isMissing && reading === 'loading',
    hasFailed: isMissing && reading === 'failed',
    retry,
  };
}
