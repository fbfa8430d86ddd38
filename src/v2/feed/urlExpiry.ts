import { clock } from '@/utils/clock';

const MARGIN_MS = 300_000;

/** Signed addresses end in seconds or in milliseconds. One with less than five minutes left has expired. */
export function isUrlExpired(expiresAt?: number) {
  if (!expiresAt) return true;
  const time = expiresAt < 1_000_000_000_000 ? expiresAt * 1000 : expiresAt;
  return time - clock.now() < MARGIN_MS;
}
