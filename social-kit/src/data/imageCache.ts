import { useEffect } from 'react';

import { clearPictures, prefetchPictures } from '@/device/pictures/Picture';

export const prefetchImageUrls = (urls: readonly string[]) => prefetchPictures(urls);

export const clearImageCache = clearPictures;

/** Warms the cache for what an element is about to draw. What is there already costs nothing. */
export function useImageCache(urls?: string | readonly (string | undefined)[]) {
  const wanted = [urls ?? []].flat().filter(Boolean).join('\n');
  useEffect(() => {
    if (wanted) void prefetchPictures(wanted.split('\n'));
  }, [wanted]);
}
