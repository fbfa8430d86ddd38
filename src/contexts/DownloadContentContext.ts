import { createContext } from 'react';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson, MediaType } from '@/api/lessons/types';
import { later, no, nothing } from '@/contexts/defaults';

export type DownloadTarget = { collectionId: string; lessonId: string };
export type DownloadProgressInfo = DownloadTarget & {
  totalBytesWritten: number;
  totalBytesExpectedToWrite: number;
};
export type FileSizes = Record<string, { audioSize?: number; videoSize?: number }>;
/** Group id to lesson id to the entry of a downloaded or downloading lesson. */
export type DownloadMap = Record<string, Record<string, any>>;

export type DownloadContentContextValue = {
  downloadedContent: DownloadMap;
  downloadingContent: DownloadMap;
  downloadingProgressInfo: DownloadProgressInfo;
  downloadingQueue: DownloadTarget[];
  downloadOnlyOnWifi: boolean;
  isLessonDownloaded: (groupId: string, lessonId: string) => boolean;
  isFirstLessonFromThisCollectionJustDownloaded: (groupId: string) => boolean;
  isAnyLessonFromThisCollectionDownloaded: (groupId: string) => boolean;
  isAnyLessonFromCollectionInQueue: (groupId: string) => boolean;
  isLessonDownloading: (groupId: string, lessonId: string) => boolean;
  isAnyLessonDownloading: () => boolean;
  isAnyLessonFromCollectionDownloading: (groupId: string) => boolean;
  isLessonInDownloadingQueue: (groupId: string, lessonId: string) => boolean;
  isLessonDownloadingPaused: (groupId: string, lessonId: string) => boolean;
  downloadLesson: (groupId: string, lessonId: string) => Promise<void>;
  /** Deletions answer whether the files are gone. */
  deleteAllCollections: () => Promise<boolean | undefined>;
  deleteCollection: (groupId: string) => Promise<boolean | undefined>;
  deleteLesson: (groupId: string, lessonId: string) => Promise<boolean | undefined>;
  pauseDownloadingLesson: () => Promise<void>;
  resumeDownloadingLesson: () => Promise<void>;
  cancelDownloadingLesson: (groupId?: string, lessonId?: string) => Promise<void>;
  getDownloadedLessonsFromCollection: (groupId: string) => Promise<Lesson[]>;
  getCollectionsWithDownloadedContent: () => Promise<ContentGroup[]>;
  getDownloadedLessonIdsFromCollection: (groupId: string) => string[];
  getCollectionIdsWithDownloadedContent: () => string[];
  toggleDownloadOnWifiStatus: () => Promise<void>;
  getDownloadSessionId: (...ids: string[]) => string;
  fetchFileSizes: (lessons: Lesson[]) => Promise<FileSizes>;
  getFileSizeForId: (lessonId: string) => number | undefined;
  isEnoughSpaceOnDisk: (lessonId: string) => boolean;
  isPathAudioOrVideoMediaType: (path: string) => MediaType;
  fileSizes: FileSizes;
};

export const downloadContentDefaults: DownloadContentContextValue = {
  downloadedContent: {},
  downloadingContent: {},
  downloadingProgressInfo: {
    collectionId: '',
    lessonId: '',
    totalBytesWritten: 0,
    totalBytesExpectedToWrite: 0,
  },
  downloadingQueue: [],
  downloadOnlyOnWifi: true,
  isLessonDownloaded: no,
  isFirstLessonFromThisCollectionJustDownloaded: no,
  isAnyLessonFromThisCollectionDownloaded: no,
  isAnyLessonFromCollectionInQueue: no,
  isLessonDownloading: no,
  isAnyLessonDownloading: no,
  isAnyLessonFromCollectionDownloading: no,
  isLessonInDownloadingQueue: no,
  isLessonDownloadingPaused: no,
  downloadLesson: later,
  deleteAllCollections: later,
  deleteCollection: later,
  deleteLesson: later,
  pauseDownloadingLesson: later,
  resumeDownloadingLesson: later,
  cancelDownloadingLesson: later,
  getDownloadedLessonsFromCollection: async () => [],
  getCollectionsWithDownloadedContent: async () => [],
  getDownloadedLessonIdsFromCollection: () => [],
  getCollectionIdsWithDownloadedContent: () => [],
  toggleDownloadOnWifiStatus: later,
  getDownloadSessionId: () => '',
  fetchFileSizes: async () => ({}),
  getFileSizeForId: nothing,
  isEnoughSpaceOnDisk: () => true,
  isPathAudioOrVideoMediaType: () => 'audio',
  fileSizes: {},
};

export const DownloadContentContext = createContext(downloadContentDefaults);
