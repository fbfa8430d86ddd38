import { showAlert } from '@/device/dialogs';
import { openNewestPage } from '@/device/keptPage/openNewestPage';
import { isOutsideAddress } from './allowed';
import type { OpenAddress, OpenSettings, OpenStorePage, Share } from './types';

// `noopener`: the page in the new tab can't reach this one.
const openTab = (address: string) => window.open(address, '_blank', 'noopener,noreferrer');

export const openAddress = (async (address) => {
  if (!isOutsideAddress(address)) return false;
  // Browsers silently refuse to open a tab without a click, as when a link has opened this page: so we ask for one.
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

/** False: buttons that lead to the system settings are hidden. */
export const hasSettings: boolean = false;

export const openStorePage = (async () => {
  await openNewestPage();
  return true;
}) satisfies OpenStorePage;
