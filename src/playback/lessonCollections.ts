import { getAllCollectionsForLessonId, getDailyKeloCollectionForLessonIds } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { clock } from '@/utils/clock';

const KEPT_MS = 600_000;

type Found = ContentGroup | undefined;

/** What this run knows of the collections that lessons play within, shared by every player. */
const hints = new Map<string, Promise<Found>>();
const kept = new Map<string, { at: number; collection: ContentGroup }>();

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

async function lookUpCollection({ id, isDailyLesson }: Lesson) {
  const containing = getAllCollectionsForLessonId(id).then(([first]): Found => first);
  const collection = await firstFound(
    isDailyLesson ? [getDailyKeloCollectionForLessonIds([id]), containing] : [containing],
  );
  if (collection) kept.set(id, { at: clock.now(), collection });
  return collection;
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
  const known = kept.get(lesson.id);
  if (known && clock.now() - known.at < KEPT_MS) return known.collection;
  // A stored file plays without waiting for the backend, which may be out of reach.
  return (await hint) ?? (await readDownloaded?.()) ?? lookUpCollection(lesson);
}
