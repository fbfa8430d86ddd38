import * as FileSystem from 'expo-file-system/legacy';

import type { CreateTransfer, TransferAnswer } from './types';

const toAnswer = (result?: FileSystem.FileSystemDownloadResult): TransferAnswer | undefined =>
  result && { status: result.status, type: result.mimeType ?? undefined };

export const createTransfer = ((url, path, onProgress) => {
  const download = FileSystem.createDownloadResumable(
    url,
    path,
    // With this iOS goes on with the download while the application is in the background.
    { sessionType: FileSystem.FileSystemSessionType.BACKGROUND },
    ({ totalBytesWritten, totalBytesExpectedToWrite }) =>
      onProgress?.({ written: totalBytesWritten, expected: Math.max(0, totalBytesExpectedToWrite) }),
  );
  return {
    start: async () => toAnswer(await download.downloadAsync()),
    // `resumeAsync` fails when there is nothing to go on from: after a pause before the first byte, or after a restart.
    resume: async () =>
      toAnswer(await (download.savable().resumeData ? download.resumeAsync() : download.downloadAsync())),
    pause: async () => {
      await download.pauseAsync();
    },
    cancel: async () => {
      await download.cancelAsync();
      await FileSystem.deleteAsync(path, { idempotent: true });
    },
  };
}) satisfies CreateTransfer;
