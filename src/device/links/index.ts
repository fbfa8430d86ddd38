import { Linking, Platform, Share as SystemShare } from 'react-native';

import { log } from '@/utils/log';
import { isOutsideAddress } from './allowed';
import type { OpenAddress, OpenSettings, OpenStorePage, Share } from './types';

const tried = (what: string, attempt: Promise<unknown>) =>
  attempt.then(
    () => true,
    (error) => {
      log('[LINKING]', what, error);
      return false;
    },
  );

export const openAddress = (async (address) =>
  isOutsideAddress(address) &&
  tried('Failed to open an address', Linking.openURL(address))) satisfies OpenAddress;

export const share = (async ({ message, title }) => {
  try {
    const { action } = await SystemShare.share({ message, title }, { subject: title, dialogTitle: title });
    return action === SystemShare.dismissedAction ? 'dismissed' : 'shared';
  } catch (error) {
    log('[LINKING]', 'Failed to share', error);
    return 'failed';
  }
}) satisfies Share;

export const openSettings = (() =>
  tried('Failed to openSettings', Linking.openSettings())) satisfies OpenSettings;

export const hasSettings = true;

export const openStorePage = (({ ios, android }) =>
  openAddress(Platform.OS === 'ios' ? ios : android)) satisfies OpenStorePage;
