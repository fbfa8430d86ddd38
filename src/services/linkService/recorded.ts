/*
 * Builds a `LinkService` from `recorded`, which is given each method's name.
 */
import { recorded } from '@/services/recorder';
import type { LinkService } from './types';

export const recordedLinkService = recorded<LinkService>('branch', [
  'setIdentity',
  'logOut',
  'open',
  'setConsent',
  'logEvent',
]);
