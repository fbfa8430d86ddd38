/*
 * Asks for consent on iOS alone and renames the system's "granted" to "authorized"; its other
 * answers pass through as they are.
 */
import { Platform } from 'react-native';
import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import type { AskTrackingConsent } from './types';

export const askTrackingConsent: AskTrackingConsent = async () => {
  if (Platform.OS !== 'ios') return 'unavailable';
  const { status } = await requestTrackingPermissionsAsync();
  return status === 'granted' ? 'authorized' : status;
};
