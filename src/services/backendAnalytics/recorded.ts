/*
 * Lists the method names for which `recorded` provides a `BackendAnalytics`.
 */
import { recorded } from '@/services/recorder';
import type { BackendAnalytics } from './types';

export const recordedBackendAnalytics = recorded<BackendAnalytics>('firebase-analytics', [
  'logEvent',
  'setUserId',
  'setUserProperty',
]);
