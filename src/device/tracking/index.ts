import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import type { TrackingConsent } from '@/device/tracking/types';

const refused = () => ({ granted: false });

export const trackingConsent = {
  isGiven: async () => (await getTrackingPermissionsAsync().catch(refused)).granted,
  ask: async () => (await requestTrackingPermissionsAsync().catch(refused)).granted,
} satisfies TrackingConsent;
