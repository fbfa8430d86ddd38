/*
 * Joins the parts of the download feature around one published state, and adds what concerns them
 * together: scanning the device, changing the member and answering a new connection. A scan reads
 * the folders, has `lists` part them into the member's lessons and nobody's, deletes the latter
 * and publishes the former. `start` belongs before `setMember`, so that leftovers are cleared and
 * the setting is read first.
 */
import { getFileSizes } from '@/api/signedUrls';
import type { StreamPaths } from '@/api/signedUrls/types';
import type { DownloadContentContextValue } from '@/contexts/DownloadContentContext';
import type { ConnectionType } from '@/contexts/NetworkConnectionContext';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';
import { createDeletions } from './createDeletions';
import { createDownload } from './createDownload';
import { createDownloadedContentFiles } from './createDownloadedContentFiles';
import { createDownloadQueue } from './createDownloadQueue';
import { createDownloadReports } from './createDownloadReports';
import { createDownloadState } from './createDownloadState';
import { createWifiSetting } from './createWifiSetting';
import type { DownloadDevice, DownloadNeighbours } from './types';

/** A member's downloads: what the device holds of them, and what may be done with them. */
export function createDownloadedContentActions(neighbours: DownloadNeighbours, device: DownloadDevice) {
  const { files, lists, storage, keepDocuments } = device;
  const { sendEvent, setUserProperty } = neighbours;
  const stored = createDownloadedContentFiles(files);
  const state = createDownloadState(files, keepDocuments, stored.scan);
  const { store, publish } = state;
  const reports = createDownloadReports(sendEvent);
  const wifiSetting = createWifiSetting(storage, state, setUserProperty);
  const current = createDownload(neighbours, device, stored, state, reports);
  const queue = createDownloadQueue(neighbours, current, stored, state, reports);

  // Asks only for sizes not known yet. They are merged into the state as it is after the request,
  // so sizes that arrived meanwhile are kept.
  async function fetchFileSizes(items: StreamPaths[]) {
    const unknown = items.filter(({ id }) => !store.get().fileSizes[id]);
    const sizes = unknown.length ? await getFileSizes(unknown) : {};
    if (Object.keys(sizes).length) publish({ fileSizes: { ...store.get().fileSizes, ...sizes } });
    return store.get().fileSizes;
  }

  async function scan() {
    try {
      // Reading and deleting take time. If the member changes meanwhile, the result belongs to
      // someone else and is dropped.
      const owner = lists.member();
      const content = await stored.scan();
      if (lists.member() !== owner) return;
      const { own, nobodys } = lists.part(content);
      // Comes before the check for an owner, so files on nobody's list also go when no member is
      // set.
      await Promise.all(
        nobodys.map(({ collectionId, lessonId }) => stored.deleteLessonFileAction(collectionId, lessonId)),
      );
      if (!owner || lists.member() !== owner) return;
      const counts = Object.values(own).map((lessons) => Object.keys(lessons).length);
      setUserProperty(TRAITS.downloaded_collections(counts.length));
      setUserProperty(TRAITS.downloaded_lessons(counts.reduce((sum, count) => sum + count, 0)));
      state.publishScan(own);
    } catch (error) {
      log('[DOWNLOADS]', 'Could not read what is downloaded', error);
      // Publishing a scan reads the free space too; when the scan fails, it has to be read here.
      await state.readFreeSpace();
    }
  }

  return {
    store,
    /** Reads what earlier runs left on the device. */
    start: () => Promise.all([wifiSetting.read(), stored.clearTempDirectory()]),
    /** Shows this member's downloads. A download that is under way for the former member ends. */
    async setMember(memberId?: string) {
      // The new member is set first, so that a scan still running sees the change and gives up.
      // The transfers are collected before `clear` empties the places they are found in, and
      // `allSettled` lets the scan go on even if a cancel fails.
      if (memberId === lists.member()) return;
      lists.setMember(memberId);
      current.abandon();
      const transfers = state.transfers();
      state.clear();
      await Promise.allSettled(transfers.map((transfer) => transfer.cancel()));
      await scan();
    },
    /** In front again: another page of the browser may have downloaded something, or deleted it. */
    comeBack: scan,
    connectionChanged(connection: ConnectionType) {
      if (connection === 'none') return;
      // Records that could not be read when their download ended are read now.
      void state.keepRecords();
      queue.goOnWhenConnected();
    },
    operations: {
      ...queue.operations,
      ...createDeletions(stored, lists, state, reports),
      toggleDownloadOnWifiStatus: wifiSetting.toggleDownloadOnWifiStatus,
      fetchFileSizes,
      getDownloadSessionId: reports.getDownloadSessionId,
    } satisfies Partial<DownloadContentContextValue>,
  };
}
