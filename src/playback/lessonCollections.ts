import { getAllCollectionsForLessonId, getDailyKeloCollectionForLessonIds } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { clock } from '@/utils/clock';

type Found = ContentGroup | undefined;

/** A lesson that belongs to no collection is shown as one of its own. */
export function collectionOf(lesson: Lesson): ContentGroup {
  const now = clock.date();
  return {
    id: lesson.id,
    title: lesson.title ?? '',
    type: 'lesson',
    itemIds: [lesson.id],
    imageUrl: lesson.imageUrl,
    data: [],
    createdAt: now.getTime(),
    updatedAt: now.getTime(),
    publishedAt: now.getTime(),
    createdAtDate: now,
    updatedAtDate: now,
    publishedAtDate: now,
    releaseAtDate: now,
  };
}

const hints = new Map<string, Promise<Found>>();

/** Says which collection a card came from, before its lesson is opened. It is used for one start only. */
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
    void Promise.all(settled).then(() => resolve(undefined));
  });

function lookUpCollection({ id, isDailyLesson }: Lesson) {
  const containing = getAllCollectionsForLessonId(id).then(([first]): Found => first);
  return firstFound(isDailyLesson ? [getDailyKeloCollectionForLessonIds([id]), containing] : [containing]);
}

/**
 * Finds the collection within which a lesson plays: the saved place, the download and the course depend on it. Never
 * fails.
 */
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
