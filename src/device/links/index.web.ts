import { showAlert } from '@/device/dialogs';
import { openNewestPage } from '@/device/keptPage/openNewestPage';
import { isOutsideAddress } from './allowed';
import type { OpenAddress, OpenSettings, OpenStorePage, Share } from './types';

// The new tab gets no hold on this one.
const openTab = (address: string) => window.open(address, '_blank', 'noopener,noreferrer');

export const openAddress = (async (address) => {
  if (!isOutsideAddress(address)) return false;
  // Browsers silently refuse a tab that nobody has clicked for, as when a link opened this page.
  if (navigator.userActivation?.isActive === false)
    showAlert('Open this page?', new URL(address).host, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Open', onPress: () => openTab(address) },
    ]);
  else openTab(address);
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
  await openNewestPage();
  return true;
}) satisfies OpenStorePage;
