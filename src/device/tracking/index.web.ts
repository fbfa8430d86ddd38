import type { AskTrackingConsent } from '@/device/tracking/types';

export const askTrackingConsent: AskTrackingConsent = async () => 'unavailable';
