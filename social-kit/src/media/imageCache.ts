import { useEffect, useRef } from 'react';
import { Image } from 'expo-image';

import { complain } from '../complain';

/** Fetches pictures before they are drawn. False when one of them could not be had. */
export async function prefetchImageUrls(urls: readonly string[]): Promise<boolean> {
  if (!urls.length) return true;
  try {
    return await Image.prefetch([...urls]);
  } catch (error) {
    complain('Image prefetch failed:', error);
    return false;
  }
}

export async function clearImageCache() {
  try {
    await Image.clearMemoryCache();
    await Image.clearDiskCache();
  } catch (error) {
    complain('Clear cache not available:', error);
  }
}

/** Warms the cache for what an element is about to draw, each address once while the element is shown. */
export function useImageCache(urls?: string | readonly (string | undefined)[]) {
  const fetched = useRef(new Set<string>());
  const wanted = [urls ?? []]
    .flat()
    .filter((url): url is string => !!url)
    .join('\n');

  useEffect(() => {
    const missing = wanted.split('\n').filter((url) => url && !fetched.current.has(url));
    void prefetchImageUrls(missing).then((hasAll) => {
      if (hasAll) missing.forEach((url) => fetched.current.add(url));
    });
  }, [wanted]);
}
