import {
  downloadContentDefaults,
  type DownloadMap,
  type DownloadTarget,
} from '@/contexts/DownloadContentContext';
import { DEFAULT_DOWNLOADING_PROGRESS_INFO } from '@/defines';
import type { FileStore } from '@/device/files/types';
import type { Transfer } from '@/device/transfers/types';
import { createStore, type Store } from '@/utils/createStore';
import { log } from '@/utils/log';
import { createDownloadQueries, type DownloadedState } from './createDownloadQueries';

type Published = DownloadedState & ReturnType<typeof createDownloadQueries>;
export type DownloadState = ReturnType<typeof createDownloadState>;

export const keyOf = ({ collectionId, lessonId }: DownloadTarget) => `${collectionId}/${lessonId}`;
export const isFor = (target: DownloadTarget) => (entry: DownloadTarget) => keyOf(entry) === keyOf(target);

/** What becomes of the published state when nothing downloads any more. */
export const STOPPED = {
  downloadingContent: {},
  downloadingProgressInfo: DEFAULT_DOWNLOADING_PROGRESS_INFO,
};

/**
 * What every reader of downloads sees. `keepDocuments` is told which documents must be readable without a
 * connection, in place of those told before.
 */
export function createDownloadState(
  files: Pick<FileStore, 'freeSpace'>,
  keepDocuments: (paths: string[]) => Promise<void>,
  readFolders: () => Promise<DownloadMap<object>>,
) {
  const pausedTransfers = new Map<string, Transfer>();
  let freeSpace: number | undefined;
  let isScanned = false;
  let lastKeeping = 0;

  const createQueries = () =>
    createDownloadQueries(() => store.get(), {
      hasPausedTransfer: (target) => pausedTransfers.has(keyOf(target)),
      freeSpace: () => freeSpace,
    });
  const { downloadedContent, downloadingQueue, downloadOnlyOnWifi, fileSizes } = downloadContentDefaults;
  const initial: DownloadedState = {
    ...STOPPED,
    downloadedContent,
    downloadingQueue,
    downloadOnlyOnWifi,
    fileSizes,
  };
  const store: Store<Published> = createStore({ ...initial, ...createQueries() });

  async function readFreeSpace() {
    try {
      freeSpace = await files.freeSpace();
      publish({});
    } catch (error) {
      log('[DOWNLOADS]', 'Could not read the free space', error);
    }
  }

  /**
   * Has the database's records of all downloads kept on the device: their titles, lengths and order are needed without
   * a connection. The folders are read again, because another tab of the browser may have downloaded something.
   */
  async function keepRecords() {
    const turn = (lastKeeping += 1);
    const onDevice = await readFolders().catch((): DownloadMap<object> => ({}));
    // Before the folders were read for the first time we don't know what has to be kept.
    if (!isScanned || turn !== lastKeeping) return;
    const { downloadedContent, downloadingContent } = store.get();
    const contents: DownloadMap<object | string>[] = [downloadedContent, onDevice, downloadingContent];
    const paths = contents
      .flatMap((content) => Object.entries(content))
      .filter(([, lessons]) => Object.keys(lessons).length > 0)
      .flatMap(([collectionId, lessons]) => [
        `contentGroups/${collectionId}`,
        ...Object.keys(lessons).map((lessonId) => `lessons/${lessonId}`),
      ]);
    void keepDocuments([...new Set(paths)]);
  }

  function publish(change: Partial<DownloadedState>) {
    store.set({ ...change, ...createQueries() });
    if (change.downloadedContent) void readFreeSpace();
    if (change.downloadedContent || change.downloadingContent) void keepRecords();
  }

  return {
    store,
    publish,
    readFreeSpace,
    keepRecords,
    pausedTransfers,
    /** The running one and those that are paused. */
    transfers: () =>
      [
        ...Object.values(store.get().downloadingContent).flatMap((lessons) => Object.values(lessons)),
        ...pausedTransfers.values(),
      ].filter((entry) => typeof entry === 'object'),
    /** Empties the state before another member's downloads are read. */
    clear() {
      isScanned = false;
      pausedTransfers.clear();
      publish({ ...STOPPED, downloadingQueue: [], downloadedContent: {} });
    },
    publishScan(content: DownloadedState['downloadedContent']) {
      const isKnown = isScanned && JSON.stringify(content) === JSON.stringify(store.get().downloadedContent);
      isScanned = true;
      if (!isKnown) publish({ downloadedContent: content });
    },
    entryOf: ({ collectionId, lessonId }: DownloadTarget) =>
      store.get().downloadingContent[collectionId]?.[lessonId],
    queueWithout: (target: DownloadTarget) =>
      store.get().downloadingQueue.filter((entry) => !isFor(target)(entry)),
  };
}
