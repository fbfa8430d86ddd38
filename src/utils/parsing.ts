/** What the parsers of every record share. */
import { clock } from './clock';
import {
  getProjectErrorForCode,
  getProjectErrorFromRawError,
  isProjectError,
  type ProjectError,
} from './errors';
import { log } from './log';
import {
  isRecord,
  validateRecord,
  validateRecordObject,
  withoutBroken,
  type RecordSchema,
} from './validation';

/** Checks one raw record and makes the application's own of it, or gives an error. */
export function recordParser<Raw, T>(
  name: string,
  kind: string,
  schema: RecordSchema,
  process: (raw: Raw) => T,
) {
  return (raw: unknown): T | ProjectError => {
    try {
      return validateRecord(schema, raw) ? process(raw as Raw) : getProjectErrorForCode('genericTryAgain');
    } catch (error) {
      log('[PARSER]', `${name} Error parsing ${kind} (${isRecord(raw) ? raw.id : raw}):`, error);
      return getProjectErrorFromRawError(error);
    }
  };
}

/** Parses each item in order and leaves out the invalid ones; anything but a list gives an empty list. */
export const parseList = <T extends object>(list: unknown, parse: (raw: unknown) => T | ProjectError): T[] =>
  Array.isArray(list) ? list.map(parse).filter((item): item is T => !isProjectError(item)) : [];

/**
 * Makes a reader for a list of records. A record that breaks a rule of `needed` is left out of the list. A member that
 * breaks its rule in `rest` is left out of its record.
 */
export const recordsReader =
  <T extends object>(needed: RecordSchema, rest: RecordSchema = {}) =>
  (list: unknown): T[] =>
    (Array.isArray(list) ? list : [])
      .filter((record) => validateRecordObject(needed, record))
      .map((record) => withoutBroken(rest, record));

/** The current time stands in for a missing or zero value. */
export const parseDateFromServer = (value?: number | string | null) =>
  value ? new Date(value) : clock.date();

/** The document store refuses absent members: they are left out at every depth, while null stays. */
export function removeUndefinedFields<T extends object>(record: T): T {
  const present = Object.entries(record).filter(([, value]) => value !== undefined);
  return Object.fromEntries(
    present.map(([name, value]) => [name, isPlain(value) ? removeUndefinedFields(value) : value]),
  ) as T;
}

export const removeUndefinedFieldsFromArray = <T extends object>(list: T[]) =>
  list.map(removeUndefinedFields);

// Dates and database values are records too, but must stay what they are.
const isPlain = (value: unknown): value is object =>
  isRecord(value) && Object.getPrototypeOf(value) === Object.prototype;

const LAST = 1000;
/** Records without a place of their own come last. */
export const sortIndexOf = (value: unknown) => (Number.isInteger(value) ? (value as number) : LAST);
export const bySortIndex = (one: { sortIndex: number }, other: { sortIndex: number }) =>
  one.sortIndex - other.sortIndex;
