import type { DownloadingProgressInfo, DownloadTarget } from '@/contexts/DownloadContentContext';
import type { Transfer, TransferAnswer } from '@/device/transfers/types';
import { log } from '@/utils/log';
import type { DownloadedContentFiles } from './createDownloadedContentFiles';
import { isFor, keyOf, type DownloadState } from './createDownloadState';
import type { Prepared } from './createPreparation';
import { isProgressNews } from './isProgressNews';
import type { DownloadDevice } from './types';

/** A network that asks for a login, as in a hotel, answers every address with its own page and reports success. */
const isNoMedia = ({ type = '' }: TransferAnswer) => /^\s*text\/|[/+](json|xml)\b/i.test(type);

export function createFileTransfer(
  { files, createTransfer, lists }: DownloadDevice,
  stored: DownloadedContentFiles,
  { store, publish, pausedTransfers, entryOf }: DownloadState,
) {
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

  /** False when it was paused or cancelled, or its member has left. Fails unless the whole file is in its place. */
  return async function transferFile(
    target: DownloadTarget,
    { url, from, to }: Prepared,
    isWanted: () => boolean,
  ) {
    const owner = lists.member();
    const { exists } = await files.info(to);
    if (!isWanted()) return false;
    // Another member of this device may have downloaded it already.
    if (exists) {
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
    if (isNoMedia(answer)) throw new Error(`A lesson came as ${answer.type}`);
    // The member may have deleted all downloads meanwhile, which removes the folders too.
    await stored.checkIfNecessaryDirectoriesExist(target.collectionId);
    if (lists.member() !== owner) return false;
    // The list comes first: a file that is on no member's list would be removed.
    lists.add(keyOf(target));
    await files.move(from, to);
    return lists.member() === owner;
  };
}
