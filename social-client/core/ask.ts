/*
 * Makes one call and gives a promise of its outcome. `done` ignores what the answer holds, while
 * `answer` rejects one that its reader can't read.
 */
import { SocialError } from '../SocialError';
import type { Answer, Done } from '../types';
import type { Read } from './forms';
import { ask } from './session';

export const done = (name: string, args: object): Done => ask(name, args).then(() => true as const);

export async function answer<T>(name: string, args: object, read: Read<T>): Answer<T> {
  const data = read(await ask(name, args));
  if (data === undefined) throw new SocialError('failed', `${name} gave something else`);
  return { data };
}
