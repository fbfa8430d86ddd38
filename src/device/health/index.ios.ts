import { log } from '@/utils/log';
import type { HealthStore } from './types';

const MINDFUL = 'HKCategoryTypeIdentifierMindfulSession';

/** Loaded when first asked for: the library sets up all of its native parts at once. */
async function healthKit() {
  const library = await import('@kingstinct/react-native-healthkit');
  if (library.isHealthDataAvailable()) return library;
  log('[APPLE HEALTH]', 'HealthKit is not available on this device');
  return undefined;
}

async function isConnected() {
  const library = await healthKit();
  return (
    !!library && library.authorizationStatusFor(MINDFUL) === library.AuthorizationStatus.sharingAuthorized
  );
}

export const healthStore = {
  name: 'appleHealth',
  isThere: true,
  isConnected,
  // The request only tells that the member has answered, not whether they agreed.
  connect: async () => {
    await (await healthKit())?.requestAuthorization({ toShare: [MINDFUL] });
    return isConnected();
  },
  save: async ({ title, start, end }) =>
    (await healthKit())?.saveCategorySample(MINDFUL, 0, start, end, { title }),
} satisfies HealthStore;
