/*
 * Finds a past session to stand in on a day without one, and remembers it in module state.
 * loadFallbackDaily starts at most one search at a time for a day and shares its promise among
 * callers. Once it succeeds, knownFallbackDaily can give the result without waiting.
 */
import { filterSameDayLessons } from '@/api/appData/dailyLessons';
import { getDailyKeloCollectionForLessonIds } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getLatestPublishedDailyLessons, getPastDailyLessons } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { clock } from '@/utils/clock';
import { getStartOfToday } from '@/utils/dateFormat';
import { log } from '@/utils/log';

export type DailySession = { lesson: Lesson; collection: ContentGroup };

/** The past session that stands in on a day without one, found once a day for the whole run. */
let found: { dayKey: number; daily: DailySession } | undefined;
/**
 * Held as a promise, so that calls made while the search still runs join it.
 */
let search: { dayKey: number; result: Promise<DailySession | undefined> } | undefined;

export const knownFallbackDaily = () => (found?.dayKey === getStartOfToday() ? found.daily : undefined);

async function findDaily(receiveUrls?: SignedUrlReceiver): Promise<DailySession | undefined> {
  const { list } = await getPastDailyLessons(undefined, receiveUrls);
  let lessons = filterSameDayLessons(list, clock.now());
  // The latest published sessions are asked for only when the past ones leave nothing after the
  // filter.
  if (!lessons.length) lessons = filterSameDayLessons(await getLatestPublishedDailyLessons(5), clock.now());
  // Newest first; an empty list leaves lesson undefined, and then nothing is returned.
  const [lesson] = [...lessons].sort((a, b) => b.publishedAtDate.getTime() - a.publishedAtDate.getTime());
  const collection = lesson && (await getDailyKeloCollectionForLessonIds([lesson.id]));
  return collection && { lesson, collection };
}

/** Gives nothing when there is none, and then looks again at the next call. */
export function loadFallbackDaily(receiveUrls?: SignedUrlReceiver) {
  const dayKey = getStartOfToday();
  if (search?.dayKey === dayKey) return search.result;
  const result = findDaily(receiveUrls)
    .catch((error) => {
      log('[HOME-FEED]', 'loadFallbackDaily error', error);
      return undefined;
    })
    .then((daily) => {
      if (daily) found = { dayKey, daily };
      else if (search?.dayKey === dayKey) search = undefined;
      return daily;
    });
  // The handlers above run only after this assignment, so a search without result finds its own
  // entry here and clears it.
  search = { dayKey, result };
  return result;
}
