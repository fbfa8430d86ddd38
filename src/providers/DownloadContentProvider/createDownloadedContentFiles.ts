import type { MediaType } from '@/api/lessons/types';
import type { DownloadMap } from '@/contexts/DownloadContentContext';
import { AUDIO_FILE_EXTENSION, VIDEO_FILE_EXTENSION } from '@/defines';
import type { FileStore } from '@/device/files/types';
import { getPermAudioFilePath, getPermVideoFilePath, permMainDirectoryPath } from '@/playback/permFiles';
import { sharedPlace } from '@/services/tabLock';
import { log } from '@/utils/log';

/** A folder of this name holds lessons of the daily sessions' collection, whatever id that has. */
export const dailyKeloFolderName = 'dailyKeloCollection';

export const isPathAudioOrVideoMediaType = (path?: string): MediaType =>
  path?.includes(VIDEO_FILE_EXTENSION) ? 'video' : 'audio';

export type DownloadedContentFiles = ReturnType<typeof createDownloadedContentFiles>;

/**
 * The stored side of downloads. The folders are the record of what is downloaded: a file is written among the
 * temporary ones and moved when it is whole.
 */
export function createDownloadedContentFiles(files: FileStore) {
  const tempMainDirectoryPath = `${files.documentsFolder}tempFiles/`;
  const temporary = sharedPlace('temporary-downloads');
  let cleared: Promise<unknown> = Promise.resolve();
  const getTempAudioFilePath = (collectionId: string, lessonId: string) =>
    `${tempMainDirectoryPath}${collectionId}/${lessonId}${AUDIO_FILE_EXTENSION}`;
  const getTempVideoFilePath = (collectionId: string, lessonId: string) =>
    `${tempMainDirectoryPath}${collectionId}/${lessonId}${VIDEO_FILE_EXTENSION}`;

  async function checkIfExists(path: string) {
    try {
      return (await files.info(path)).exists;
    } catch (error) {
      log('[checkIfExists]', `Failed to get info about ${path}`, 'Error:', error);
      return false;
    }
  }

  /** Answers whether nothing is left there, also when nothing was. */
  async function remove(caller: string, path: string) {
    try {
      await files.delete(path);
    } catch (error) {
      log(`[${caller}]`, `Failed to delete ${path}`, 'Error:', error);
    }
    return !(await checkIfExists(path));
  }

  async function removeLesson(caller: string, audioPath: string, videoPath: string) {
    const existed = [await checkIfExists(audioPath), await checkIfExists(videoPath)];
    const isAudioGone = !existed[0] || (await remove(caller, audioPath));
    const isVideoGone = !existed[1] || (await remove(caller, videoPath));
    return {
      audio: existed[0] && isAudioGone,
      video: existed[1] && isVideoGone,
      isGone: isAudioGone && isVideoGone,
    };
  }

  return {
    /** The collection's two folders; nothing when one of the four could not be made. */
    async checkIfNecessaryDirectoriesExist(collectionId: string) {
      const permCollectionPath = `${permMainDirectoryPath}${collectionId}/`;
      const tempCollectionPath = `${tempMainDirectoryPath}${collectionId}/`;
      await cleared;
      await temporary.use();
      try {
        await files.makeFolder(permCollectionPath);
        await files.makeFolder(tempCollectionPath);
        return { permCollectionPath, tempCollectionPath };
      } catch (error) {
        log('[checkIfNecessaryDirectoriesExist]', 'Error creating folders. Error:', error);
        return undefined;
      }
    },

    /** What the device holds. An entry that can't be read is passed over. */
    async scan() {
      const content: DownloadMap<object> = {};
      const folders = (await files.info(permMainDirectoryPath)).exists
        ? await files.list(permMainDirectoryPath)
        : [];
      for (const collectionId of folders) {
        try {
          const names = await files.list(`${permMainDirectoryPath}${collectionId}/`);
          const ids = names.map((name) => name.slice(0, Math.max(0, name.indexOf('.')))).filter(Boolean);
          content[collectionId] = Object.fromEntries(ids.map((id) => [id, {}]));
        } catch (error) {
          log('[DOWNLOADS]', `Could not list "${collectionId}"`, error);
        }
      }
      return content;
    },

    /**
     * Removes what an earlier run left unfinished; no folder is made before that is done. If another tab of the browser
     * is downloading there, it is left for the next start.
     */
    clearTempDirectory: () =>
      (cleared = temporary.whenUnused(() => remove('clearTempDirectory', tempMainDirectoryPath))),

    /** `audio` and `video` tell what was there and is gone now. */
    deleteLessonFileAction: (collectionId: string, lessonId: string) =>
      removeLesson(
        'deleteLessonFileAction',
        getPermAudioFilePath(collectionId, lessonId),
        getPermVideoFilePath(collectionId, lessonId),
      ),

    deleteTempLessonFileAction: (collectionId: string, lessonId: string) =>
      removeLesson(
        'deleteTempLessonFileAction',
        getTempAudioFilePath(collectionId, lessonId),
        getTempVideoFilePath(collectionId, lessonId),
      ),

    // Without an id this would be the path of all downloads.
    deleteCollectionFolderAction: async (collectionId: string) =>
      !collectionId || remove('deleteCollectionFolderAction', `${permMainDirectoryPath}${collectionId}`),
  };
}
