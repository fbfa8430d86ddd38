import type { DownloadTarget } from '@/contexts/DownloadContentContext';
import { withoutAddresses } from '@/device/audio/withoutAddresses';
import { log } from '@/utils/log';
import type { DownloadedContentFiles } from './createDownloadedContentFiles';
import type { DownloadedState } from './createDownloadQueries';
import type { DownloadReports } from './createDownloadReports';
import { keyOf, STOPPED, type DownloadState } from './createDownloadState';
import { createFileTransfer } from './createFileTransfer';
import { createPreparation } from './createPreparation';
import type { DownloadDevice, DownloadNeighbours } from './types';

/** A message from outside may quote the media address, and with it the signature that opens the file. */
export const reasonOf = (error: unknown) =>
  withoutAddresses(error instanceof Error ? error.message : String(error));

/** The one download under way, from its first event to its last. */
export function createDownload(
  neighbours: DownloadNeighbours,
  device: DownloadDevice,
  stored: DownloadedContentFiles,
  state: DownloadState,
  reports: DownloadReports,
) {
  const { store, publish, pausedTransfers } = state;
  const prepare = createPreparation(neighbours, stored, state);
  const transferFile = createFileTransfer(device, stored, state);
  /**
   * Stands for the download under way. A pause or a cancellation takes it away: then the download that began with it
   * ends.
   */
  let turn: object | undefined;

  return {
    abandon() {
      turn = undefined;
    },

    /** `startNext` isn't called after a pause or a cancellation: the code that stopped the download does so. */
    async download(
      target: DownloadTarget,
      startNext: () => Promise<void>,
      change?: Partial<DownloadedState>,
    ) {
      const { collectionId, lessonId } = target;
      const own = (turn = {});
      const isUnderWay = () => turn === own;
      reports.started(target, store.get().getFileSizeForId(lessonId));
      publish({ ...change, downloadingContent: { [collectionId]: { [lessonId]: 'aboutToStart' } } });

      const prepared = await prepare(target, isUnderWay);
      if (!isUnderWay()) return;
      if (!prepared) {
        publish(STOPPED);
        await startNext();
        return;
      }
      try {
        if (!(await transferFile(target, prepared, isUnderWay))) {
          log('[downloadLessonCommonCode]', 'Download canceled. Please try again!');
          return;
        }
      } catch (error) {
        if (!isUnderWay()) return;
        log('[downloadLessonCommonCode]', 'Download failed. Please try again!', 'Error:', reasonOf(error));
        reports.failed(target, store.get().downloadOnlyOnWifi);
        device.lists.drop(keyOf(target));
        await stored.deleteTempLessonFileAction(collectionId, lessonId);
        if (!isUnderWay()) return;
        publish(STOPPED);
        neighbours.showToast('A download failed. Please try again.');
        await startNext();
        return;
      }
      pausedTransfers.delete(keyOf(target));
      const { downloadedContent } = store.get();
      publish({
        // If the member pressed "stop" when the last byte was there, the file is kept all the same.
        ...(isUnderWay() && STOPPED),
        downloadedContent: {
          ...downloadedContent,
          [collectionId]: { ...downloadedContent[collectionId], [lessonId]: {} },
        },
      });
      await startNext();
      reports.ended(target);
    },
  };
}

export type Download = ReturnType<typeof createDownload>;
