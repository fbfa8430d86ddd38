/*
 * Has the recorder build a `FacebookEvents` from the names of its methods.
 */
import { recorded } from '@/services/recorder';
import type { FacebookEvents } from './types';

export const recordedFacebookEvents = recorded<FacebookEvents>('facebook', [
  'start',
  'setUserId',
  'setUserEmail',
  'logCompletedRegistration',
  'fetchInstallLink',
]);
