/*
 * Turns the download context's facts about single lessons into one state, one progress figure and
 * one button for a collection. A press on the button starts, offers to stop or deletes, depending
 * on that state. A start first goes through the connection, the Wi-Fi rule and the free space, and
 * only then asks the context for each lesson that is missing. While those checks run, a ref keeps
 * a second start of the same collection out and a piece of state shows the whole list as
 * downloading. The single-lesson functions share the same checks and the same guard.
 */
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { formatBytes } from '@/api/signedUrls';
import {
  DownloadContentContext,
  type DownloadContentContextValue,
  type DownloadingProgressInfo,
} from '@/contexts/DownloadContentContext';
import { NetworkConnectionContext } from '@/contexts/NetworkConnectionContext';
import { showAlert } from '@/device/dialogs';
import { files } from '@/device/files';
import { getProjectErrorForCode } from '@/utils/errors';
import { log } from '@/utils/log';
import { useReportRefusedDownload } from './useReportRefusedDownload';
import { useStable } from './useStable';

type Options = {
  collection?: ContentGroup;
  lessons: Lesson[];
  onToast?: (message: string) => void;
  downloadingMessage?: string;
  downloadedMessage?: string;
};

export type CollectionDownloadState = 'download' | 'downloading' | 'downloaded';

/**
 * Passes on only the stream path that belongs to the lesson's media type, so that a video lesson
 * is measured by its video and others by their audio.
 */
const pathOf = ({ id, mediaType, videoStreamPath, audioStreamPath }: Lesson) =>
  mediaType === 'video' ? { id, videoStreamPath } : { id, audioStreamPath };

/** How much of one lesson is there, from 0 to 1, while it is the one that downloads. */
export function lessonDownloadFraction(
  progress: DownloadingProgressInfo,
  collectionId: string | undefined,
  lessonId: string,
  knownSize = 0,
) {
  if (!collectionId || progress.collectionId !== collectionId || progress.lessonId !== lessonId) return 0;
  // A total that is not above zero gives way to the known size: 30 bytes written of a known 120
  // make 0.25. With neither there is nothing to divide by, and the result is 0. The cap at 1
  // covers a known size that is smaller than what arrives.
  const total = progress.totalBytesExpectedToWrite > 0 ? progress.totalBytesExpectedToWrite : knownSize;
  return total > 0 ? Math.min(1, progress.totalBytesWritten / total) : 0;
}

/** In bytes. What can't be measured hinders no download. */
async function measureSpace(
  wanted: Lesson[],
  fetchFileSizes: DownloadContentContextValue['fetchFileSizes'],
): Promise<{ needed: number; free: number }> {
  try {
    const sizes = await fetchFileSizes(wanted.map(pathOf));
    // A lesson without a size counts as 0, so the sum can be lower than what the download will
    // take.
    const sizeOf = ({ id }: Lesson) => sizes[id]?.videoSize ?? sizes[id]?.audioSize ?? 0;
    return {
      needed: wanted.reduce((sum, lesson) => sum + sizeOf(lesson), 0),
      free: await files.freeSpace(),
    };
  } catch (error) {
    log('[useCollectionDownload]', 'Could not check free space before downloading.', error);
    // A need of 0 is what `hasSpaceFor` takes as unknown and lets pass. The 0 for free space is
    // not looked at then.
    return { needed: 0, free: 0 };
  }
}

/** A whole path or course for the time without a connection: one state, one progress, one button. */
export function useCollectionDownload({
  collection,
  lessons,
  onToast,
  downloadingMessage = 'Downloading…',
  downloadedMessage = 'Downloaded for offline',
}: Options) {
  const downloads = use(DownloadContentContext);
  const { getInternetConnectionType } = use(NetworkConnectionContext);
  const reportRefused = useReportRefusedDownload();
  // Held for each collection, because the page may show another one while the first is still being checked.
  const checked = useRef(new Set<string>());
  // The ref blocks a second press at once, without waiting for a render; this state is what makes
  // the button change. It is filled for whole-list starts only, so checking one lesson does not
  // show the entire collection as downloading.
  const [startingIds, setStartingIds] = useState<readonly string[]>([]);
  const collectionId = collection?.id;

  const isDownloaded = ({ id }: Lesson) => !!collectionId && downloads.isLessonDownloaded(collectionId, id);
  const isPending = ({ id }: Lesson) =>
    !!collectionId &&
    (downloads.isLessonDownloading(collectionId, id) ||
      downloads.isLessonInDownloadingQueue(collectionId, id));

  function findState(): CollectionDownloadState {
    if (collectionId && startingIds.includes(collectionId)) return 'downloading';
    // Each lesson must be done or on its way. If `a` runs, `b` is queued and `c` is neither, the
    // state stays "download", and a press then asks for `c` alone.
    if (lessons.some(isPending) && lessons.every((lesson) => isDownloaded(lesson) || isPending(lesson)))
      return 'downloading';
    // The length is checked because `every` is true for an empty list, which would otherwise count
    // as downloaded.
    return lessons.length > 0 && lessons.every(isDownloaded) ? 'downloaded' : 'download';
  }
  const state = findState();

  const info = downloads.downloadingProgressInfo;
  const running = lessons.find(({ id }) => id === info.lessonId);
  const fraction = running
    ? lessonDownloadFraction(info, collectionId, running.id, downloads.getFileSizeForId(running.id))
    : 0;
  // With two of four lessons done and a third half way, this is (2 + 0.5) / 4 = 0.625. The cap is
  // for a lesson that already counts as done while the progress info still names it: four done
  // plus a fraction of 1 would give 1.25.
  const progress = lessons.length
    ? Math.min(1, (lessons.filter(isDownloaded).length + fraction) / lessons.length)
    : 0;

  const seen = useRef({ collectionId, state });
  const sayDownloaded = useEffectEvent(() => onToast?.(downloadedMessage));
  useEffect(() => {
    const before = seen.current;
    seen.current = { collectionId, state };
    // Comparing the ids keeps the message away when the page moves from a collection that is
    // downloading to another that was complete before.
    if (before.collectionId === collectionId && before.state === 'downloading' && state === 'downloaded')
      sayDownloaded();
  }, [collectionId, state]);

  async function hasSpaceFor(wanted: Lesson[]) {
    const { needed, free } = await measureSpace(wanted, downloads.fetchFileSizes);
    // An unknown size passes. Otherwise the need must be strictly below the free space, so that
    // the download can't fill the device to the last byte.
    if (needed === 0 || needed < free) return true;
    void reportRefused('noSpace', wanted[0].id, collectionId);
    showAlert(
      'Not Enough Space',
      `This download needs ${formatBytes(needed)}. You can free up space by managing your downloads in Profile → Downloads.`,
    );
    return false;
  }

  // `wanted` must not be empty, since the reports name its first lesson; `startDownload` sees to
  // that. The order matters too: the sizes are fetched only once there is a connection that may be
  // used.
  async function passesChecks(wanted: Lesson[]) {
    const connection = await getInternetConnectionType();
    if (connection === 'none') {
      onToast?.("You're offline. Connect to the internet to download.");
      return false;
    }
    if (downloads.downloadOnlyOnWifi && connection !== 'wifi') {
      void reportRefused('noWifi', wanted[0].id, collectionId);
      showAlert(
        'Waiting for Wi-Fi',
        'A Wi-Fi connection is required to download. You can turn off "Download over Wi-Fi only" in Profile → Downloads.',
      );
      return false;
    }
    return hasSpaceFor(wanted);
  }

  async function ask(wanted: Lesson[], groupId: string) {
    if (!(await passesChecks(wanted))) return false;
    // The downloads are not awaited. The result tells that they were asked for, not that they
    // finished.
    for (const { id } of wanted) void downloads.downloadLesson(groupId, id);
    return true;
  }

  /** Whether downloads were asked for. */
  async function startDownload(list: Lesson[], isWhole = false) {
    if (!collectionId || checked.current.has(collectionId)) return false;
    const wanted = list.filter((lesson) => !isDownloaded(lesson) && !isPending(lesson));
    if (!wanted.length) return false;
    // No `await` may come between the test of this set and this line, or two quick presses would
    // both get through.
    checked.current.add(collectionId);
    if (isWhole) setStartingIds((ids) => [...ids, collectionId]);
    // `finally` releases the collection after a refusal or a failure as well; otherwise its button
    // would stay blocked. The id is that of the render in which the press happened, even if the
    // page shows another collection by now.
    return ask(wanted, collectionId).finally(() => {
      checked.current.delete(collectionId);
      setStartingIds((ids) => ids.filter((id) => id !== collectionId));
    });
  }

  // The dialog that asks may have been open for a while, so this looks at the queue as it is now.
  const stopDownload = useStable(() => {
    if (!collectionId) return;
    const queued = downloads.downloadingQueue.filter((entry) => entry.collectionId === collectionId);
    const current = Object.keys(downloads.downloadingContent[collectionId] ?? {});
    // The queued ones go first. Otherwise the next of them would begin as soon as the running one is cancelled.
    for (const lessonId of [...queued.map((entry) => entry.lessonId), ...current])
      void downloads.cancelDownloadingLesson(collectionId, lessonId);
  });

  // Only an explicit `false` is told as a failure; `undefined` is reported as removed.
  const sayDeleted = (isGone: boolean | undefined) =>
    onToast?.(
      isGone === false ? getProjectErrorForCode('genericTryAgain').getUserMessage() : 'Download removed',
    );

  /** One lesson of the collection, with its own state, progress and button. */
  function ofLesson(lesson: Lesson): { state: CollectionDownloadState; progress: number } {
    if (isDownloaded(lesson)) return { state: 'downloaded', progress: 1 };
    if (!isPending(lesson)) return { state: 'download', progress: 0 };
    const knownSize = downloads.getFileSizeForId(lesson.id);
    return {
      state: 'downloading',
      progress: lessonDownloadFraction(info, collectionId, lesson.id, knownSize),
    };
  }

  async function toggleLesson(lesson: Lesson) {
    if (!collectionId) return;
    if (isDownloaded(lesson)) sayDeleted(await downloads.deleteLesson(collectionId, lesson.id));
    else if (isPending(lesson)) await downloads.cancelDownloadingLesson(collectionId, lesson.id);
    else await startDownload([lesson]);
  }

  async function toggle() {
    // During the checks the state is already "downloading". Without this guard, a second press
    // would open the stop dialog before anything had been queued.
    if (!collectionId || checked.current.has(collectionId)) return;
    if (state === 'downloading') {
      showAlert('Stop downloading?', 'Lessons that have finished downloading stay available offline.', [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Stop', style: 'destructive', onPress: stopDownload },
      ]);
    } else if (state === 'downloaded') {
      sayDeleted(await downloads.deleteCollection(collectionId));
    } else if (await startDownload(lessons, true)) onToast?.(downloadingMessage);
  }

  return {
    state,
    progress,
    /** Nothing has arrived yet. */
    isWaiting: state === 'downloading' && progress === 0,
    toggle,
    ofLesson,
    toggleLesson,
    // Resolves to false when nothing was asked for: the lesson is there or on its way, a check for
    // this collection is still running, or a check refused it.
    downloadOne: (lesson: Lesson) => startDownload([lesson]),
  };
}
