import { FileRepository } from 'social-client/FileRepository';
import type { SocialError } from 'social-client/SocialError';
import { socialFileAddress, type FileSize } from 'social-client/socialFileAddress';
import type { UploadedFile } from 'social-client/types';

import { defaultAvatarUri } from '../configAssets/images';

/* Records keep ids of files, never addresses. Wherever a picture is drawn, its address is made here. */

type File = { fileId?: string; imageSize?: FileSize };

/** What a `Picture` takes: the file at that size, or the picture that stands in for a missing one. */
export const getImage = ({ fileId, imageSize = 'medium' }: File): string | number =>
  socialFileAddress(fileId, imageSize) ?? defaultAvatarUri;

export const useSizedFile = () => ({ getImage });

/** Unset without a file. */
export const useFile = ({ fileId, imageSize = 'medium' }: File) => socialFileAddress(fileId, imageSize);

/** A video plays from its file itself. */
export const videoAddress = (fileId?: string) => socialFileAddress(fileId);

type Picked = { uri: string; name?: string };
type PickedVideo = Picked & { still?: string };
type Progress = (percent: number) => void;

// In browsers the address of a picked file has no name in it.
const named = <T extends Picked>(file: T) => ({
  ...file,
  name: file.name || file.uri.split('/').pop() || 'file',
});

export async function uploadImageFile(file: Picked, onProgress?: Progress): Promise<UploadedFile[]> {
  const { data } = await FileRepository.uploadImage(named(file), onProgress);
  return data;
}

export async function uploadVideoFile(file: PickedVideo, onProgress?: Progress): Promise<UploadedFile[]> {
  const { data } = await FileRepository.uploadVideo(named(file), onProgress);
  return data;
}

/** A file that is gone already counts as deleted: an earlier try may have worked, and only its answer was lost. */
export const deleteRozadFile = (fileId: string) =>
  FileRepository.deleteFile(fileId).catch((error: SocialError) => {
    if (error.kind !== 'notFound') throw error;
    return true as const;
  });
