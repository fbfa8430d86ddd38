/*
 * Turns a download target into the signed address to read from and the two paths to write to. It
 * looks up the lesson, then makes sure of a signed address and of the folders. An undefined result
 * means that no transfer may start: either the download is no longer under way, which passes
 * silently, or a toast has told the member why.
 */
import { getLessonsByIds } from '@/api/lessons';
import type { DownloadTarget } from '@/contexts/DownloadContentContext';
import { AUDIO_FILE_EXTENSION, VIDEO_FILE_EXTENSION } from '@/defines';
import type { DownloadedContentFiles } from './createDownloadedContentFiles';
import type { DownloadState } from './createDownloadState';
import type { DownloadNeighbours } from './types';

/**
 * `transferFile` writes to `from` and moves the finished file to `to`. A file that already stands
 * at `to` counts as downloaded.
 */
export type Prepared = Record<'url' | 'from' | 'to', string>;

export function createPreparation(
  { fetchAndUpdateSignedUrls, getSignedUrlsObjectForId, showToast }: DownloadNeighbours,
  stored: DownloadedContentFiles,
  { publish, queueWithout }: DownloadState,
) {
  /** Where to read and where to write; nothing when the lesson can't be downloaded now. */
  return async function prepare(
    target: DownloadTarget,
    isUnderWay: () => boolean,
  ): Promise<Prepared | undefined> {
    const { collectionId, lessonId } = target;
    const [lesson] = await getLessonsByIds([lessonId], fetchAndUpdateSignedUrls);
    if (!isUnderWay()) return undefined;
    // Only this lesson leaves the queue; the others that wait can still succeed.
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
    // This one check covers both waits above, for the signed address and for the folders.
    if (!isUnderWay()) return undefined;
    if (!folders) {
      showToast("Downloads can't be kept in a private window or on a full device.");
      // The downloads that wait would fail too. They are dropped, so that the message comes only once.
      publish({ downloadingQueue: [] });
      return undefined;
    }

    // Asked again, because the fetch above may just have brought the address.
    const urls = getSignedUrlsObjectForId(lessonId);
    const isVideo = lesson.mediaType === 'video';
    const url = isVideo ? urls?.videoUrl : urls?.audioUrl;
    if (!url) {
      showToast('Selected lesson cannot be downloaded. Please try again later.');
      return undefined;
    }
    // The name is joined to the folder paths as it is, so those must end with their own separator.
    const name = lessonId + (isVideo ? VIDEO_FILE_EXTENSION : AUDIO_FILE_EXTENSION);
    return { url, from: folders.tempCollectionPath + name, to: folders.permCollectionPath + name };
  };
}
