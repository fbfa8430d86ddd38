/** What members send is unknown until it has passed here. */
import { SocialError } from '../../social-client/SocialError';

/**
 * Values stay unknown so that each field has to pass one of the checks below before it is used.
 */
export type Args = Record<string, unknown>;

export const invalid = (message: string) => new SocialError('invalid', message);
export const notFound = () => new SocialError('notFound', 'There is no such thing');
export const forbidden = (message = 'This is not allowed') => new SocialError('forbidden', message);

/**
 * Null, lists and plain values become an empty object, so a caller can read a nested field such as
 * record(args.data).text and get undefined instead of a TypeError.
 */
export const record = (value: unknown): Args =>
  value && typeof value === 'object' && !Array.isArray(value) ? (value as Args) : {};

/**
 * A missing list counts as empty, and repeats are dropped with the first order kept: ['a', 'b',
 * 'a'] gives ['a', 'b'].
 */
export function texts(value: unknown): string[] {
  if (value === undefined || value === null) return [];
  if (!Array.isArray(value) || !value.every((item) => typeof item === 'string'))
    throw invalid('A list of texts is needed');
  return [...new Set<string>(value)];
}

export function oneOf<T extends string>(value: unknown, choices: readonly T[], otherwise?: T): T {
  // Only undefined falls back to the default; null or an unknown text is refused below.
  if (value === undefined && otherwise) return otherwise;
  const choice = choices.find((each) => each === value);
  if (!choice) throw invalid(`One of these is needed: ${choices.join(', ')}`);
  return choice;
}

export function limitOf(value: unknown, otherwise: number) {
  if (value === undefined) return otherwise;
  if (!Number.isInteger(value) || (value as number) < 1) throw invalid('The limit is a whole number from 1');
  // A request above 100 is lowered, not refused: 250 gives 100.
  return Math.min(value as number, 100);
}

const blockedWord = /zumblefrotz/i;

/** A text that members will read. */
export function written(value: unknown, longest: number): string {
  if (typeof value !== 'string') throw invalid('A text is needed');
  if (blockedWord.test(value)) throw new SocialError('blockedWord', 'Text contain blocked word');
  if (value.length > longest) throw invalid(`The text is longer than ${longest} characters`);
  return value;
}

/**
 * The length is checked before trimming, so outer spaces count: with a longest of 30, 29 letters
 * and two spaces are refused.
 */
export function named(value: unknown, longest: number): string {
  const text = written(value, longest).trim();
  if (!text) throw invalid('The name is empty');
  return text;
}

/** A name search matches any part, in any letter case; an empty one matches all. */
export function matcher(value: unknown) {
  const part = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return (name: string) => name.toLowerCase().includes(part);
}
