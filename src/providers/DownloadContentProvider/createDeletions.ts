/*
 * Removes downloaded files for one lesson, one collection or everything, and then brings the
 * member's list and the published state into line. Files shared with another member stay on the
 * device, and only this member's claim to them goes. The order is file first, list next, published
 * records last, so that a file which couldn't be deleted remains visible.
 */
import type { DownloadTarget } from '@/contexts/DownloadContentContext';
import type { DownloadedContentFiles } from './createDownloadedContentFiles';
import type { DownloadLists } from './createDownloadLists';
import type { DownloadReports } from './createDownloadReports';
import type { DownloadState } from './createDownloadState';

/** Each answers whether the files are gone; those that are still there stay on the records. None stops a transfer. */
export function createDeletions(
  stored: DownloadedContentFiles,
  lists: DownloadLists,
  { store, publish, queueWithout }: DownloadState,
  reports: DownloadReports,
) {
  // Call it only for collections that are already gone. The lesson ids for the reports come from
  // the records, so they are read before `publish` removes them. Waiting entries of these
  // collections leave the queue too.
  function forget(collectionIds: string[]) {
    const { downloadedContent, downloadingQueue } = store.get();
    const isKept = (collectionId: string) => !collectionIds.includes(collectionId);
    for (const collectionId of collectionIds)
      for (const lessonId of Object.keys(downloadedContent[collectionId] ?? {}))
        reports.deleted({ collectionId, lessonId });
    publish({
      downloadedContent: Object.fromEntries(Object.entries(downloadedContent).filter(([id]) => isKept(id))),
      downloadingQueue: downloadingQueue.filter(({ collectionId }) => isKept(collectionId)),
    });
  }

  /** If another member of this device has the file too, it only goes from this member's list. */
  async function removeLesson(collectionId: string, lessonId: string) {
    const place = `${collectionId}/${lessonId}`;
    // For a shared lesson both flags are set, so that `deleteLesson` reports no failure although
    // no file was touched.
    const removal = lists.isShared(place)
      ? { audio: true, video: true, isGone: true }
      : await stored.deleteLessonFileAction(collectionId, lessonId);
    if (removal.isGone) lists.drop(place);
    return removal;
  }

  async function removeCollection(collectionId: string) {
    // Goes lesson by lesson, since another member may have only some of them. If this member has
    // lessons 1 and 2 and another has 2, the file of 1 is deleted while 2 only leaves this
    // member's list.
    if (lists.isShared(collectionId)) {
      const lessonIds = Object.keys(store.get().downloadedContent[collectionId] ?? {});
      const removals = await Promise.all(lessonIds.map((id) => removeLesson(collectionId, id)));
      return removals.every(({ isGone }) => isGone);
    }
    const isGone = await stored.deleteCollectionFolderAction(collectionId);
    // The lists take an empty id for everything, so dropping it would clear the member's whole
    // list.
    if (isGone && collectionId) lists.drop(collectionId);
    return isGone;
  }

  return {
    async deleteLesson(collectionId: string, lessonId: string) {
      const target: DownloadTarget = { collectionId, lessonId };
      const { audio, video, isGone } = await removeLesson(collectionId, lessonId);
      if (!audio && !video) reports.failed(target, store.get().downloadOnlyOnWifi);
      if (!isGone) return false;
      reports.deleted(target);
      // Read only after the deletion, so that changes published in the meantime aren't
      // overwritten. A collection that loses its last lesson stays as an empty record.
      const { downloadedContent } = store.get();
      const { [lessonId]: _, ...others } = downloadedContent[collectionId] ?? {};
      publish({
        downloadedContent: { ...downloadedContent, [collectionId]: others },
        downloadingQueue: queueWithout(target),
      });
      return true;
    },
    async deleteCollection(collectionId: string) {
      const isGone = await removeCollection(collectionId);
      if (isGone) forget([collectionId]);
      return isGone;
    },
    async deleteAllCollections() {
      const collectionIds = Object.keys(store.get().downloadedContent);
      const removals = await Promise.all(collectionIds.map(removeCollection));
      // `Promise.all` keeps the order, so results match ids by index. With true, false, true the
      // second collection stays on the records and the answer is false.
      forget(collectionIds.filter((_, index) => removals[index]));
      return removals.every(Boolean);
    },
  };
}
