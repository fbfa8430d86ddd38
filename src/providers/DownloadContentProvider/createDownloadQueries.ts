/*
 * Answers questions about downloads, such as what is stored, running, queued or small enough to
 * fit. Nothing is kept here: the answers come from the state that `read` returns at the moment of
 * the call and from two callbacks for what that state lacks.
 */
import type { DownloadContentContextValue, DownloadTarget } from '@/contexts/DownloadContentContext';
import { isPathAudioOrVideoMediaType } from './createDownloadedContentFiles';

export type DownloadedState = Pick<
  DownloadContentContextValue,
  | 'downloadedContent'
  | 'downloadingContent'
  | 'downloadingProgressInfo'
  | 'downloadingQueue'
  | 'downloadOnlyOnWifi'
  | 'fileSizes'
>;

/** What the queries need and the published state doesn't hold. */
type Hidden = {
  hasPausedTransfer: (target: DownloadTarget) => boolean;
  /** In bytes; undefined until it was read. */
  freeSpace: () => number | undefined;
};

/**
 * These functions always answer from the latest state. Still new ones are made with every change: React draws a screen
 * again only when it is given something new.
 */
export function createDownloadQueries(read: () => DownloadedState, { hasPausedTransfer, freeSpace }: Hidden) {
  // A collection without a record gives an empty list, so the queries built on this need no check
  // of their own.
  const downloadedIds = (collectionId: string) => Object.keys(read().downloadedContent[collectionId] ?? {});
  const downloadingIds = (collectionId: string) => Object.keys(read().downloadingContent[collectionId] ?? {});

  // The video size goes before the audio size, and 0 counts as unknown: sizes of 0 for video and
  // 500 for audio give 500, and two zeros give undefined.
  const getFileSizeForId = (lessonId: string) => {
    const size = read().fileSizes[lessonId];
    return size?.videoSize || size?.audioSize || undefined;
  };

  return {
    isLessonDownloaded: (collectionId, lessonId) => downloadedIds(collectionId).includes(lessonId),
    isFirstLessonFromThisCollectionJustDownloaded: (collectionId) => downloadedIds(collectionId).length === 1,
    isAnyLessonFromThisCollectionDownloaded: (collectionId) => downloadedIds(collectionId).length > 0,
    // Only the collection's first entry decides: if it is paused, the answer is false even when
    // others wait behind it.
    isAnyLessonFromCollectionInQueue: (collectionId) => {
      const first = read().downloadingQueue.find((entry) => entry.collectionId === collectionId);
      return !!first && !first.paused;
    },
    isLessonDownloading: (collectionId, lessonId) => downloadingIds(collectionId).includes(lessonId),
    // Entries that are about to start or were paused before their transfer began count as well,
    // and the queue relies on this to hold back the next lesson.
    isAnyLessonDownloading: () => Object.keys(read().downloadingContent).length > 0,
    isAnyLessonFromCollectionDownloading: (collectionId) => downloadingIds(collectionId).length > 0,
    isLessonInDownloadingQueue: (collectionId, lessonId) =>
      read().downloadingQueue.some(
        (entry) => entry.collectionId === collectionId && entry.lessonId === lessonId,
      ),
    isLessonDownloadingPaused: (collectionId, lessonId) => hasPausedTransfer({ collectionId, lessonId }),
    getDownloadedLessonIdsFromCollection: downloadedIds,
    // Deleting the last lesson leaves an empty record behind, which is filtered out here.
    getCollectionIdsWithDownloadedContent: () =>
      Object.keys(read().downloadedContent).filter((collectionId) => downloadedIds(collectionId).length > 0),
    getFileSizeForId,
    isEnoughSpaceOnDisk: (lessonId) => {
      const size = getFileSizeForId(lessonId);
      const free = freeSpace();
      // An unknown size or unknown free space doesn't block a download. The comparison is strict:
      // 300 bytes don't fit into 300 free ones.
      return size === undefined || free === undefined || size < free;
    },
    isPathAudioOrVideoMediaType,
  } satisfies Partial<DownloadContentContextValue>;
}
