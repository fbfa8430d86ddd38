/*
 * Turns a stored profile document into the `Profile` that the application uses, or into a
 * `ProjectError`. `parseProfile` first fills in the names and times that the schema demands, then
 * validates the whole, and only then does `processProfile` convert dates, lists and figures. That
 * order matters, because the conversion casts without checking. Lists are read entry by entry, so
 * that an odd entry is left out instead of failing the profile. The streak also depends on the
 * clock and on finishes that still wait to be sent.
 */
import { DEFAULT_USER_FIRST_NAME, DEFAULT_USER_LAST_NAME } from '@/defines';
import { clock } from '@/utils/clock';
import { getDifferenceInDays } from '@/utils/dateFormat';
import { getProjectErrorFromRawError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { isFilled, isRecord, validateRecord } from '@/utils/validation';
import { parsePlaybackStateFromObject, unsentFinishes } from './playbackStates';
import { ProfileSchema } from './schema';
import type { LessonFavorite, Profile, ProfileStats } from './types';

type Raw = Record<string, unknown>;

const isTime = (value: unknown): value is number => typeof value === 'number' && value > 0;

/** Smaller numbers are seconds: as milliseconds they would lie before 1974. */
const FIRST_MILLISECONDS = 100_000_000_000;
/**
 * 1_700_000_000 becomes 1_700_000_000_000, while that larger number stays as it is. Zero and
 * negative numbers pass unchanged, and `toPastTime` turns them away.
 */
const fromNumber = (value: number) => (value > 0 && value < FIRST_MILLISECONDS ? value * 1000 : value);

/** The milliseconds of a moment in any of the forms that profiles have held; undefined for no past moment. */
function toPastTime(value: unknown): number | undefined {
  // Every form without a readable time ends as NaN, which fails here like a time ahead of the
  // clock. The undefined lets `parseProfile` go on to its next date.
  const time = readTime(value);
  return Number.isFinite(time) && time > 0 && time <= clock.now() ? time : undefined;
}

function readTime(value: unknown): number {
  if (typeof value === 'number') return fromNumber(value);
  // A text of digits has to go through `Number`: `new Date` would not take it for a count of
  // seconds.
  if (typeof value === 'string' && value.trim())
    return Number.isFinite(Number(value)) ? fromNumber(Number(value)) : new Date(value).getTime();
  if (value instanceof Date) return value.getTime();
  if (!isRecord(value)) return NaN;
  if (typeof value.toMillis === 'function') return value.toMillis();
  // A timestamp without its methods still holds its seconds under one of these names. Fractions of
  // a second are lost.
  const seconds = value.seconds ?? value._seconds;
  return typeof seconds === 'number' ? seconds * 1000 : NaN;
}

/**
 * A streak ends when a whole calendar day went by without a session. Those of which the backend doesn't know yet keep it
 * up; it grows once they are counted.
 */
function currentStreak({ dailyStreak, dailyStreakAt }: Partial<ProfileStats>, userId: string) {
  // Without a date there is nothing to measure against, so the stored figure stands; null and
  // undefined become 0.
  if (!dailyStreak || !dailyStreakAt) return dailyStreak ?? 0;
  const isNextDay = (later: number, earlier: number) => getDifferenceInDays(later, earlier) <= 1;
  // Needs the finishes in order of time. Kept on Monday, with finishes waiting from Tuesday and
  // Wednesday, `last` moves on to Wednesday and the streak still holds on Thursday. With
  // Wednesday's alone the chain breaks: `last` stays on Monday and the result is 0.
  const last = unsentFinishes(userId).reduce(
    (held, heardAt) => (heardAt > held && isNextDay(heardAt, held) ? heardAt : held),
    dailyStreakAt,
  );
  return isNextDay(clock.now(), last) ? dailyStreak : 0;
}

export function parseFavoriteFromObject(entry: Raw): LessonFavorite | undefined {
  const { createdAt, updatedAt, linkedContentId, linkedContentTitle, linkedContentType, linkedGroupId } =
    entry;
  // Favourites are lessons only, whereas playback states may also be of stories.
  if (!isTime(createdAt) || !isTime(updatedAt) || linkedContentType !== 'lesson') return undefined;
  if (!isFilled(linkedContentId) || !isFilled(linkedContentTitle)) return undefined;
  return {
    createdAtDate: new Date(createdAt),
    updatedAtDate: new Date(updatedAt),
    linkedContentId,
    linkedContentType,
    linkedContentTitle,
    linkedGroupId: linkedGroupId as string | undefined,
  };
}

export const parseArrayOfObjectsFromFavorite = (favorites: readonly LessonFavorite[]) =>
  favorites.map((favorite) => ({
    createdAt: favorite.createdAtDate.getTime(),
    updatedAt: favorite.updatedAtDate.getTime(),
    linkedContentId: favorite.linkedContentId,
    linkedContentType: favorite.linkedContentType,
    linkedContentTitle: favorite.linkedContentTitle,
    linkedGroupId: favorite.linkedGroupId,
  }));

/**
 * The cast relies on the schema having checked the list. A missing or null list gives an empty
 * one, and the entries that remain keep their order.
 */
const readEntries = <T>(entries: unknown, read: (entry: Raw) => T | undefined): T[] =>
  ((entries as Raw[] | undefined) ?? []).map(read).filter((entry) => entry !== undefined);

/** Takes a complete and valid document. */
function processProfile(raw: Raw): Profile {
  const stats = (raw.stats ?? {}) as Partial<ProfileStats>;
  // The spread comes first, so that fields not named here are carried over and the converted ones
  // below replace their raw forms.
  return {
    ...(raw as unknown as Profile),
    userId: raw.id as string,
    createdAtDate: new Date(raw.createdAt as number),
    updatedAtDate: new Date(raw.updatedAt as number),
    lessonFavorites: readEntries(raw.lessonFavorites, parseFavoriteFromObject),
    lessonPlaybackStates: readEntries(raw.lessonPlaybackStates, parsePlaybackStateFromObject),
    stats: {
      finishedContent: stats.finishedContent || 0,
      finishedDailyLessons: stats.finishedDailyLessons || 0,
      longestStreak: stats.longestStreak || 1,
      dailyStreak: currentStreak(stats, raw.id as string),
      dailyStreakAt: stats.dailyStreakAt,
    },
  };
}

/**
 * Gives failures back as a value instead of throwing, so callers have to test the result with
 * `isProjectError`.
 */
export function parseProfile(stored: Raw, userId: string): Profile | ProjectError {
  try {
    const now = clock.now();
    // `id` follows the spread and so wins over a stored one.
    const raw = {
      ...stored,
      id: userId,
      firstName: isFilled(stored.firstName) ? stored.firstName : DEFAULT_USER_FIRST_NAME,
      lastName: isFilled(stored.lastName) ? stored.lastName : DEFAULT_USER_LAST_NAME,
      createdAt:
        toPastTime(stored.createdAt) ??
        toPastTime(stored.signUpDate) ??
        toPastTime(stored.firstOpenedDate) ??
        now,
      updatedAt: isTime(stored.updatedAt) ? stored.updatedAt : now,
    };
    validateRecord(ProfileSchema, raw);
    return processProfile(raw);
  } catch (error) {
    log('[PARSER]', `parseProfile Error parsing profile (${userId}):`, error);
    return getProjectErrorFromRawError(error);
  }
}
