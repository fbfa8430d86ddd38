import { clock } from '@/utils/clock';

/**
 * The values of documents as plain JSON, so that they can wait on the device. What JSON has no form for, such as a
 * time, is a record with one marked member: `{ '@time': … }`.
 */
export type Plain = null | boolean | number | string | Plain[] | { [name: string]: Plain };
export type PlainFields = { [name: string]: Plain };

/** What callers write. A `Date` is stored as a database timestamp; members that are undefined are left out. */
export type Fields = { [name: string]: unknown };

export const TIME = '@time';
export const UNION = '@union';
export const DROP = '@drop';
export const NOW = '@now';

/** A moment as the database stores it. */
export class DatabaseTime {
  constructor(
    readonly seconds: number,
    readonly nanoseconds: number,
  ) {}
  toMillis() {
    return this.seconds * 1000 + Math.floor(this.nanoseconds / 1_000_000);
  }
}

/** Adds the values that a list doesn't hold yet. */
export const union = (values: readonly unknown[]): unknown => ({ [UNION]: toPlain(values) });
/** Removes the field. */
export const dropField = (): unknown => ({ [DROP]: true });
/** The moment at which the backend stores the write. */
export const serverTime = (): unknown => ({ [NOW]: true });

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const marked = (value: unknown, mark: string) => isRecord(value) && mark in value;
export const isMark = (value: unknown) => [TIME, UNION, DROP, NOW].some((mark) => marked(value, mark));
/** Whether the value takes the place of whatever was there before. */
export const replaces = (value: unknown) => !marked(value, UNION);

const plainTime = (seconds: number, nanoseconds: number): Plain => ({ [TIME]: [seconds, nanoseconds] });
function plainDate(date: Date) {
  const seconds = Math.floor(date.getTime() / 1000);
  return plainTime(seconds, (date.getTime() - seconds * 1000) * 1_000_000);
}

export function toPlain(value: unknown): Plain {
  if (value instanceof Date) return plainDate(value);
  if (value instanceof DatabaseTime) return plainTime(value.seconds, value.nanoseconds);
  if (Array.isArray(value)) return value.map((item) => toPlain(item ?? null));
  if (isRecord(value)) return toPlainFields(value);
  return value as Plain;
}

export function toPlainFields(fields: Fields): PlainFields {
  const present = Object.entries(fields).filter(([, value]) => value !== undefined);
  return Object.fromEntries(present.map(([name, value]) => [name, toPlain(value)]));
}

/** As the application reads it. */
export function fromPlain(value: Plain): unknown {
  if (Array.isArray(value)) return value.map(fromPlain);
  if (!isRecord(value)) return value;
  if (TIME in value) return new DatabaseTime(...(value[TIME] as [number, number]));
  return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, fromPlain(each)]));
}

/** What a field holds once this value was written over `before`; undefined when it is gone. */
function written(value: Plain, before?: Plain): Plain | undefined {
  if (marked(value, DROP)) return undefined;
  if (marked(value, NOW)) return toPlain(clock.date());
  if (marked(value, UNION)) {
    const held = Array.isArray(before) ? before : [];
    const known = new Set(held.map((item) => JSON.stringify(item)));
    return [
      ...held,
      ...(value as { [UNION]: Plain[] })[UNION].filter((item) => !known.has(JSON.stringify(item))),
    ];
  }
  return isRecord(value) && !isMark(value) ? mergeFields({}, value as PlainFields) : value;
}

function putField(fields: PlainFields, name: string, value: Plain | undefined): PlainFields {
  const { [name]: _before, ...others } = fields;
  return value === undefined ? others : { ...others, [name]: value };
}

export function mergeFields(before: PlainFields, changes: PlainFields): PlainFields {
  return Object.entries(changes).reduce((fields, [name, value]) => {
    const held = fields[name];
    const deeper = isRecord(value) && !isMark(value) && Object.keys(value).length > 0;
    if (!deeper) return putField(fields, name, written(value, held));
    const inner = isRecord(held) && !isMark(held) ? (held as PlainFields) : {};
    return putField(fields, name, mergeFields(inner, value as PlainFields));
  }, before);
}

/** Replaces the value at a field path, whose parts are separated by dots. */
export function updateField(before: PlainFields, path: string, value: Plain): PlainFields {
  const [name, ...rest] = path.split('.');
  const held = before[name];
  if (!rest.length) return putField(before, name, written(value, held));
  const inner = isRecord(held) && !isMark(held) ? (held as PlainFields) : {};
  return putField(before, name, updateField(inner, rest.join('.'), value));
}
