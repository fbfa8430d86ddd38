/** The database's values: how they travel, how they compare, and how their members are named. */
import { HttpError } from './http';
import type { Fields, Value } from './store';

export type WireValue = Record<string, any>;

/**
 * Returns the error instead of throwing it: with `throw` at the call, TypeScript knows that the
 * code after it is not reached.
 */
const refuse = (message: string) => new HttpError(400, message, 'INVALID_ARGUMENT');

/** Records and lists of the protocol; what is left out is empty. */
export function wireRecord(value: unknown): Record<string, any> {
  if (value === undefined || value === null) return {};
  if (typeof value !== 'object' || Array.isArray(value)) throw refuse('A record is needed');
  return value;
}
export function wireList(value: unknown): unknown[] {
  if (value === undefined || value === null) return [];
  if (!Array.isArray(value)) throw refuse('A list is needed');
  return value;
}
export const wireRecords = (value: unknown) => wireList(value).map(wireRecord);

/** Stored values must stay readable, so a value that isn't understood as a whole is refused. */
function checked<T>(value: T, isRight: boolean): T {
  if (!isRight) throw refuse('This value cannot be read');
  return value;
}

/**
 * A wire value is a record whose first member names its kind, such as `{ integerValue: '42' }`. An
 * empty or absent one has no kind and ends in the refusal below.
 */
export function fromWire(given: unknown): Value {
  const value = wireRecord(given);
  const [kind] = Object.keys(value);
  const content = value[kind];
  switch (kind) {
    case 'nullValue':
      return null;
    case 'booleanValue':
      return checked(content, typeof content === 'boolean');
    case 'stringValue':
      return checked(content, typeof content === 'string');
    case 'integerValue':
    case 'doubleValue':
      // `Number` makes 0 of both null and an empty text, so these are excluded by name. Both kinds
      // become a plain number: a `doubleValue` of 3 later leaves as `integerValue` "3".
      return checked(Number(content), content !== null && content !== '' && Number.isFinite(Number(content)));
    case 'timestampValue': {
      // `new Date(null)` would be a valid moment in 1970, so the content must be a text as well as
      // a readable date.
      const time = new Date(content);
      return checked(time, typeof content === 'string' && !Number.isNaN(time.getTime()));
    }
    case 'arrayValue':
      return wireList(wireRecord(content).values).map(fromWire);
    case 'mapValue':
      return fieldsFromWire(wireRecord(content).fields);
    case 'referenceValue':
      // Only the path within the database is kept:
      // `projects/kelo/databases/(default)/documents/notes/a` becomes `notes/a`. It is an ordinary
      // string from then on and travels back as a `stringValue`.
      return String(content).split('/documents/')[1] ?? '';
    default:
      throw refuse(`Values of the kind ${kind} are not kept here`);
  }
}

export const fieldsFromWire = (fields: unknown): Fields =>
  Object.fromEntries(Object.entries(wireRecord(fields)).map(([name, value]) => [name, fromWire(value)]));

function toWire(value: Value): WireValue {
  if (value === null) return { nullValue: null };
  if (typeof value === 'boolean') return { booleanValue: value };
  if (typeof value === 'string') return { stringValue: value };
  if (typeof value === 'number')
    return Number.isSafeInteger(value) ? { integerValue: String(value) } : { doubleValue: value };
  if (value instanceof Date) return { timestampValue: value.toISOString() };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(toWire) } };
  return { mapValue: { fields: fieldsToWire(value as Fields) } };
}

export const fieldsToWire = (fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) => (value === undefined ? [] : [[name, toWire(value)]])),
  );

/** Values of different kinds stand in this order. */
function rank(value: Value) {
  if (value === null) return 0;
  if (typeof value === 'boolean') return 1;
  if (typeof value === 'number') return 2;
  if (value instanceof Date) return 3;
  if (typeof value === 'string') return 4;
  return Array.isArray(value) ? 5 : 6;
}

const byOrder = <T extends string | number | boolean>(a: T, b: T) => (a < b ? -1 : a > b ? 1 : 0);

/**
 * The kind decides first, so any number stands before any text. Within one kind, the result is
 * negative, zero or positive, as `sort` expects.
 */
export function compare(a: Value, b: Value): number {
  const kinds = rank(a) - rank(b);
  if (kinds || a === null || b === null) return kinds;
  if (a instanceof Date && b instanceof Date) return byOrder(a.getTime(), b.getTime());
  if (Array.isArray(a) && Array.isArray(b)) {
    // Finds the first place where `b` has ended or the items differ. `[1, 2]` against `[1, 3]` is
    // decided at index 1; against `[1]`, the longer list comes later. If there is no such place,
    // `a` equals the beginning of `b` and the lengths decide.
    const difference = a.findIndex((item, index) => index >= b.length || compare(item, b[index]));
    if (difference < 0) return a.length - b.length;
    return difference >= b.length ? 1 : compare(a[difference], b[difference]);
  }
  if (typeof a === 'object') {
    // Records are compared as lists of name and value pairs sorted by name, so the order in which
    // members were written makes no difference.
    const sorted = (fields: Value) =>
      Object.entries(fields as Fields).sort(([x], [y]) => byOrder(x, y)) as Value[];
    return compare(sorted(a), sorted(b));
  }
  return byOrder(a as string, b as string);
}

/**
 * A missing value equals only another missing one, not null.
 */
export const equal = (a: Value | undefined, b: Value | undefined) =>
  a === undefined || b === undefined ? a === b : compare(a, b) === 0;

/** Names are split at dots; those with other signs than letters, digits and _ come in backticks. */
export function fieldPath(text: unknown): string[] {
  // Dots inside backticks do not split: a.`b.c` gives the names `a` and `b.c`. The backticks and
  // the escaping backslashes are removed afterwards.
  const parts = (typeof text === 'string' && text.match(/`(?:[^`\\]|\\.)*`|[^.`]+/g)) || [];
  const names = parts.map((part) =>
    part.startsWith('`') ? part.slice(1, -1).replace(/\\(.)/g, '$1') : part,
  );
  if (!names.length || names.includes('__proto__')) throw refuse(`Not the name of a field: ${text}`);
  return names;
}

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date);

export function valueAt(fields: Fields, path: readonly string[]): Value | undefined {
  let value: Value | undefined = fields;
  for (const name of path) {
    // Only own members count, so a name like `constructor` does not find what objects inherit. A
    // path that leads through a list, a date or a plain value finds nothing.
    if (!isFields(value) || !Object.hasOwn(value, name)) return undefined;
    value = value[name];
  }
  return value;
}

/** A copy with the value set, or dropped when it is undefined. */
export function withValue(
  fields: Fields,
  [name, ...rest]: readonly string[],
  value: Value | undefined,
): Fields {
  // Stored records are frozen, so each level on the path is copied and the rest is shared. Setting
  // `a.c` to 2 in `{ a: { b: 1 } }` gives `{ a: { b: 1, c: 2 } }`.
  if (!rest.length) {
    const { [name]: _, ...others } = fields;
    return value === undefined ? others : { ...fields, [name]: value };
  }
  const inner = Object.hasOwn(fields, name) ? fields[name] : undefined;
  // Dropping something beneath a member that is no record changes nothing; without this line it
  // would leave an empty record there. Setting, in contrast, replaces such a member: `a.b` set to
  // 1 in `{ a: 5 }` gives `{ a: { b: 1 } }`.
  if (value === undefined && !isFields(inner)) return fields;
  return { ...fields, [name]: withValue(isFields(inner) ? inner : {}, rest, value) };
}
