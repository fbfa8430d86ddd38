/*
 * Finds out what a lesson plays within and which address plays it, preferring a stored file to the
 * network. A prefetch may run while the collection is looked up; resolving the address then waits
 * for it instead of asking twice. Running prefetches are shared by all users of the hook, while
 * the addresses themselves are read from the signed URL context. A lesson that stands alone needs
 * no fetch and keeps its own address.
 */
import { use } from 'react';

import { getContentGroupById } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson, MediaType } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { files } from '@/device/files';
import { collectionOf, findLessonCollection } from './lessonCollections';
import { getPermAudioFilePath, getPermVideoFilePath, whatIsStored } from './permFiles';

/**
 * Keyed by lesson id and held only while the fetch runs, so a failed one can be tried again.
 */
const prefetches = new Map<string, Promise<void>>();

const pathsOf = ({ id, audioStreamPath, videoStreamPath }: Lesson) => ({
  id,
  audioStreamPath,
  videoStreamPath,
});

/** Has an address and nothing else: no collection, no files to ask the backend for. */
const standsAlone = ({ contentUrl, audioStreamPath, videoStreamPath }: Lesson) =>
  !!contentUrl && !audioStreamPath && !videoStreamPath;

/** Answers, before a lesson plays: within which collection, and from what address. */
export function useLessonPlaybackResolver() {
  const { getSignedUrlsObjectForId, fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { isLessonDownloaded, getCollectionIdsWithDownloadedContent, deleteLesson } =
    use(DownloadContentContext);
  const { tabsData } = use(TabsDataContext);

  /** The collection that a lesson was downloaded with. */
  async function readDownloadedCollection({ id }: Lesson) {
    // A lesson may be downloaded with several collections; the first one found is taken.
    const groupId = getCollectionIdsWithDownloadedContent().find((each) => isLessonDownloaded(each, id));
    return groupId ? getContentGroupById(groupId) : undefined;
  }

  const resolveCollection = async (lesson: Lesson, given?: ContentGroup) =>
    !given && standsAlone(lesson)
      ? collectionOf(lesson)
      : findLessonCollection(lesson, given, (tabsData.todaysPicks?.list ?? []) as ContentGroup[], () =>
          readDownloadedCollection(lesson),
        );

  /** Starts a fetch of the lesson's addresses, so that it runs beside whatever comes first. */
  function prefetchSignedUrl(lesson: Lesson) {
    if (standsAlone(lesson) || getSignedUrlsObjectForId(lesson.id) || prefetches.has(lesson.id)) return;
    // The failure is swallowed here, so awaiting the entry in resolveContentUrl never throws. The
    // removal runs after the entry is set below, as promise callbacks wait for the current code to
    // finish.
    const fetching = fetchAndUpdateSignedUrls([pathsOf(lesson)])
      .catch(() => {})
      .finally(() => prefetches.delete(lesson.id));
    prefetches.set(lesson.id, fetching);
  }

  async function resolveContentUrl(lesson: Lesson, collection: ContentGroup | undefined, kind: MediaType) {
    if (standsAlone(lesson)) return { contentUrl: lesson.contentUrl, isDownloaded: false };
    // Downloads are looked up by collection and lesson, so without a collection a stored file
    // isn't considered.
    if (collection && isLessonDownloaded(collection.id, lesson.id)) {
      const getPath = kind === 'video' ? getPermVideoFilePath : getPermAudioFilePath;
      const contentUrl: string | undefined = getPath(collection.id, lesson.id);
      const stored = await whatIsStored(contentUrl);
      if (stored === 'media') return { contentUrl, isDownloaded: true };
      // Left there, it would be shown as downloaded and never play without a connection.
      if (stored === 'page')
        void files
          .delete(contentUrl)
          .catch(() => {})
          .then(() => deleteLesson(collection.id, lesson.id));
    }
    await prefetches.get(lesson.id);
    // Also reached when the prefetch failed, which makes this a second try. If it fails too,
    // nothing is thrown and contentUrl may be undefined.
    if (!getSignedUrlsObjectForId(lesson.id))
      await fetchAndUpdateSignedUrls([pathsOf(lesson)]).catch(() => {});
    const urls = getSignedUrlsObjectForId(lesson.id);
    return { contentUrl: kind === 'video' ? urls?.videoUrl : urls?.audioUrl, isDownloaded: false };
  }

  return { resolveCollection, prefetchSignedUrl, resolveContentUrl };
}
