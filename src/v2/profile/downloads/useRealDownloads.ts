/*
 * Turns the download context into entries for paths, sessions and experts. The ids of the
 * downloaded files form the key for useLoad, whose loader fetches the groups and then their
 * lessons. The last loaded data is filtered once more against the context at each render, and only
 * then split by lesson count, so a deletion shows before the reload ends.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import { getProjectErrorForCode } from '@/utils/errors';
import { colorForPillarType } from '@/v2/theme/pillarColors';

type Downloaded = { group: ContentGroup; lessons: Lesson[] };

/**
 * A missing category drops out together with its separator: three lessons give "Focus · 3 lessons"
 * with the category "Focus", otherwise "3 lessons".
 */
const pathEntry = ({ group, lessons }: Downloaded) => ({
  contentGroupId: group.id,
  name: group.title ?? '',
  meta: [group.category, `${lessons.length} lessons`].filter(Boolean).join(' · '),
  color: colorForPillarType(group.pillarType),
  lessons,
});

/**
 * Reads the first lesson without a check, so it may only be given groups that have one. Seconds
 * are rounded to minutes: 90 / 60 = 1.5 shows as "2 min", and a missing length as "0 min".
 */
const sessionEntry = ({ group, lessons: [lesson] }: Downloaded) => ({
  contentGroupId: group.id,
  lessonId: lesson.id,
  title: lesson.title,
  meta: `Session · ${Math.round((lesson.totalLength || 0) / 60)} min`,
  color: colorForPillarType(group.pillarType),
  realLesson: lesson,
});

export type DownloadedPathEntry = ReturnType<typeof pathEntry>;
export type DownloadedSessionEntry = ReturnType<typeof sessionEntry>;
export type DownloadedExpertEntry = {
  authorId: string;
  name: string;
  imageUrl?: string;
  courseTitles: string[];
};

/** Each author once, with the titles of all that is there of them. */
function expertEntries(downloaded: readonly Downloaded[]) {
  const experts = new Map<string, DownloadedExpertEntry>();
  for (const { group } of downloaded) {
    // The group's authorId steps in where authorInfo has a name but no id. Without authorInfo the
    // name is missing too, and the group is skipped.
    const { name, imageUrl, id = group.authorId } = group.authorInfo ?? {};
    if (!id || !name) continue;
    // The first group of an author settles name and image; later ones only add titles.
    const expert = experts.get(id) ?? { authorId: id, name, imageUrl, courseTitles: [] };
    const { title } = group;
    if (title && !expert.courseTitles.includes(title)) expert.courseTitles.push(title);
    experts.set(id, expert);
  }
  // A Map keeps insertion order, so experts stand in the order in which their first group came.
  return [...experts.values()];
}

/** What is on the device: collections with several downloaded lessons are paths, those with one are sessions. */
export function useRealDownloads() {
  const downloads = use(DownloadContentContext);
  const { downloadedContent, isLessonDownloaded } = downloads;
  // One "group/lesson" string per file. Sorting them makes the key depend on what is there and not
  // on the order of the object's keys: lessons 2 and 1 of group 7 give "7/1,7/2".
  const files = Object.entries(downloadedContent).flatMap(([groupId, lessons]) =>
    Object.keys(lessons).map((lessonId) => `${groupId}/${lessonId}`),
  );
  const { data, state, retry } = useLoad(files.length ? files.sort().join(',') : undefined, async () => {
    const groups = await downloads.getCollectionsWithDownloadedContent();
    // There are files, so an empty answer only says that nothing could be read of them.
    if (!groups.length) return getProjectErrorForCode('genericTryAgain');
    const lessons = await Promise.all(
      groups.map(({ id }) => downloads.getDownloadedLessonsFromCollection(id)),
    );
    // Promise.all keeps the order of groups, so the same index pairs a group with its lessons.
    return groups.map((group, index) => ({ group, lessons: lessons[index] }));
  });

  // What was deleted leaves at once; the others stay while the list is read anew.
  const downloaded = (useLastData(data) ?? [])
    .map(({ group, lessons }) => ({
      group,
      lessons: lessons.filter(({ id }) => isLessonDownloaded(group.id, id)),
    }))
    .filter(({ lessons }) => lessons.length);

  // The counts are taken after the filter: a path of two lessons that loses one becomes a session.
  // Loading and failure are reported only while there are files but nothing to show, so a reload
  // behind a filled list stays unseen.
  return {
    paths: downloaded.filter(({ lessons }) => lessons.length > 1).map(pathEntry),
    sessions: downloaded.filter(({ lessons }) => lessons.length === 1).map(sessionEntry),
    experts: expertEntries(downloaded),
    isLoading: files.length > 0 && !downloaded.length && state === 'loading',
    hasFailed: files.length > 0 && !downloaded.length && state === 'failed',
    retry,
    downloadOnlyOnWifi: downloads.downloadOnlyOnWifi,
    toggleDownloadOnWifiStatus: downloads.toggleDownloadOnWifiStatus,
    /** Removals answer whether the files are gone. */
    removePath: downloads.deleteCollection,
    removeSession: downloads.deleteLesson,
    removeAll: downloads.deleteAllCollections,
  };
}
