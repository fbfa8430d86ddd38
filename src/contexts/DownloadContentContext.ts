import { createContext } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson, MediaType } from '@/api/lessons/types';
import type { FileSize, StreamPaths } from '@/api/signedUrls/types';
import { DEFAULT_DOWNLOADING_PROGRESS_INFO } from '@/defines';
import type { Transfer } from '@/device/transfers/types';
import { later, no, nothing } from './defaults';

export type DownloadTarget = { collectionId: string; lessonId: string };
/** `totalBytesExpectedToWrite` is 0 while the size is unknown. */
export type DownloadingProgressInfo = DownloadTarget & {
  totalBytesWritten: number;
  totalBytesExpectedToWrite: number;
};
export type DownloadQueueEntry = DownloadTarget & { paused?: boolean };
/** Being prepared, paused while it was, or the running transfer. */
export type DownloadingEntry = 'aboutToStart' | 'paused' | Transfer;
/** Group id to lesson id to what is known of that lesson there. */
export type DownloadMap<Entry> = Record<string, Record<string, Entry>>;
export type FileSizes = Record<string, FileSize>;

export type DownloadContentContextValue = {
  downloadedContent: DownloadMap<{ contentSize?: number }>;
  /** Never more than one lesson. */
  downloadingContent: DownloadMap<DownloadingEntry>;
  downloadingProgressInfo: DownloadingProgressInfo;
  downloadingQueue: DownloadQueueEntry[];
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
  /** Ends when the download has ended, or at once when it only queued. */
  downloadLesson: (groupId: string, lessonId: string) => Promise<void>;
  /** Deletions answer whether the files are gone. */
  deleteAllCollections: () => Promise<boolean | undefined>;
  deleteCollection: (groupId: string) => Promise<boolean | undefined>;
  deleteLesson: (groupId: string, lessonId: string) => Promise<boolean | undefined>;
  pauseDownloadingLesson: (groupId: string, lessonId: string) => Promise<void>;
  resumeDownloadingLesson: (groupId: string, lessonId: string) => Promise<void>;
  cancelDownloadingLesson: (groupId: string, lessonId: string) => Promise<void>;
  getDownloadedLessonsFromCollection: (groupId: string) => Promise<Lesson[]>;
  getCollectionsWithDownloadedContent: () => Promise<ContentGroup[]>;
  getDownloadedLessonIdsFromCollection: (groupId: string) => string[];
  getCollectionIdsWithDownloadedContent: () => string[];
  toggleDownloadOnWifiStatus: () => Promise<void>;
  /** One id from a download's first event to the one that closes it, which passes `end`. */
  getDownloadSessionId: (lessonId: string, end?: boolean) => string;
  /** Takes one path a lesson, that of its media type. Answers all sizes known so far. */
  fetchFileSizes: (items: StreamPaths[]) => Promise<FileSizes>;
  getFileSizeForId: (lessonId: string) => number | undefined;
  isEnoughSpaceOnDisk: (lessonId: string) => boolean;
  isPathAudioOrVideoMediaType: (path?: string) => MediaType;
  fileSizes: FileSizes;
};

export const downloadContentDefaults: DownloadContentContextValue = {
  downloadedContent: {},
  downloadingContent: {},
  downloadingProgressInfo: DEFAULT_DOWNLOADING_PROGRESS_INFO,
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
