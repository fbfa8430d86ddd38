import { AUDIO_FILE_EXTENSION, VIDEO_FILE_EXTENSION } from '@/defines';
import { files } from '@/device/files';

/** Where downloaded lessons lie: a folder for each group, one file a lesson. */
export const permMainDirectoryPath = `${files.documentsFolder}permFiles/`;

export const getPermVideoFilePath = (groupId: string, lessonId: string) =>
  `${permMainDirectoryPath}${groupId}/${lessonId}${VIDEO_FILE_EXTENSION}`;

export const getPermAudioFilePath = (groupId: string, lessonId: string) =>
  `${permMainDirectoryPath}${groupId}/${lessonId}${AUDIO_FILE_EXTENSION}`;

/** "page": the login page of some network was kept in the place of the lesson. */
export async function whatIsStored(path: string): Promise<'media' | 'page' | 'nothing'> {
  try {
    const beginning = await files.beginning(path, 32);
    if (!beginning) return 'nothing';
    return /^(\xEF\xBB\xBF)?\s*[<{]/.test(beginning) ? 'page' : 'media';
  } catch {
    return 'nothing';
  }
}
