import type { DownloadTarget } from '@/contexts/DownloadContentContext';
import type { DownloadedContentFiles } from './createDownloadedContentFiles';
import type { DownloadReports } from './createDownloadReports';
import type { DownloadState } from './createDownloadState';

/** Each answers whether the files are gone; those that are still there stay on the records. None stops a transfer. */
export function createDeletions(
  stored: DownloadedContentFiles,
  { store, publish, queueWithout }: DownloadState,
  reports: DownloadReports,
) {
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

  return {
    async deleteLesson(collectionId: string, lessonId: string) {
      const target: DownloadTarget = { collectionId, lessonId };
      const { audio, video, isGone } = await stored.deleteLessonFileAction(collectionId, lessonId);
      if (!audio && !video) reports.failed(target, store.get().downloadOnlyOnWifi);
      if (!isGone) return false;
      reports.deleted(target);
      const { downloadedContent } = store.get();
      const { [lessonId]: _, ...others } = downloadedContent[collectionId] ?? {};
      publish({
        downloadedContent: { ...downloadedContent, [collectionId]: others },
        downloadingQueue: queueWithout(target),
      });
      return true;
    },
    async deleteCollection(collectionId: string) {
      const isGone = await stored.deleteCollectionFolderAction(collectionId);
      if (isGone) forget([collectionId]);
      return isGone;
    },
    async deleteAllCollections() {
      const isGone = await stored.deleteAllCollectionFolders();
      if (isGone) forget(Object.keys(store.get().downloadedContent));
      return isGone;
    },
  };
}
