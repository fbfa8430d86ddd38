import { done } from './core/ask';
import { upload, type LocalFile } from './core/upload';

type Progress = (percent: number) => void;

export const FileRepository = {
  uploadImage: (file: LocalFile, onProgress?: Progress) => upload('image', file, onProgress),
  /** `still` is the address of a picture from the video. Without one the cloud draws something in its place. */
  uploadVideo: async ({ still, ...file }: LocalFile & { still?: string }, onProgress?: Progress) => {
    const answer = await upload('video', file, onProgress);
    const [{ fileId }] = answer.data;
    if (still) await upload('image', { uri: still, name: file.name, stillOf: fileId }).catch(() => undefined);
    return answer;
  },
  /** Only the uploader can delete a file, and only if no record shows it. */
  deleteFile: (fileId: string) => done('deleteFile', { fileId }),
};
