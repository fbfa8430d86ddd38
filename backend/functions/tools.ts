/** What most functions begin with. */
import type { FunctionContext, Signed } from '../types';
import { createCatalogue } from '../world/catalogue';
import type { Lesson } from '../world/catalogue';
import { memberOf } from '../world/member';

export const catalogueOf = ({ store, clock, origin }: FunctionContext) =>
  createCatalogue(store, clock.now, origin);

export const memberIn = ({ store, uid, clock }: FunctionContext) => memberOf(store, uid, clock.now());

type SignedLesson = { audioURL?: string; videoURL?: string; expiresAt: number };

/** `preSignedUrls` of an answer: one entry for every lesson in it. */
export function signedUrls(sign: (path: string) => Signed, lessons: readonly (Lesson | undefined)[]) {
  const entries = lessons.flatMap((lesson): [string, SignedLesson][] => {
    const path = lesson?.videoStreamPath ?? lesson?.audioStreamPath;
    if (!lesson || !path) return [];
    const { url, expiresAt } = sign(path);
    return [
      [lesson.id, lesson.videoStreamPath ? { videoURL: url, expiresAt } : { audioURL: url, expiresAt }],
    ];
  });
  return Object.fromEntries(entries);
}

/** A list of texts out of whatever was sent. */
export const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((each) => typeof each === 'string') : [];

/** Absent or null means the default, 0 no limit. */
export function firstOf<T>(list: readonly T[], limit: unknown, usual: number): T[] {
  const wanted = typeof limit === 'number' && limit >= 0 ? limit : usual;
  return wanted === 0 ? [...list] : list.slice(0, wanted);
}

/** An id from outside becomes part of a path, so it must hold no slash. */
export const isId = (value: unknown): value is string =>
  typeof value === 'string' && value !== '' && !value.includes('/');
