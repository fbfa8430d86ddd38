import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { Profile } from '@/api/profile/types';
import { getKeloHomeUserPathsByVersion } from '@/api/userPaths';
import type { PathSetEntry, PathSetVersion } from '@/api/userPaths/types';
import type { PlaybackStates } from '@/contexts/ProfileContext';
import { isProjectError, type ProjectError } from '@/utils/errors';

/** One path of the member's set, as it was read. */
export type LoadedPath = { key: string; title: string; collection: ContentGroup; lessons: Lesson[] };

export type CarouselLesson = { lesson: Lesson; isCompleted: boolean; lessonProgress: number };

export type CarouselPath = {
  /** Not the collection's id: a set may name a collection twice. */
  key: string;
  displayName: string;
  lessons: CarouselLesson[];
  progressCount: number;
  progressTotal: number;
  progressPercentage: number;
  /** The collection in which the player plays the lessons. */
  pathCollection: ContentGroup;
};

/** The media's addresses aren't needed here. The player asks for them when a lesson is opened. */
const noAddresses = async () => {};

async function loadPath({ collectionId, title, order }: PathSetEntry) {
  const collection = await getContentGroupById.orError(collectionId);
  if (isProjectError(collection)) return collection;
  if (!collection?.itemIds?.length) return undefined;
  const lessons = await getLessonsByIds.orError(collection.itemIds, noAddresses);
  if (isProjectError(lessons)) return lessons;
  if (!lessons.length) return undefined;
  return { key: `${order}-${collectionId}`, title, collection, lessons };
}

/** Paths that can't be read are left out; when that holds for all of them, it is a failure. */
export async function fetchPaths(version: PathSetVersion): Promise<LoadedPath[] | ProjectError> {
  const set = await getKeloHomeUserPathsByVersion(version);
  const entries = [...(set?.paths ?? [])].sort((one, other) => one.order - other.order);
  const answers = await Promise.all(entries.map(loadPath));
  const loaded = answers.flatMap((path) => (!path || isProjectError(path) ? [] : [path]));
  return loaded.length ? loaded : (answers.find(isProjectError) ?? []);
}

export function buildCarouselLesson(
  lesson: Lesson,
  finished: readonly string[],
  playbackStates: PlaybackStates,
): CarouselLesson {
  const isCompleted = finished.includes(lesson.id);
  const { progress = 0, totalLength = 0 } = playbackStates[lesson.id] ?? {};
  const played = totalLength > 0 ? Math.min(1, progress / totalLength) : 0;
  return { lesson, isCompleted, lessonProgress: isCompleted ? 1 : played };
}

/** The cards: finished paths come last. */
export function buildCarouselPaths(
  loaded: readonly LoadedPath[],
  profile: Pick<Profile, 'finishedLessons'> | undefined,
  playbackStates: PlaybackStates,
): CarouselPath[] {
  const paths = loaded.map(({ key, title, collection, lessons: read }) => {
    const lessons = read.map((lesson) =>
      buildCarouselLesson(lesson, profile?.finishedLessons ?? [], playbackStates),
    );
    const progressCount = lessons.filter(({ isCompleted }) => isCompleted).length;
    return {
      key,
      displayName: title,
      lessons,
      progressCount,
      progressTotal: lessons.length,
      progressPercentage: Math.round((progressCount / lessons.length) * 100),
      pathCollection: { ...collection, title, itemIds: read.map(({ id }) => id) },
    };
  });
  const isFinished = ({ progressCount, progressTotal }: CarouselPath) => progressCount === progressTotal;
  return [...paths.filter((path) => !isFinished(path)), ...paths.filter(isFinished)];
}
