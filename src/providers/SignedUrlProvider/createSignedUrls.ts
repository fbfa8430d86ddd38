/*
 * Keeps signed addresses in memory and writes them to the device store with a delay. The store is
 * read once, at creation; after that lookups use memory, and an address that is missing or too old
 * yields nothing, which makes the next fetch ask for it. `data` and `savedAt` share their ids and
 * must change together.
 */
import { getBulkUrls } from '@/api/signedUrls';
import type { SignedUrl, SignedUrls } from '@/api/signedUrls/types';
import type { SignedUrlContextValue } from '@/contexts/SignedUrlContext';
import type { FastStore } from '@/device/storage/types';
import { clock } from '@/utils/clock';

const KEY = 'urls';
/** How long we use an address. The backend lets it serve for longer. */
const VALID_MS = 43_200_000;
const PERSIST_AFTER_MS = 2000;
const PERSISTED_ENTRIES = 300;

type Kept = { data: SignedUrls; savedAt: Record<string, number> };

function readKept(store: FastStore): Kept {
  const kept: Kept = { data: {}, savedAt: {} };
  try {
    const stored: Kept = JSON.parse(store.getString(KEY) ?? '{}');
    for (const [id, url] of Object.entries(stored.data ?? {})) {
      const age = clock.now() - stored.savedAt[id];
      // Negated so that NaN fails too: an entry without its `savedAt` is dropped, as is one that
      // seems saved in the future after the clock was set back.
      if (!(age >= 0 && age < VALID_MS)) continue;
      // JSON turned the date into a string.
      kept.data[id] = { ...url, expiresAtDate: new Date(url.expiresAtDate) };
      kept.savedAt[id] = stored.savedAt[id];
    }
    return kept;
  } catch {
    return { data: {}, savedAt: {} };
  }
}

/** The signed media addresses that the device holds, by lesson; they outlive a restart. */
export function createSignedUrls(store: FastStore): SignedUrlContextValue {
  const { data, savedAt } = readKept(store);
  let timer: ReturnType<typeof setTimeout>;

  function persist() {
    const newest = Object.keys(data)
      .sort((one, other) => savedAt[other] - savedAt[one])
      .slice(0, PERSISTED_ENTRIES);
    const only = <T>(record: Record<string, T>) => Object.fromEntries(newest.map((id) => [id, record[id]]));
    store.set(KEY, JSON.stringify({ data: only(data), savedAt: only(savedAt) }));
  }

  function saveSignedUrls(urls: SignedUrls) {
    for (const [id, url] of Object.entries(urls)) {
      data[id] = url;
      savedAt[id] = clock.now();
    }
    // Each save restarts the wait: saves at 0 and 1.5 seconds lead to one write at 3.5 seconds.
    clearTimeout(timer);
    timer = setTimeout(persist, PERSIST_AFTER_MS);
  }

  // An unknown id gives NaN, which is never below the limit, so it counts as unusable.
  const usable = (lessonId: string): SignedUrl | undefined =>
    clock.now() - savedAt[lessonId] < VALID_MS ? data[lessonId] : undefined;

  return {
    saveSignedUrls,
    async fetchAndUpdateSignedUrls(items) {
      const missing = items.filter(({ id }) => !usable(id));
      if (!missing.length) return;
      const urls = await getBulkUrls(missing);
      if (urls && Object.keys(urls).length) saveSignedUrls(urls);
    },
    getSignedUrlsObjectForId(lessonId) {
      const url = usable(lessonId);
      return url && { audioUrl: url.audioUrl, videoUrl: url.videoUrl };
    },
  };
}
