import { isOutsideAddress } from '@/device/links/allowed';
import type { OpenAddress, OpenSettings, OpenStorePage, Share } from '@/device/links/types';

export const openAddress = (async (address) => {
  if (!isOutsideAddress(address)) return false;
  // The new tab gets no hold on this one.
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
}) satisfies OpenAddress;

export const share = (async ({ message, title }) => {
  if (navigator.share) {
    try {
      await navigator.share({ text: message, title });
      return 'shared';
    } catch (error) {
      if ((error as Error).name === 'AbortError') return 'dismissed';
    }
  }
  return navigator.clipboard.writeText(message).then(
    () => 'copied' as const,
    () => 'failed' as const,
  );
}) satisfies Share;

export const openSettings = (async () => false) satisfies OpenSettings;

/** Buttons that lead to the settings are hidden without them. */
export const hasSettings: boolean = false;

export const openStorePage = (async () => {
  window.location.reload();
  return true;
}) satisfies OpenStorePage;
