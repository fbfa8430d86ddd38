/*
 * Decides when a lesson may download and carries out pause, resume and cancellation. A request
 * starts at once if nothing is under way and otherwise joins the queue; each download gets
 * `startNext` to call when it ends. Stopping one means calling `abandon`, after which the running
 * `download` no longer acts as the current one. Since every wait lets other actions in, the state
 * is read or compared again afterwards.
 */
import type { DownloadTarget } from '@/contexts/DownloadContentContext';
import { log } from '@/utils/log';
import { reasonOf, type Download } from './createDownload';
import type { DownloadedContentFiles } from './createDownloadedContentFiles';
import type { DownloadReports } from './createDownloadReports';
import { isFor, keyOf, STOPPED, type DownloadState } from './createDownloadState';
import type { DownloadNeighbours } from './types';

/** Lets one lesson download at a time, while the others wait. */
export function createDownloadQueue(
  { getInternetConnectionType }: Pick<DownloadNeighbours, 'getInternetConnectionType'>,
  { download, abandon }: Download,
  stored: DownloadedContentFiles,
  { store, publish, pausedTransfers, entryOf, queueWithout }: DownloadState,
  reports: DownloadReports,
) {
  // Set when `startNext` found a lesson but no connection, and cleared by the next attempt. It
  // keeps connection changes from starting a queue that isn't waiting for them.
  let isWaitingForConnection = false;

  const isAnyLessonDownloading = () => store.get().isAnyLessonDownloading();
  const reportFailure = (target: DownloadTarget) => reports.failed(target, store.get().downloadOnlyOnWifi);

  async function startNext() {
    isWaitingForConnection = false;
    if (!store.get().downloadingQueue.length) return;
    const connection = await getInternetConnectionType();
    // Read after the wait, because the queue and the setting may have changed during it.
    const { downloadingQueue, downloadOnlyOnWifi } = store.get();
    const [first, ...rest] = downloadingQueue;
    // A paused first entry holds back those behind it: with A paused and B waiting, nothing starts
    // here.
    if (!first || first.paused || isAnyLessonDownloading()) return;
    // Without a connection the queue is kept for later, but on a connection the member's setting
    // rules out it is emptied. Otherwise the lesson leaves the queue in the same `publish` that
    // marks it as starting.
    if (connection === 'none') isWaitingForConnection = true;
    else if (downloadOnlyOnWifi && connection !== 'wifi') publish({ downloadingQueue: [] });
    else void download(first, startNext, { downloadingQueue: rest });
  }

  async function downloadLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    if (isAnyLessonDownloading()) publish({ downloadingQueue: [...store.get().downloadingQueue, target] });
    else await download(target, startNext);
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
    // There is no transfer to pause yet, so the preparation is abandoned. The 'paused' entry still
    // counts as downloading, which keeps other lessons waiting.
    if (entry === 'aboutToStart') {
      abandon();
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
    // The download may have ended before it could be paused.
    if (entryOf(target) !== entry) return;
    // Comes after the pause has succeeded: if it fails, the download keeps its turn and can end
    // normally.
    abandon();
    pausedTransfers.set(keyOf(target), entry);
    publish(STOPPED);
  }

  async function resumeDownloadingLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    const entry = entryOf(target);
    // A lesson paused before its transfer began calls `download` directly, since `downloadLesson`
    // would see its own 'paused' entry as a running download and queue it.
    if (markInQueue(target, false)) {
      if (!isAnyLessonDownloading()) await startNext();
    } else if (entry === 'paused') await download(target, startNext);
    else if (!entry) await downloadLesson(collectionId, lessonId);
  }

  /** Doesn't wait for the download that comes next. */
  async function cancelDownloadingLesson(collectionId: string, lessonId: string) {
    const target = { collectionId, lessonId };
    const entry = entryOf(target);
    const transfer = entry ?? pausedTransfers.get(keyOf(target));
    // Without an entry the lesson is only queued or paused, and abandoning would end the turn of
    // another lesson.
    if (entry) abandon();
    pausedTransfers.delete(keyOf(target));
    publish({ downloadingQueue: queueWithout(target) });
    // The entry may also be a text such as 'aboutToStart', which has nothing to cancel.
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
    // Another download may have taken over during the waits, and its entry mustn't be cleared.
    if (entry && entryOf(target) === entry) publish(STOPPED);
    if (!isAnyLessonDownloading()) await startNext();
  }

  return {
    // Needn't know the kind of connection: `startNext` asks again and goes back to waiting if
    // there is still none.
    goOnWhenConnected() {
      if (isWaitingForConnection && !isAnyLessonDownloading()) void startNext();
    },
    operations: {
      downloadLesson,
      pauseDownloadingLesson,
      resumeDownloadingLesson,
      cancelDownloadingLesson,
    },
  };
}
