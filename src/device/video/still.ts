/*
 * Takes a picture from the beginning of a video. A failure is logged and gives undefined, so
 * callers need no catch.
 */
import { getThumbnailAsync } from 'expo-video-thumbnails';

import { log } from '@/utils/log';
import type { VideoStill } from './types';

export const videoStill = (async (uri) => {
  try {
    return (await getThumbnailAsync(uri, { time: 0, quality: 0.7 })).uri;
  } catch (error) {
    log('[VIDEO]', 'No picture could be taken', error);
    return undefined;
  }
}) satisfies VideoStill;
