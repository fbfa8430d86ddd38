/**
 * Readers of what comes over the wire. Each returns undefined for a value of the wrong kind, so that one broken value
 * can't break the screen that shows it.
 */
export type Read<T> = (value: unknown) => T | undefined;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const isThere = <T>(value: T | undefined): value is T => value !== undefined;

export const text: Read<string> = (value) => (typeof value === 'string' ? value : undefined);
export const number: Read<number> = (value) => (typeof value === 'number' ? value : undefined);
export const flag: Read<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);

export const oneOf =
  <T extends string>(...values: T[]): Read<T> =>
  (value) =>
    values.find((each) => each === value);

/** Uses the stand-in where there is no value that can be read. */
export const or =
  <T>(read: Read<T>, standIn: T) =>
  (value: unknown): T =>
    read(value) ?? standIn;

export const list =
  <T>(read: Read<T>): Read<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter(isThere) : undefined;

export const counts: Read<Record<string, number>> = (value) =>
  isRecord(value)
    ? (Object.fromEntries(Object.entries(value).filter(([, count]) => number(count) !== undefined)) as Record<
        string,
        number
      >)
    : undefined;

/** Returns undefined if one of the `needed` members is missing. Members that aren't named here stay as they are. */
export const record =
  <T extends object>(members: { [Name in keyof T]-?: Read<T[Name]> }, ...needed: (keyof T)[]): Read<T> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const found = { ...value } as T;
    for (const name of Object.keys(members) as (keyof T)[]) {
      const member = members[name](found[name]);
      if (member === undefined) delete found[name];
      else found[name] = member;
    }
    return needed.every((name) => isThere(found[name])) ? found : undefined;
  };
