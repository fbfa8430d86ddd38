/** A member whose answer got lost sends the same thing again. It is made once. */
import { invalid } from './args';
import { joined, type Row, type Table } from './tables';

type Sent = { sentId?: string };

/**
 * The id that a member's device has given to a new record. It is stored with the member's id, so that two members' ids
 * can't be the same.
 */
export function sentIdOf(me: string, value: unknown) {
  if (value === undefined || value === null) return undefined;
  if (typeof value !== 'string' || !value || value.length > 64) throw invalid('A sent id is a short text');
  return joined(me, value);
}

/** What an earlier try has made. */
export const madeBefore = <T extends Sent>(table: Table<T>, sentId?: string): Row<T> | undefined =>
  sentId === undefined ? undefined : table.by('sentId', sentId)[0];
