import {
  isMark,
  isRecord,
  mergeFields,
  replaces,
  updateField,
  type Plain,
  type PlainFields,
} from './fieldValues';
import { followJoin, isJoin, isNextJoin, settleJoin } from './joins';

/**
 * One write as it waits on the device. Sending it twice changes nothing: ids are made beforehand, and there are
 * no counters.
 */
export type Write = WriteOptions &
  (
    { kind: 'set' | 'merge' | 'update'; path: string; fields: PlainFields } | { kind: 'delete'; path: string }
  );

export type WriteOptions = {
  /** Nobody asked for this write, so nobody is told when it is refused later. */
  quiet?: boolean;
  /** Isn't sent. If the write is refused, this tells what it was about: the device may have forgotten it by then. */
  about?: PlainFields;
};

type FieldsWrite = Write & { fields: PlainFields };
type Change = (value: Plain, path: string) => Plain;

const inside = '\u0000';

function changeInside(fields: PlainFields, change: Change, above = ''): PlainFields {
  const changed = Object.entries(fields).map(([name, value]) => {
    const isInner = isRecord(value) && !isMark(value) && !isJoin(value) && Object.keys(value).length > 0;
    const path = above + name;
    return [name, isInner ? changeInside(value as PlainFields, change, path + inside) : change(value, path)];
  });
  return Object.fromEntries(changed);
}

/**
 * The write's fields, each value changed. A merge reaches into records, an update replaces them. A join may stand for
 * the whole document: then it has no path.
 */
function changeValues({ kind, fields }: FieldsWrite, change: Change): PlainFields {
  if (isJoin(fields)) return change(fields, '') as PlainFields;
  if (kind !== 'update') return changeInside(fields, change);
  return Object.fromEntries(
    Object.entries(fields).map(([path, value]) => [path, change(value, path.split('.').join(inside))]),
  );
}

function valuesOf(write: FieldsWrite) {
  const values = new Map<string, Plain>();
  changeValues(write, (value, path) => {
    values.set(path, value);
    return value;
  });
  return values;
}

/** Whether the stored document has to be read before this write can be sent. */
export const hasJoins = (write: Write) =>
  write.kind !== 'delete' && [...valuesOf(write).values()].some(isJoin);

const valueAt = (document: PlainFields, path: string) =>
  (path ? path.split(inside) : []).reduce<Plain | undefined>(
    (value, name) => (isRecord(value) ? (value as PlainFields)[name] : undefined),
    document,
  );

/** The fields as they are to be stored in a document that stands like this. */
export const settleJoins = (write: FieldsWrite, document: PlainFields) =>
  changeValues(write, (value, path) => (isJoin(value) ? settleJoin(value, valueAt(document, path)) : value));

/** The document as it stands once the write has arrived; undefined when there is none. */
export function applyWrite(before: PlainFields | undefined, write: Write): PlainFields | undefined {
  switch (write.kind) {
    case 'delete':
      return undefined;
    case 'set':
      return mergeFields({}, write.fields);
    case 'merge':
      return mergeFields(before ?? {}, settleJoins(write, before ?? {}));
    case 'update':
      return (
        before &&
        Object.entries(settleJoins(write, before)).reduce(
          (fields, [path, value]) => updateField(fields, path, value),
          before,
        )
      );
  }
}

/** Whether nothing of the older write is left once the newer one has arrived. */
export function supersedes(newer: Write, older: Write): boolean {
  if (newer.path !== older.path) return false;
  if (newer.kind === 'delete' || newer.kind === 'set') return true;
  if (older.kind === 'delete' || older.kind === 'set') return false;
  // The merge may have to create the document first: an update of a missing document is refused.
  if (older.kind === 'merge' && newer.kind === 'update') return false;
  const given = [...valuesOf(newer)].filter(([, value]) => replaces(value));
  return [...valuesOf(older)].every(([path, value]) =>
    given.some(([above, next]) =>
      isJoin(next)
        ? path === above && isJoin(value) && isNextJoin(value, next)
        : path === above || path.startsWith(above + inside),
    ),
  );
}

/** The newer write once it has taken the older one's place. */
export function follow(newer: Write, older: Write): Write {
  // Quiet only if both were: a member who has made one of the two writes has to learn when it is refused.
  const quiet = newer.quiet && older.quiet;
  if (newer.kind === 'delete' || newer.kind === 'set' || older.kind === 'delete') return { ...newer, quiet };
  const held = valuesOf(older);
  const fields = changeValues(newer, (value, path) => {
    const before = held.get(path);
    return isJoin(value) && isJoin(before) ? followJoin(before, value) : value;
  });
  return { ...newer, quiet, fields };
}
