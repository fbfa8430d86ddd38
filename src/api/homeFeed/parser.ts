import { parseContentGroup, parseContentGroups } from '@/api/contentGroup/parser';
import { processLesson } from '@/api/lessons/parser';
import type { Lesson, RawLesson } from '@/api/lessons/types';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { isProjectError } from '@/utils/errors';
import { isFilled, isRecord } from '@/utils/validation';
import type { BonusClip, ExpertShort, ExpertVideo, FeedDaily } from './types';
import {
  HOME_FEED_BOOTSTRAP_SECTIONS,
  type FeedReflection,
  type HomeFeedBootstrap,
  type HomeFeedSection,
} from './types';

type Raw = Record<string, any>;

const EXPERTS_SHOWN = 4;

const isFeedLesson = (raw: unknown): raw is RawLesson => isRecord(raw) && isFilled(raw.id);

/** The feed's own lessons are not checked further: the backend has chosen them. */
export const parseFeedLessons = (list: readonly unknown[]): Lesson[] =>
  list.filter(isFeedLesson).map(processLesson);

/** A question can be answered only by its first response. */
const canBeAnswered = (question: FeedReflection) =>
  !!question?.key && !!(question.responses?.[0]?.key as string | undefined);

export const parseFeedReflections = (list: readonly unknown[]) =>
  (list as FeedReflection[]).filter(canBeAnswered);

const numberOf = (value: unknown) => Number(value) || 0;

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

export const toExpertVideo = (raw: Raw, short: ExpertShort) =>
  ({ ...raw, lesson: processLesson(raw.lesson), short }) as ExpertVideo;

export const firstExperts = (experts: readonly (ExpertVideo | undefined)[]) =>
  experts.filter((expert) => expert !== undefined).slice(0, EXPERTS_SHOWN);

const parseExperts = (list: readonly unknown[]) =>
  firstExperts(
    (list as Raw[]).map((raw) =>
      raw?.short?.videoUrl && isFeedLesson(raw.lesson) ? toExpertVideo(raw, raw.short) : undefined,
    ),
  );

/** Null: there is no daily session. Undefined: it could not be read. */
function parseDaily(raw: unknown): FeedDaily | null | undefined {
  if (raw === undefined) return undefined;
  if (!isRecord(raw) || !isFeedLesson(raw.lesson) || !raw.collection) return null;
  const collection = parseContentGroup(raw.collection);
  if (isProjectError(collection)) return undefined;
  return { lesson: processLesson(raw.lesson), collection, isFallback: !!raw.isFallback };
}

/** A section that is missing or malformed has failed, which is not the same as an empty one. */
export function parseBootstrap(data: Raw): HomeFeedBootstrap {
  const told: readonly unknown[] = Array.isArray(data.failedSections) ? data.failedSections : [];
  const failed = new Set(
    told.filter((name): name is HomeFeedSection =>
      (HOME_FEED_BOOTSTRAP_SECTIONS as readonly unknown[]).includes(name),
    ),
  );
  function section<T>(name: HomeFeedSection, parse: (list: readonly unknown[]) => T[]): T[] {
    const list = data[name];
    if (Array.isArray(list)) return parse(list);
    failed.add(name);
    return [];
  }

  const daily = parseDaily(data.daily);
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
  return { generatedAt: data.generatedAt, ...sections, failedSections: [...failed] };
}
