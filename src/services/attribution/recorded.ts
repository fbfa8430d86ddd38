/*
 * Lists the method names for which `recorded` provides an `Attribution`.
 */
import { recorded } from '@/services/recorder';
import type { Attribution } from './types';

export const recordedAttribution = recorded<Attribution>('appsflyer', [
  'start',
  'logEvent',
  'setCustomerUserId',
]);
