import { record, recorded } from '@/services/recorder';
import type { Messaging } from './types';

export const recordedMessaging: Messaging = {
  ...recorded<Messaging>('customer-io', ['start', 'identify', 'clearIdentity', 'track', 'setAttributes']),
  // The push token stays on the device.
  registerDevice: () => record('customer-io', 'registerDevice', []),
};
