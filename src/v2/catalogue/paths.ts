import { getContentGroupStats } from '@/api/catalogueStats';
import type { ContentGroupStats } from '@/api/catalogueStats/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { reader } from '@/api/reader';
import type { PlaybackStates } from '@/contexts/ProfileContext';
import { getPercentageFromProgress, isContentFinished } from '@/playback/rules';
import { createLimiter } from '@/utils/createLimiter';
import { MINUTE_MS } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { colorForPillarType, type PillarColor } from '@/v2/theme/pillarColors';

/** A collection presented as a learning path. */
export type UserPath = {
  contentGroupId: string;
  name: string;
  description?: string;
  bulletPoints: string[];
  goal?: string;
  color: PillarColor;
  pillarType?: string;
  /** In the collection's order. Never empty. */
  lessons: Lesson[];
  collection: ContentGroup;
  /** The figures come later than the rest; plays are 0 until then. */
  totalPlays: number;
  memberCount?: number;
  joinedThisWeek?: number;
};

/** With how far the member got, one entry a lesson. */
export type UserPathWithProgress = UserPath & {
  done: number;
  lessonDone: boolean[];
  lessonProgressPct: number[];
};

const limited = createLimiter(3);

/**
 * A path needs all its lessons, so only a few paths are read at a time. Answers are kept for a minute, because one
 * collection may serve many outcomes.
 */
const readLessons = reader(
  '[PATHS] The lessons could not be read',
  [],
  (lessonIds: readonly string[]) => limited(() => getLessonsByIds.orError(lessonIds)),
  { keptFor: MINUTE_MS },
);

/** Tells a path without lessons (nothing) from one that could not be read (an error). */
export async function tryToBuildPath(collection: ContentGroup, title?: string) {
  if (!collection.itemIds?.length) return undefined;
  const lessons = await readLessons.orError(collection.itemIds);
  if (isProjectError(lessons)) return lessons;
  if (!lessons.length) return undefined;
  const path: UserPath = {
    contentGroupId: collection.id,
    name: title || (collection.title ?? ''),
    description: collection.description,
    bulletPoints: (collection.bulletPoints ?? []).filter((point) => point.trim()),
    goal: collection.pathGoal?.trim() || undefined,
    color: colorForPillarType(collection.pillarType),
    pillarType: collection.pillarType,
    lessons,
    collection,
    totalPlays: 0,
  };
  return path;
}

export async function buildPathFromCollection(collection: ContentGroup, title?: string) {
  const path = await tryToBuildPath(collection, title);
  return isProjectError(path) ? undefined : path;
}

/** In the order of the paths. */
export const fetchPathStats = (paths: readonly UserPath[]): Promise<ContentGroupStats[]> =>
  Promise.all(paths.map(({ lessons }) => getContentGroupStats(lessons.map(({ id }) => id))));

/** What could not be read leaves the figures as they are. */
export const withStats = (path: UserPath, stats: ContentGroupStats = {}): UserPath => ({
  ...path,
  totalPlays: stats.totalPlays ?? path.totalPlays,
  memberCount: stats.memberCount ?? path.memberCount,
  joinedThisWeek: stats.joinedThisWeek ?? path.joinedThisWeek,
});

/** How far the member got in each lesson: done once it is finished, or played to its closing seconds. */
export function lessonProgress(
  lessons: readonly Lesson[],
  finishedLessonIds: readonly string[],
  playbackStates: PlaybackStates,
) {
  const finished = new Set(finishedLessonIds);
  return lessons.map(({ id }) => {
    const { progress = 0, totalLength = 0 } = playbackStates[id] ?? {};
    const isDone = finished.has(id) || isContentFinished(progress, totalLength);
    return {
      isDone,
      percent: isDone ? 100 : Math.min(100, getPercentageFromProgress(progress, totalLength)),
    };
  });
}

export function applyPathProgress(
  paths: readonly UserPath[],
  finishedLessonIds: readonly string[],
  playbackStates: PlaybackStates,
): UserPathWithProgress[] {
  return paths.map((path) => {
    const lessons = lessonProgress(path.lessons, finishedLessonIds, playbackStates);
    return {
      ...path,
      done: lessons.filter(({ isDone }) => isDone).length,
      lessonDone: lessons.map(({ isDone }) => isDone),
      lessonProgressPct: lessons.map(({ percent }) => percent),
    };
  });
}
