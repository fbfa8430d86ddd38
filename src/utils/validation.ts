/**
 * Checks of records that come from outside. Strict: no value is converted, and null passes only where a rule
 * says so. Open: members that a schema does not name pass and are carried.
 */
import { log } from './log';

export class ValidationFailure extends Error {}

type Fields = Record<string, unknown>;

/** Throws when the value breaks the rule. `at` names the value's place, `record` is what holds it. */
export type Rule = (value: unknown, at: string, record: Fields) => void;
export type RecordSchema = Record<string, Rule>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A text that isn't empty. */
export const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** A rule from a test, and what the value must be to pass it. */
export const rule =
  (must: string, test: (value: unknown) => boolean): Rule =>
  (value, at) => {
    if (!test(value)) throw new ValidationFailure(`${at} must be ${must}`);
  };

/** Absent and null pass; anything else must satisfy the rule. */
export const nullable =
  (inner: Rule): Rule =>
  (value, at, record) => {
    if (value !== undefined && value !== null) inner(value, at, record);
  };

const isText = (value: unknown) => typeof value === 'string';
const isNumber = (value: unknown) => typeof value === 'number' && !Number.isNaN(value);
const isBoolean = (value: unknown) => typeof value === 'boolean';

const listOf =
  (item: Rule): Rule =>
  (value, at, record) => {
    if (!Array.isArray(value)) throw new ValidationFailure(`${at} must be a list`);
    value.forEach((entry, index) => item(entry, `${at}[${index}]`, record));
  };

const oneOf = (values: readonly string[]) =>
  rule(`one of ${values.join(', ')}`, (value) => isText(value) && values.includes(value as string));

const stringRequired = rule('a text that is not empty', isFilled);

export const schemaRules = {
  stringRequired,
  stringOptionalNullable: nullable(rule('a text', isText)),
  numberRequired: rule('a number', isNumber),
  numberOptionalNullable: nullable(rule('a number', isNumber)),
  booleanRequired: rule('true or false', isBoolean),
  booleanOptionalNullable: nullable(rule('true or false', isBoolean)),
  booleanNotTrue: nullable(rule('false', (value) => value === false)),
  arrayRequiredOf: listOf,
  arrayOptionalNullableOf: (item: Rule) => nullable(listOf(item)),
  stringRequiredOneOf: oneOf,
  stringReadonlyRequiredOneOf: oneOf,
  stringNullableOneOf: (values: readonly string[]) => nullable(oneOf(values)),
  dynamicObjectKeysRequired:
    (each: Rule): Rule =>
    (value, at, record) => {
      if (!isRecord(value)) throw new ValidationFailure(`${at} must be a record`);
      Object.entries(value).forEach(([key, entry]) => each(entry, `${at}.${key}`, record));
    },
  /** List items that may be empty, but not null. */
  text: rule('a text', isText),
  /** A nested record. It may be absent, and then its own required members don't apply; null fails. */
  record:
    (schema: RecordSchema): Rule =>
    (value, at) => {
      if (value === undefined) return;
      if (!isRecord(value)) throw new ValidationFailure(`${at} must be a record`);
      check(schema, value, `${at}.`);
    },
  recordNullable: (schema: RecordSchema) => nullable(schemaRules.record(schema)),
};

function check(schema: RecordSchema, record: Fields, prefix: string) {
  for (const [name, test] of Object.entries(schema)) test(record[name], prefix + name, record);
}

/** True when valid, false when there is no value; throws a `ValidationFailure` at the first broken rule. */
export function validateRecord(schema: RecordSchema, value: unknown): boolean {
  if (value === undefined) return false;
  if (!isRecord(value)) throw new ValidationFailure('This must be a record');
  check(schema, value, '');
  return true;
}

function passes(test: Rule, value: unknown, name: string, record: Fields) {
  try {
    test(value, name, record);
    return true;
  } catch {
    return false;
  }
}

/** Returns the record without the members that are null or break their rule, so that the rest can be shown. */
export function withoutBroken<T extends object>(schema: RecordSchema, record: T): T {
  const isKept = ([name, value]: [string, unknown]) =>
    !Object.hasOwn(schema, name) || (value != null && passes(schema[name], value, name, record as Fields));
  return Object.fromEntries(Object.entries(record).filter(isKept)) as T;
}

/** Returns the texts in a list and leaves out everything else. */
export const textsOf = (list: unknown): string[] => (Array.isArray(list) ? list.filter(isFilled) : []);

/** The same check for callers that only want to know. */
export function validateRecordObject(schema: RecordSchema, value: unknown, label?: string): boolean {
  const prefix = label ? `${label} ` : '';
  let failure: unknown;
  try {
    if (validateRecord(schema, value)) return true;
  } catch (error) {
    failure = error;
  }
  log('[PARSER]', `${prefix}Error processing object`, ...(failure ? [failure] : []));
  // Names only: the values may be what a member wrote.
  log('[PARSER]', `${prefix}PAYLOAD:`, isRecord(value) ? Object.keys(value) : typeof value);
  return false;
}
