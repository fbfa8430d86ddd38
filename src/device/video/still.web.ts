/*
 * Draws an early frame of a video onto a canvas and returns it as a JPEG data address, or
 * undefined when any step fails.
 */
import type { VideoStill } from './types';

const PATIENCE_MS = 8000;

const frameOf = (uri: string) =>
  new Promise<HTMLVideoElement>((resolve, reject) => {
    const video = document.createElement('video');
    const limit = setTimeout(() => reject(new Error('No frame in time')), PATIENCE_MS);
    video.muted = true;
    video.playsInline = true;
    video.preload = 'auto';
    // The very first frame is often black.
    video.onloadeddata = () => (video.currentTime = Math.min(0.1, video.duration / 2));
    // Only now is the wanted frame there: at 0.1 s for a clip of 10 s, at 0.05 s for one of 0.1 s.
    video.onseeked = () => {
      clearTimeout(limit);
      resolve(video);
    };
    video.onerror = () => {
      clearTimeout(limit);
      reject(new Error('The video cannot be read'));
    };
    // Set last, when all handlers are in place.
    video.src = uri;
  });

export const videoStill = (async (uri) => {
  try {
    const video = await frameOf(uri);
    const canvas = document.createElement('canvas');
    canvas.width = video.videoWidth;
    canvas.height = video.videoHeight;
    canvas.getContext('2d')?.drawImage(video, 0, 0);
    video.removeAttribute('src');
    return canvas.toDataURL('image/jpeg', 0.7);
  } catch {
    return undefined;
  }
}) satisfies VideoStill;
