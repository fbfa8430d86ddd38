import { isMark, mergeFields, replaces, updateField, type Plain, type PlainFields } from './fieldValues';
import { followJoin, isJoin, settleJoins } from './joins';

/**
 * One write as it waits on the device. Sending it twice changes nothing: ids are made beforehand, and there are
 * no counters.
 */
export type Write = WriteOptions &
  (
    { kind: 'set' | 'merge' | 'update'; path: string; fields: PlainFields } | { kind: 'delete'; path: string }
  );

/** `quiet`: nobody asked for this write, so nobody is told when it is refused later. */
export type WriteOptions = { quiet?: boolean };

/** The document as it stands once the write has arrived; undefined when there is none. */
export function applyWrite(before: PlainFields | undefined, write: Write): PlainFields | undefined {
  switch (write.kind) {
    case 'delete':
      return undefined;
    case 'set':
      return mergeFields({}, write.fields);
    case 'merge':
      return mergeFields(before ?? {}, write.fields);
    case 'update':
      return (
        before &&
        Object.entries(settleJoins(write.fields, before)).reduce(
          (fields, [path, value]) => updateField(fields, path, value),
          before,
        )
      );
  }
}

const inside = '\u0000';

function mergedPaths(fields: PlainFields, above = ''): [string, Plain][] {
  return Object.entries(fields).flatMap(([name, value]): [string, Plain][] =>
    typeof value === 'object' &&
    value !== null &&
    !Array.isArray(value) &&
    !isMark(value) &&
    Object.keys(value).length
      ? mergedPaths(value, above + name + inside)
      : [[above + name, value]],
  );
}

const fieldPaths = (write: Write & { fields: PlainFields }): [string, Plain][] =>
  write.kind === 'update'
    ? Object.entries(write.fields).map(([path, value]) => [path.split('.').join(inside), value])
    : mergedPaths(write.fields);

/** Whether nothing of the older write is left once the newer one has arrived. */
export function supersedes(newer: Write, older: Write): boolean {
  if (newer.path !== older.path) return false;
  if (newer.kind === 'delete' || newer.kind === 'set') return true;
  if (older.kind === 'delete' || older.kind === 'set') return false;
  // The older one may have to make the document first.
  if (older.kind === 'merge' && newer.kind === 'update') return false;
  const given = fieldPaths(newer).filter(([, value]) => replaces(value));
  return fieldPaths(older).every(([path, value]) =>
    given.some(([above, next]) =>
      isJoin(next) ? path === above && isJoin(value) : path === above || path.startsWith(above + inside),
    ),
  );
}

/** The newer write once it has taken the older one's place. */
export function follow(newer: Write, older: Write): Write {
  // Whoever made the older one still wants to hear.
  const quiet = newer.quiet && older.quiet;
  if (newer.kind !== 'update' || older.kind !== 'update') return { ...newer, quiet };
  const fields = Object.entries(newer.fields).map(([name, value]) => {
    const before = older.fields[name];
    return [name, isJoin(value) && isJoin(before) ? followJoin(before, value) : value];
  });
  return { ...newer, quiet, fields: Object.fromEntries(fields) };
}
