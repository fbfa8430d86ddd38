import { done } from './core/ask';
import { upload, type LocalFile } from './core/upload';

type Progress = (percent: number) => void;

export const FileRepository = {
  uploadImage: (file: LocalFile, onProgress?: Progress) => upload('image', file, onProgress),
  uploadVideo: (file: LocalFile, onProgress?: Progress) => upload('video', file, onProgress),
  /** Only the uploader can, and only what nothing shows. */
  deleteFile: (fileId: string) => done('deleteFile', { fileId }),
};
