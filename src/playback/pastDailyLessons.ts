import { getLatestPublishedDailyLessons, getPastDailyLessons } from '@/api/lessons';
import type { Lesson, LessonsPage, LessonsPagination } from '@/api/lessons/types';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { clock } from '@/utils/clock';
import { getStartOfToday } from '@/utils/dateFormat';
import { isProjectError, type ProjectError } from '@/utils/errors';

/** If the backend gives no history, this many of the latest daily lessons take its place. */
const LATEST = 60;

/** The daily lessons of the past, newest first, as far as they were loaded today. */
type DailyCache = { dayKey: number; lessons: Lesson[]; pagination?: LessonsPagination; isDone: boolean };

let cache: DailyCache | undefined;
let loading: Promise<boolean> | undefined;

export const pastDailyLessons = (): Pick<DailyCache, 'lessons' | 'isDone'> =>
  cache?.dayKey === getStartOfToday() ? cache : { lessons: [], isDone: false };

async function readPage(
  held: DailyCache,
  receiveUrls: SignedUrlReceiver,
): Promise<LessonsPage | ProjectError> {
  const page = await getPastDailyLessons.orError(held.pagination, receiveUrls);
  const isFirst = !held.lessons.length && !held.pagination;
  if (isProjectError(page) || !isFirst || page.list.length) return page;
  const latest = await getLatestPublishedDailyLessons.orError(LATEST);
  return isProjectError(latest) ? latest : { list: latest, pagination: { returnedLastPage: true } };
}

async function load(held: DailyCache, receiveUrls: SignedUrlReceiver) {
  const page = await readPage(held, receiveUrls);
  if (isProjectError(page)) return false;
  const known = new Set(held.lessons.map(({ id }) => id));
  const added = page.list.filter(({ id }) => !known.has(id));
  const published = added.filter(({ publishedAtDate }) => publishedAtDate.getTime() <= clock.now());
  held.lessons = [...held.lessons, ...published].sort(
    (a, b) => b.publishedAtDate.getTime() - a.publishedAtDate.getTime(),
  );
  held.pagination = page.pagination;
  held.isDone = !added.length || !page.pagination || !!page.pagination.returnedLastPage;
  return true;
}

/** Loads one more page; callers at the same time share it. False when it could not be read. */
export function loadNextPage(receiveUrls: SignedUrlReceiver) {
  if (cache?.dayKey !== getStartOfToday()) cache = { dayKey: getStartOfToday(), lessons: [], isDone: false };
  loading ??= load(cache, receiveUrls).finally(() => {
    loading = undefined;
  });
  return loading;
}
