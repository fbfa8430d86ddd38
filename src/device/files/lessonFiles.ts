import { AUDIO_FILE_EXTENSION, VIDEO_FILE_EXTENSION } from '@/defines';
import { files } from '@/device/files';

/** Where downloaded lessons lie: a folder for each collection they were downloaded with. */
export const permMainDirectoryPath = `${files.documentsFolder}permFiles/`;

export const getPermAudioFilePath = (collectionId: string, lessonId: string) =>
  `${permMainDirectoryPath}${collectionId}/${lessonId}${AUDIO_FILE_EXTENSION}`;

export const getPermVideoFilePath = (collectionId: string, lessonId: string) =>
  `${permMainDirectoryPath}${collectionId}/${lessonId}${VIDEO_FILE_EXTENSION}`;
