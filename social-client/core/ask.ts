import type { Answer, Done } from '../types';
import { ask } from './session';

export const done = (name: string, args: object): Done => ask(name, args).then(() => true as const);

export const answer = <Raw, T>(name: string, args: object, finish: (raw: Raw) => T): Answer<T> =>
  ask<Raw>(name, args).then((raw) => ({ data: finish(raw) }));
