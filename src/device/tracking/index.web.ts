import type { TrackingConsent } from '@/device/tracking/types';

// Browsers have no such question, and nothing here follows anybody across sites.
export const trackingConsent = {
  isGiven: async () => false,
  ask: async () => false,
} satisfies TrackingConsent;
