/*
 * Turns raw feed answers into typed sections and leaves out entries that can't be shown, so that
 * one bad entry doesn't cost its whole section. `parseBootstrap` sends each section through its
 * parser and gathers the names of those that failed, whether the backend said so or the data shows
 * it. The smaller parsers also serve the functions that fetch one section alone.
 */
import { parseContentGroup, parseContentGroups } from '@/api/contentGroup/parser';
import { parseOfferedReflections } from '@/api/journal/parser';
import { processLesson } from '@/api/lessons/parser';
import { LessonSchema } from '@/api/lessons/schema';
import type { Lesson, RawLesson } from '@/api/lessons/types';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { isProjectError } from '@/utils/errors';
import { recordsReader } from '@/utils/parsing';
import { isRecord, schemaRules } from '@/utils/validation';
import type { BonusClip, ExpertShort, ExpertVideo, FeedDaily } from './types';
import {
  HOME_FEED_BOOTSTRAP_SECTIONS,
  type FeedReflection,
  type HomeFeedBootstrap,
  type HomeFeedSection,
} from './types';

type Raw = Record<string, any>;

const EXPERTS_SHOWN = 4;
const { stringRequired, text, numberRequired } = schemaRules;

/** A lesson of the feed needs an id and a title. Whatever else is broken is left out of it. */
const readFeedLessons = recordsReader<RawLesson>({ id: stringRequired, title: stringRequired }, LessonSchema);

export const parseFeedLessons = (list: readonly unknown[]): Lesson[] =>
  readFeedLessons(list).map(processLesson);

/**
 * Goes through the list reader, so a lesson that fails the check leaves an empty list and gives
 * undefined.
 */
const parseFeedLesson = (raw: unknown): Lesson | undefined => parseFeedLessons([raw])[0];

/** A question can be answered only by its first response. */
const canBeAnswered = (question: FeedReflection) =>
  !!question.key && !!(question.responses?.[0]?.key as string | undefined);

export const parseFeedReflections = (list: readonly unknown[]) =>
  parseOfferedReflections<FeedReflection>(list).filter(canBeAnswered);

/**
 * '12' gives 12, while undefined or 'abc' would be NaN and ends as 0.
 */
const numberOf = (value: unknown) => Number(value) || 0;

/**
 * A clip without an id is dropped. A broken field from the second set costs only that field.
 */
export const readClips = recordsReader<Raw>(
  { id: stringRequired },
  { title: text, thumbnailPath: text, videoUrl: text },
);

/**
 * Any type but 'qa' counts as a short. An empty video URL becomes undefined, which callers test to
 * drop clips that can't be played.
 */
export const parseClip = (raw: Raw): BonusClip => ({
  id: raw.id,
  authorId: raw.authorId,
  type: raw.type === 'qa' ? 'qa' : 'short',
  title: raw.title || '',
  durationSeconds: numberOf(raw.durationSeconds),
  order: numberOf(raw.order),
  thumbnailUrl: parseImageUrlFromImagePath(raw.thumbnailPath),
  videoUrl: raw.videoUrl || undefined,
});

const readExperts = recordsReader<Raw>(
  { authorId: stringRequired, name: stringRequired },
  { imagePath: text, totalPlays: numberRequired },
);
const readShorts = recordsReader<ExpertShort>(
  { videoUrl: stringRequired },
  { title: text, thumbnailUrl: text, durationSeconds: numberRequired, videoUrlExpiresAt: numberRequired },
);

/** Nothing for an expert without a lesson to open, or a video to see. */
export function toExpertVideo(raw: Raw, video: ExpertShort = raw.short): ExpertVideo | undefined {
  // Each record is read as a list of one, so a failed check shows as undefined instead of an
  // exception.
  const [expert] = readExperts([raw]);
  const [short] = readShorts([video]);
  const lesson = expert && parseFeedLesson(expert.lesson);
  // The parsed lesson and short come after the spread, so that they replace the raw ones in
  // `expert`.
  return lesson && short && ({ ...expert, lesson, short } as ExpertVideo);
}

/**
 * Filters before it cuts, so the next entry moves up: of six with the second missing, the first,
 * third, fourth and fifth are kept.
 */
export const firstExperts = (experts: readonly (ExpertVideo | undefined)[]) =>
  experts.filter((expert) => expert !== undefined).slice(0, EXPERTS_SHOWN);

/**
 * The arrow passes `raw` alone. Handing `toExpertVideo` straight to `map` would give it the index
 * as `video`, in place of the default `raw.short`.
 */
const parseExperts = (list: readonly unknown[]) =>
  firstExperts(list.filter(isRecord).map((raw) => toExpertVideo(raw)));

/** Null: there is no daily session. Undefined: it could not be read. */
function parseDaily(raw: unknown): FeedDaily | null | undefined {
  if (raw === undefined) return undefined;
  if (!isRecord(raw) || !isRecord(raw.lesson) || !raw.lesson.id || !raw.collection) return null;
  const lesson = parseFeedLesson(raw.lesson);
  const collection = parseContentGroup(raw.collection);
  // Both parts were sent but one can't be read, which is a failure and not a day without a
  // session.
  if (!lesson || isProjectError(collection)) return undefined;
  return { lesson, collection, isFallback: !!raw.isFallback };
}

/** A section that is missing or malformed has failed, which is not the same as an empty one. */
export function parseBootstrap(data: Raw): HomeFeedBootstrap {
  const told: readonly unknown[] = Array.isArray(data.failedSections) ? data.failedSections : [];
  // A set, because a section may be reported by the backend and also be found missing here, yet
  // should be listed once. Names that aren't sections are ignored.
  const failed = new Set(
    told.filter((name): name is HomeFeedSection =>
      (HOME_FEED_BOOTSTRAP_SECTIONS as readonly unknown[]).includes(name),
    ),
  );
  // Judges by the data alone: a section that the backend reported as failed is still parsed if its
  // list came.
  function section<T>(name: HomeFeedSection, parse: (list: readonly unknown[]) => T[]): T[] {
    const list = data[name];
    if (Array.isArray(list)) return parse(list);
    failed.add(name);
    return [];
  }

  const daily = parseDaily(data.daily);
  // Null and undefined both leave `daily` undefined in the result, so only this entry tells a
  // failure from a day without a session.
  if (daily === undefined) failed.add('daily');
  const sections = {
    daily: daily ?? undefined,
    expertVideos: section('expertVideos', parseExperts),
    reflections: section('reflections', parseFeedReflections),
    unreadSessions: section('unreadSessions', parseFeedLessons),
    topRankedSessions: section('topRankedSessions', parseFeedLessons),
    newLessons: section('newLessons', parseContentGroups),
    recentlyPlayed: section('recentlyPlayed', parseContentGroups),
  };
  // `failed` is spread last, after the `section` calls above have added to it.
  return { generatedAt: data.generatedAt, ...sections, failedSections: [...failed] };
}
