import { getLessonsByIds } from '@/api/lessons';
import { getFileSizes } from '@/api/signedUrls';
import type { StreamPaths } from '@/api/signedUrls/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type {
  DownloadContentContextValue,
  DownloadingProgressInfo,
  DownloadTarget,
} from '@/contexts/DownloadContentContext';
import type { ConnectionType, NetworkConnectionContextValue } from '@/contexts/NetworkConnectionContext';
import type { SignedUrlContextValue } from '@/contexts/SignedUrlContext';
import type { ToastContextValue } from '@/contexts/ToastContext';
import { AUDIO_FILE_EXTENSION, VIDEO_FILE_EXTENSION } from '@/defines';
import { withoutAddresses } from '@/device/audio/withoutAddresses';
import type { FileStore } from '@/device/files/types';
import type { CreateTransfer, Transfer } from '@/device/transfers/types';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { log } from '@/utils/log';
import { createDeletions } from './createDeletions';
import { createDownloadedContentFiles } from './createDownloadedContentFiles';
import type { DownloadLists } from './createDownloadLists';
import type { DownloadedState } from './createDownloadQueries';
import { createDownloadReports } from './createDownloadReports';
import { createDownloadState, isFor, keyOf, STOPPED } from './createDownloadState';
import { createWifiSetting, type SettingStore } from './createWifiSetting';
import { isProgressNews } from './isProgressNews';

export type DownloadDevice = {
  files: FileStore;
  createTransfer: CreateTransfer;
  storage: SettingStore;
  keepDocuments: (paths: string[]) => Promise<void>;
  lists: DownloadLists;
};

export type DownloadNeighbours = Pick<
  SignedUrlContextValue,
  'fetchAndUpdateSignedUrls' | 'getSignedUrlsObjectForId'
> &
  Pick<AnalyticsContextValue, 'sendEvent' | 'setUserProperty'> &
  Pick<ToastContextValue, 'showToast'> &
  NetworkConnectionContextValue;

type Prepared = Record<'url' | 'from' | 'to', string>;

/** An outside message may quote the media address, which carries its own signature. */
const reasonOf = (error: unknown) => withoutAddresses(error instanceof Error ? error.message : String(error));

/** Downloads one lesson at a time, while the others wait in a queue. */
export function createDownloadedContentActions(
  neighbours: DownloadNeighbours,
  { files, createTransfer, storage, keepDocuments, lists }: DownloadDevice,
) {
  const { showToast, fetchAndUpdateSignedUrls, getSignedUrlsObjectForId } = neighbours;
  const stored = createDownloadedContentFiles(files);
  const state = createDownloadState(files, keepDocuments);
  const { store, publish, pausedTransfers, entryOf, queueWithout } = state;
  const reports = createDownloadReports(neighbours.sendEvent);
  const wifiSetting = createWifiSetting(storage, state, neighbours.setUserProperty);
  /** Belongs to the download under way. One that no longer finds its own was paused or cancelled, and ends. */
  let turn: object | undefined;
  let isWaitingForConnection = false;
  let started = Promise.resolve();

  const isAnyLessonDownloading = () => store.get().isAnyLessonDownloading();
  const reportFailure = (target: DownloadTarget) => reports.failed(target, store.get().downloadOnlyOnWifi);

  async function startNext() {
    isWaitingForConnection = false;
    if (!store.get().downloadingQueue.length) return;
    const connection = await neighbours.getInternetConnectionType();
    const { downloadingQueue, downloadOnlyOnWifi } = store.get();
    const [first, ...rest] = downloadingQueue;
    if (!first || first.paused || isAnyLessonDownloading()) return;
    if (connection === 'none') isWaitingForConnection = true;
    else if (downloadOnlyOnWifi && connection !== 'wifi') publish({ downloadingQueue: [] });
    else void download(first, { downloadingQueue: rest });
  }

  function onProgress(target: DownloadTarget, transfer: Transfer, written: number, expected: number) {
    if (entryOf(target) !== transfer) return;
    const { collectionId, lessonId } = target;
    const report: DownloadingProgressInfo = {
      collectionId,
      lessonId,
      totalBytesWritten: written,
      totalBytesExpectedToWrite: expected,
    };
    const last = store.get().downloadingProgressInfo;
    if (!isProgressNews(report, last)) return;
    if (!isFor(target)(last)) log('[DOWNLOADS]', `Lesson (${lessonId}): started downloading...`);
    publish({ downloadingProgressInfo: report });
  }

  /** Where to read and where to write; nothing when the lesson can't be downloaded now. */
  async function prepare(target: DownloadTarget, isUnderWay: () => boolean): Promise<Prepared | undefined> {
    const { collectionId, lessonId } = target;
    // At the start the temporary folder is cleared.
    await started;
    const [lesson] = await getLessonsByIds([lessonId], fetchAndUpdateSignedUrls);
    if (!isUnderWay()) return undefined;
    if (!lesson) {
      showToast('Selected lesson cannot be downloaded. Please try again.');
      publish({ downloadingQueue: queueWithout(target) });
      return undefined;
    }
    if (!getSignedUrlsObjectForId(lessonId)) {
      const { audioStreamPath, videoStreamPath } = lesson;
      await fetchAndUpdateSignedUrls([{ id: lessonId, audioStreamPath, videoStreamPath }]);
    }
    const folders = await stored.checkIfNecessaryDirectoriesExist(collectionId);
    if (!isUnderWay() || !folders) return undefined;

    const urls = getSignedUrlsObjectForId(lessonId);
    const isVideo = lesson.mediaType === 'video';
    const url = isVideo ? urls?.videoUrl : urls?.audioUrl;
    if (!url) {
      showToast('Selected lesson cannot be downloaded. Please try again later.');
      return undefined;
    }
    const name = lessonId + (isVideo ? VIDEO_FILE_EXTENSION : AUDIO_FILE_EXTENSION);
    return { url, from: folders.tempCollectionPath + name, to: folders.permCollectionPath + name };
  }

  /** False when it was paused or cancelled. Fails unless the whole file is in its place. */
  async function transferFile(target: DownloadTarget, { url, from, to }: Prepared) {
    const owner = lists.member();
    // Another member of this device may have it.
    if ((await files.info(to)).exists) {
      lists.add(keyOf(target));
      return true;
    }
    const kept = pausedTransfers.get(keyOf(target));
    pausedTransfers.delete(keyOf(target));
    const transfer: Transfer =
      kept ??
      createTransfer(url, from, ({ written, expected }) => onProgress(target, transfer, written, expected));
    publish({ downloadingContent: { [target.collectionId]: { [target.lessonId]: transfer } } });

    const answer = await (kept ? transfer.resume() : transfer.start());
    if (!answer) return false;
    if (answer.status < 200 || answer.status >= 300) throw new Error(`HTTP ${answer.status}`);
    // The member may have deleted all downloads meanwhile, and the folders with them.
    await stored.checkIfNecessaryDirectoriesExist(target.collectionId);
    if (lists.member() !== owner) return false;
    // On the list first: a file that is on none is cleared away.
    lists.add(keyOf(target));
    await files.move(from, to);
    return true;
  }

  async function download(target: DownloadTarget, change: Partial<DownloadedState> = {}) {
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
      if (!(await transferFile(target, prepared))) {
        log('[downloadLessonCommonCode]', 'Download canceled. Please try again!');
        return;
      }
    } catch (error) {
      if (!isUnderWay()) return;
      log('[downloadLessonCommonCode]', 'Download failed. Please try again!', 'Error:', reasonOf(error));
      reportFailure(target);
      lists.drop(keyOf(target));
      await stored.deleteTempLessonFileAction(collectionId, lessonId);
      if (!isUnderWay()) return;
      publish(STOPPED);
      showToast('A download failed. Please try again.');
      await startNext();
      return;
    }
    pausedTransfers.delete(keyOf(target));
    const { downloadedContent } = store.get();
    const isStillUnderWay = isUnderWay();
    publish({
      // A member who stopped it at the very last moment has the file all the same.
      ...(isStillUnderWay && STOPPED),
      downloadedContent: {
        ...downloadedContent,
        [collectionId]: { ...downloadedContent[collectionId], [lessonId]: {} },
      },
    });
    if (isStillUnderWay) await startNext();
    reports.ended(target);
  }

  async function downloadLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    if (isAnyLessonDownloading()) publish({ downloadingQueue: [...store.get().downloadingQueue, target] });
    else await download(target);
  }

  /** False when the lesson isn't queued. */
  function markInQueue(target: DownloadTarget, paused: boolean) {
    const queue = store.get().downloadingQueue;
    const first = queue.find(isFor(target));
    if (first)
      publish({ downloadingQueue: queue.map((entry) => (entry === first ? { ...entry, paused } : entry)) });
    return !!first;
  }

  async function pauseDownloadingLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    reports.paused(target);
    if (markInQueue(target, true)) return;
    const entry = entryOf(target);
    if (!entry || entry === 'paused') return;
    if (entry === 'aboutToStart') {
      turn = undefined;
      publish({ downloadingContent: { [collectionId]: { [lessonId]: 'paused' } } });
      return;
    }
    try {
      await entry.pause();
    } catch (error) {
      log('[pauseDownloadingLesson]', `Error at pausing ${keyOf(target)}. Error: `, reasonOf(error));
      reportFailure(target);
      return;
    }
    // It may have come to its end first.
    if (entryOf(target) !== entry) return;
    turn = undefined;
    pausedTransfers.set(keyOf(target), entry);
    publish(STOPPED);
  }

  async function resumeDownloadingLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    const entry = entryOf(target);
    if (markInQueue(target, false)) {
      if (!isAnyLessonDownloading()) await startNext();
    } else if (entry === 'paused') await download(target);
    else if (!entry) await downloadLesson(collectionId, lessonId);
  }

  /** Doesn't wait for the download that comes next. */
  async function cancelDownloadingLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    const entry = entryOf(target);
    const transfer = entry ?? pausedTransfers.get(keyOf(target));
    if (entry) turn = undefined;
    pausedTransfers.delete(keyOf(target));
    publish({ downloadingQueue: queueWithout(target) });
    if (typeof transfer === 'object') {
      try {
        await transfer.cancel();
        reports.getDownloadSessionId(lessonId, true);
      } catch (error) {
        const what = `lesson ID ${lessonId}(collection ID: ${collectionId})`;
        log(
          '[cancelDownloadingLesson]',
          `Error at canceling download with ${what}. Error: `,
          reasonOf(error),
        );
        reportFailure(target);
      }
      await stored.deleteTempLessonFileAction(collectionId, lessonId);
    }
    if (entry && entryOf(target) === entry) publish(STOPPED);
    if (!isAnyLessonDownloading()) await startNext();
  }

  async function fetchFileSizes(items: StreamPaths[]) {
    const unknown = items.filter(({ id }) => !store.get().fileSizes[id]);
    const sizes = unknown.length ? await getFileSizes(unknown) : {};
    if (Object.keys(sizes).length) publish({ fileSizes: { ...store.get().fileSizes, ...sizes } });
    return store.get().fileSizes;
  }

  async function scan() {
    try {
      const owner = lists.member();
      const content = await stored.scan();
      if (lists.member() !== owner) return;
      const { own, nobodys } = lists.part(content);
      await Promise.all(
        nobodys.map(({ collectionId, lessonId }) => stored.deleteLessonFileAction(collectionId, lessonId)),
      );
      if (!owner || lists.member() !== owner) return;
      const counts = Object.values(own).map((lessons) => Object.keys(lessons).length);
      neighbours.setUserProperty(TRAITS.downloaded_collections(counts.length));
      neighbours.setUserProperty(TRAITS.downloaded_lessons(counts.reduce((sum, count) => sum + count, 0)));
      state.publishScan(own);
    } catch (error) {
      log('[DOWNLOADS]', 'Could not read what is downloaded', error);
      await state.readFreeSpace();
    }
  }

  return {
    store,
    /** Reads what earlier runs left on the device. */
    start() {
      started = Promise.all([wifiSetting.read(), stored.clearTempDirectory()]).then(() => {});
      return started;
    },
    /** Shows the downloads of this member. Those that the former one was waiting for end. */
    async setMember(memberId?: string) {
      if (memberId === lists.member()) return;
      lists.setMember(memberId);
      turn = undefined;
      const running = Object.values(store.get().downloadingContent).flatMap((lessons) =>
        Object.values(lessons),
      );
      const transfers = [...running, ...pausedTransfers.values()].filter(
        (entry) => typeof entry === 'object',
      );
      state.clear();
      await Promise.allSettled(transfers.map((transfer) => transfer.cancel()));
      await scan();
    },
    connectionChanged(connection: ConnectionType) {
      if (connection === 'none') return;
      // Some may not have been readable when their download ended.
      state.keepRecords();
      if (isWaitingForConnection && !isAnyLessonDownloading()) void startNext();
    },
    operations: {
      downloadLesson,
      pauseDownloadingLesson,
      resumeDownloadingLesson,
      cancelDownloadingLesson,
      ...createDeletions(stored, lists, state, reports),
      toggleDownloadOnWifiStatus: wifiSetting.toggleDownloadOnWifiStatus,
      fetchFileSizes,
      getDownloadSessionId: reports.getDownloadSessionId,
    } satisfies Partial<DownloadContentContextValue>,
  };
}
