/*
 * Reads lessons from two sources: stored documents, and cloud functions that answer with whole
 * lists. Both kinds pass through the lesson parsers, so callers get the same form from either.
 * Lessons read by id have their media paths handed on along the way, while a page of past lessons
 * brings signed addresses with it. Removing an upcoming lesson reports `upcoming` as changed, the
 * word under which that list is read.
 */
import { executeCloudFunction, getBulkUrlsForData } from '@/api';
import { changed } from '@/api/changes';
import { getRecordsByIds, inOrderOf, parseContent, parseContents } from '@/api/documents';
import { reader } from '@/api/reader';
import { parseSignedUrls } from '@/api/signedUrls/parser';
import type { MediaPathReceiver, SignedUrlReceiver, StreamPaths } from '@/api/signedUrls/types';
import { getDocument, queryDocuments } from '@/services/documents';
import { clock } from '@/utils/clock';
import { isProjectError, type ProjectError } from '@/utils/errors';
import { parseLesson, parseLessons } from './parser';
import type { LessonsPage, LessonsPagination } from './types';

/** Gives nothing for a missing lesson. The receiver gets its media paths before the answer comes. */
export const getLessonById = reader(
  'Error at getLessonById',
  undefined,
  (lessonId: string, receivePaths?: MediaPathReceiver) => readLesson(lessonId, {}, receivePaths),
);

/** The lesson of a note, dated like the note. */
export const getNoteLessonById = reader(
  'Error at getNoteLessonById',
  undefined,
  (lessonId: string | undefined, publishedAt: number, receivePaths?: MediaPathReceiver) =>
    readLesson(lessonId, { id: lessonId, publishedAt }, receivePaths),
);

/**
 * `changes` is laid over the stored content before parsing, so that what is derived follows it: a
 * note's `publishedAt` also decides `publishedAtDate`. An empty object leaves the lesson as
 * stored.
 */
async function readLesson(lessonId: string | undefined, changes: object, receivePaths?: MediaPathReceiver) {
  const document = lessonId ? await getDocument(`lessons/${lessonId}`) : undefined;
  if (!document) return undefined;
  const lesson = parseLesson({ ...parseContent(document), ...changes });
  // Parsing can give an error record in place of a lesson. That has no media to ask for and is
  // returned as it is.
  if (!isProjectError(lesson)) await getBulkUrlsForData([lesson], receivePaths);
  return lesson;
}

export const getLessonsByIds = reader(
  'Error at getLessonsByIds',
  [],
  async (lessonIds: readonly string[], receivePaths?: MediaPathReceiver) => {
    // No ids, no request.
    if (!lessonIds.length) return [];
    const records = inOrderOf(lessonIds, await getRecordsByIds('lessons', lessonIds));
    // Takes the paths from the records before they are parsed, whereas `readLesson` passes the
    // parsed lesson.
    await getBulkUrlsForData(records as StreamPaths[], receivePaths);
    return parseLessons(records);
  },
);

/** Newest first. */
export const getLatestPublishedDailyLessons = reader(
  'Error at getLatestPublishedDailyLessons',
  [],
  async (count: number) => {
    // The bound on `publishedAt` keeps out lessons dated in the future, which would otherwise come
    // first in this order.
    const documents = await queryDocuments('lessons', {
      where: [
        ['isDailyLesson', '==', true],
        ['publishedAt', '<=', clock.now()],
      ],
      orderBy: ['publishedAt', 'desc'],
      limit: count,
    });
    return parseLessons(parseContents(documents));
  },
);

/** Send the `pagination` of an answer back unchanged for the next page. */
export const getPastDailyLessons = reader(
  'Error at getPastDailyLessons',
  { list: [] },
  async (
    pagination?: LessonsPagination,
    receiveUrls?: SignedUrlReceiver,
  ): Promise<LessonsPage | ProjectError> => {
    const answer = await executeCloudFunction('getPastDailyLessons', { pagination });
    if (isProjectError(answer)) return answer;
    // The addresses come in the same answer as the lessons and are handed on before the page is
    // returned. Without a receiver they aren't even parsed.
    receiveUrls?.(parseSignedUrls(answer?.preSignedUrls), 'getPastDailyLessons');
    return { list: parseLessons(answer?.data), pagination: answer?.pagination };
  },
);

export const getUpcomingLessons = reader(
  'Error at getUpcomingLessons',
  [],
  async () => {
    const answer = await executeCloudFunction('getUpcomingLessons');
    return isProjectError(answer) ? answer : parseLessons(answer?.data);
  },
  { of: ['upcoming'] },
);

/** Gives an error when the lesson stays on the list. */
export async function removeLessonFromUpcomingList(lessonId?: string) {
  // Without an id nothing is asked, and the result is the same undefined as after a removal.
  if (!lessonId) return undefined;
  const answer = await executeCloudFunction('removeUpcomingLesson', { lessonId });
  if (isProjectError(answer)) return answer;
  // Reported only after a success: a refused removal leaves the list as it was.
  changed('upcoming');
  return undefined;
}
