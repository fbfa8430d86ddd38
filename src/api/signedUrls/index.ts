/*
 * Fetches signed addresses and file sizes for lessons through cloud functions, and formats a size
 * for display. Both calls hand an error answer on as it came and otherwise give records by lesson
 * id.
 */
import { executeCloudFunction } from '@/api';
import { reader } from '@/api/reader';
import { isProjectError } from '@/utils/errors';
import { parseSignedUrls } from './parser';
import type { FileSize, StreamPaths } from './types';

export const getBulkUrls = reader('Error at getBulkUrls', undefined, async (objects: StreamPaths[]) => {
  const answer = await executeCloudFunction('createBulkContentURLs', { objects });
  return isProjectError(answer) ? answer : parseSignedUrls(answer?.preSignedUrls);
});

/** By lesson id. Send one path a lesson: that of its media type. */
export const getFileSizes = reader('Error at getFileSizes', {}, async (objects: StreamPaths[]) => {
  const answer = await executeCloudFunction<{ data?: Record<string, Omit<FileSize, 'id'>> }>('getFileInfo', {
    objects,
  });
  if (isProjectError(answer)) return answer;
  const sizes: Record<string, FileSize> = {};
  for (const [id, { videoSize, audioSize }] of Object.entries(answer?.data ?? {})) {
    // Video wins when both sizes are given. A size of 0 counts as missing, so a lesson with
    // neither gets no entry.
    if (videoSize) sizes[id] = { id, videoSize };
    else if (audioSize) sizes[id] = { id, audioSize };
  }
  return sizes;
});

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** "1.5 KB" for 1536. */
export function formatBytes(bytes?: number, decimals = 2) {
  if (!bytes || bytes < 0) return '0 Bytes';
  // For 1536 the quotient is about 1.58, so the exponent is 1, for KB. The limits keep sizes below
  // one byte or beyond the last unit inside the list.
  const exponent = Math.min(Math.max(0, Math.floor(Math.log(bytes) / Math.log(1024))), UNITS.length - 1);
  const value = (bytes / 1024 ** exponent).toFixed(Math.max(0, decimals));
  return `${Number(value)} ${UNITS[exponent]}`;
}
