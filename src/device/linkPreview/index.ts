import { isPublicPage } from './isPublicPage';
import { pageWords } from './pageWords';
import type { ReadPreview } from './types';

const LIMIT_MS = 5000;
/** Enough for the head of any page. */
const MOST_BYTES = 512_000;

export const readPreview = (async (address) => {
  if (!isPublicPage(address)) return undefined;
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), LIMIT_MS);
  try {
    const answer = await fetch(address, {
      signal: abort.signal,
      credentials: 'omit',
      headers: { Accept: 'text/html,image/*', Range: `bytes=0-${MOST_BYTES - 1}` },
    });
    // The server may have redirected the request to another address.
    if (answer.url && !isPublicPage(answer.url)) return undefined;
    const type = answer.headers.get('content-type') ?? '';
    if (type.startsWith('image/')) return { image: address };
    const isShort = Number(answer.headers.get('content-length') ?? 0) <= MOST_BYTES;
    if (!type.includes('html') || !isShort) return {};
    return pageWords((await answer.text()).slice(0, MOST_BYTES), answer.url || address);
  } catch {
    return undefined;
  } finally {
    clearTimeout(limit);
  }
}) satisfies ReadPreview;
