import { AUDIO_FILE_EXTENSION, VIDEO_FILE_EXTENSION } from '@/defines';
import { files } from '@/device/files';

/** Where downloaded lessons lie: a folder for each group, one file a lesson. */
export const permMainDirectoryPath = `${files.documentsFolder}permFiles/`;

export const getPermVideoFilePath = (groupId: string, lessonId: string) =>
  `${permMainDirectoryPath}${groupId}/${lessonId}${VIDEO_FILE_EXTENSION}`;

export const getPermAudioFilePath = (groupId: string, lessonId: string) =>
  `${permMainDirectoryPath}${groupId}/${lessonId}${AUDIO_FILE_EXTENSION}`;
