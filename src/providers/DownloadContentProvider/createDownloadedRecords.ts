/*
 * Finds which lessons and collections the device holds files for and turns their ids into records.
 * The ids come from the download state through `read`, which is called anew for each question, so
 * they are those of the moment of the call. The records come from the content API.
 */
import {
  getCollectionsByIds,
  getContentGroupById,
  getDailyKeloCollectionForLessonIds,
} from '@/api/contentGroup';
import { inOrderOf } from '@/api/documents';
import { getLessonsByIds } from '@/api/lessons';
import type { DownloadContentContextValue } from '@/contexts/DownloadContentContext';
import type { SignedUrlContextValue } from '@/contexts/SignedUrlContext';
import { dailyKeloFolderName } from './createDownloadedContentFiles';

type Queries = Pick<
  DownloadContentContextValue,
  'getDownloadedLessonIdsFromCollection' | 'getCollectionIdsWithDownloadedContent'
>;

/** The records behind the downloaded files; without a connection they come from what the device has kept. */
export const createDownloadedRecords = (
  read: () => Queries,
  fetchAndUpdateSignedUrls: SignedUrlContextValue['fetchAndUpdateSignedUrls'],
) =>
  ({
    async getDownloadedLessonsFromCollection(collectionId) {
      const ids = read().getDownloadedLessonIdsFromCollection(collectionId);
      if (!ids.length) return [];
      // Neither read needs the other's result, so they run together. The downloaded ids follow the
      // collection's own, so a lesson that the collection doesn't list still has a place:
      // `itemIds` a, b, c with downloaded c, x give the order a, b, c, x. Without a group the
      // downloaded ids alone set it.
      const [group, lessons] = await Promise.all([
        getContentGroupById(collectionId),
        getLessonsByIds(ids, fetchAndUpdateSignedUrls),
      ]);
      // The folder lists its lessons in no particular order, so the collection's own order is used.
      return inOrderOf([...new Set([...(group?.itemIds ?? []), ...ids])], lessons);
    },

    async getCollectionsWithDownloadedContent() {
      const ids = read().getCollectionIdsWithDownloadedContent();
      // The daily folder is listed among the collection ids, but its record is built from the
      // lessons inside it.
      const dailyLessonIds = ids.includes(dailyKeloFolderName)
        ? read().getDownloadedLessonIdsFromCollection(dailyKeloFolderName)
        : [];
      const [daily, collections] = await Promise.all([
        dailyLessonIds.length ? getDailyKeloCollectionForLessonIds(dailyLessonIds) : undefined,
        getCollectionsByIds(ids),
      ]);
      return daily ? [daily, ...collections] : collections;
    },
  }) satisfies Partial<DownloadContentContextValue>;
