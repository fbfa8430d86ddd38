import { getAllCollectionsForLessonId, getDailyKeloCollectionForLessonIds } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';

type Found = ContentGroup | undefined;

const hints = new Map<string, Promise<Found>>();

/** Says which collection a card came from, before its lesson is opened. Serves one resolution. */
export function hintLessonCollection(lessonId: string, collectionRead: Promise<Found>) {
  hints.set(
    lessonId,
    collectionRead.catch(() => undefined),
  );
}

/** The first that finds a group answers, without waiting for the other. */
const firstFound = (reads: Promise<Found>[]) =>
  new Promise<Found>((resolve) => {
    const settled = reads.map(async (read) => {
      const group = await read.catch(() => undefined);
      if (group) resolve(group);
    });
    Promise.all(settled).then(() => resolve(undefined));
  });

function lookUpCollection({ id, isDailyLesson }: Lesson) {
  const containing = getAllCollectionsForLessonId(id).then(([first]): Found => first);
  return firstFound(isDailyLesson ? [getDailyKeloCollectionForLessonIds([id]), containing] : [containing]);
}

/** The collection a lesson plays within: its place, its download and its course hang on it. Never fails. */
export async function findLessonCollection(
  lesson: Lesson,
  given: Found,
  todaysGroups: readonly ContentGroup[],
  readDownloaded?: () => Promise<Found>,
): Promise<Found> {
  if (given) return given;
  const hint = hints.get(lesson.id);
  hints.delete(lesson.id);
  const daily = todaysGroups.find(
    ({ subType, data }) => subType === 'dailyKelo' && data?.some(({ id }) => id === lesson.id),
  );
  if (daily) return daily;
  // A stored file plays without waiting for the backend, which may be out of reach.
  return (await hint) ?? (await readDownloaded?.()) ?? lookUpCollection(lesson);
}
