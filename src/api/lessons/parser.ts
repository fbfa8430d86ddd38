/*
 * Brings stored lessons into the form the application uses. `parseLesson` joins the schema with
 * `processLesson`, and `parseLessons` applies it to a list.
 */
import { parseImageUrlFromImagePath, parseThumbImageUrl } from '@/api/pictures';
import { log } from '@/utils/log';
import { parseDateFromServer, parseList, recordParser } from '@/utils/parsing';
import { withoutBroken } from '@/utils/validation';
import { LessonExtrasSchema, LessonSchema } from './schema';
import type { Lesson, RawLesson } from './types';

/**
 * Broken extras go first, so that a bad poll costs the poll and not the lesson. Without
 * `publishedAt` the creation time stands in, and a lesson with both stream paths counts as video.
 */
export function processLesson(stored: RawLesson): Lesson {
  const raw = withoutBroken(LessonExtrasSchema, stored);
  return {
    ...raw,
    createdAtDate: parseDateFromServer(raw.createdAt),
    updatedAtDate: parseDateFromServer(raw.updatedAt),
    publishedAtDate: parseDateFromServer(raw.publishedAt ?? raw.createdAt),
    imageUrl: parseImageUrlFromImagePath(raw.imagePath),
    thumbImageUrl: parseThumbImageUrl(raw.imagePath),
    mediaType: raw.videoStreamPath ? 'video' : 'audio',
    isDailyLesson: raw.isDailyLesson === true || raw.groupType === 'layer',
  };
}

export const parseLesson = recordParser('parseLesson', 'lesson', LessonSchema, processLesson);

export function parseLessons(list: unknown): Lesson[] {
  if (!Array.isArray(list)) log('[LESSONS] Error: No array found.');
  return parseList(list, parseLesson);
}
