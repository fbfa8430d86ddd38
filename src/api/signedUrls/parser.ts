import { log } from '@/utils/log';
import { parseDateFromServer } from '@/utils/parsing';
import { isRecord, validateRecord } from '@/utils/validation';
import { SignedUrlSchema } from './schema';
import type { SignedUrls } from './types';

type RawSignedUrl = { audioURL?: string | null; videoURL?: string | null; expiresAt: number };

const isValid = (id: string, value: unknown): value is RawSignedUrl => {
  try {
    return id !== '' && validateRecord(SignedUrlSchema, value);
  } catch (error) {
    // The entry itself stays out of the log: whoever has a signed address can open the file.
    log('[PARSER]', 'parseSignedUrls Error processing object', id, error);
    return false;
  }
};

/** The valid entries of an answer's `preSignedUrls`, by lesson id. */
export function parseSignedUrls(preSignedUrls: unknown): SignedUrls {
  const urls: SignedUrls = {};
  for (const [id, value] of Object.entries(isRecord(preSignedUrls) ? preSignedUrls : {}))
    if (isValid(id, value))
      urls[id] = {
        id,
        videoUrl: value.videoURL ?? undefined,
        audioUrl: value.audioURL ?? undefined,
        expiresAtDate: parseDateFromServer(value.expiresAt),
      };
  return urls;
}
