import { queryDocuments, type Query, type StoredDocument, type WriteAnswer } from '@/services/documents';
import { getProjectErrorFromRawError, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { changed, type Subject } from './changes';

/** One record of a document: its fields and its id. An id stored inside wins. */
export const parseContent = (document?: StoredDocument): Record<string, unknown> =>
  document ? { id: document.id, ...document.data } : {};

export const parseContents = (documents: StoredDocument[] = []) => documents.map(parseContent);

/** An "in" filter takes ten values, so longer lists go out as several queries at once. */
const IN_LIMIT = 10;

export async function inTens<T, R>(values: readonly T[], ask: (ten: T[]) => Promise<R[]>): Promise<R[]> {
  const tens: T[][] = [];
  for (let at = 0; at < values.length; at += IN_LIMIT) tens.push(values.slice(at, at + IN_LIMIT));
  return (await Promise.all(tens.map(ask))).flat();
}

export const getRecordsByIds = async (collection: string, ids: readonly string[], query: Query = {}) =>
  parseContents(await inTens(ids, (ten) => queryDocuments(collection, { ...query, ids: ten })));

/** The records in the order of the ids; missing ones are left out, repeated ones come again. */
export function inOrderOf<T extends { id?: unknown }>(ids: readonly string[], records: readonly T[]): T[] {
  const byId = new Map(records.map((record) => [record.id, record]));
  return ids.map((id) => byId.get(id)).filter((record) => record !== undefined);
}

/**
 * What became of a write: nothing when it is stored, or waits on the device until there is a connection; an error
 * when it was refused. `message` goes to the log then. Open screens hear which `subjects` it changed.
 */
export async function written(
  message: string,
  write: () => Promise<WriteAnswer | ProjectError>,
  ...subjects: Subject[]
): Promise<ProjectError | undefined> {
  try {
    const answer = await write();
    if (isProjectError(answer)) return answer;
    if (answer.outcome === 'refused') throw answer.failure;
    if (subjects.length) changed(...subjects);
    return undefined;
  } catch (error) {
    log(message, error);
    return getProjectErrorFromRawError(error);
  }
}
