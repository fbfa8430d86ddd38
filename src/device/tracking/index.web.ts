import type { AskTrackingConsent } from '@/device/tracking/types';

export const askTrackingConsent = (async () => 'unavailable') satisfies AskTrackingConsent;
