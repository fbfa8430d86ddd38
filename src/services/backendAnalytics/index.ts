import { log } from '@/utils/log';
import { recordedBackendAnalytics } from './recorded';
import type { BackendAnalytics } from './types';

// Asked by its whole name, so that a build without the setting leaves the client out.
const load = process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID
  ? () => import('@react-native-firebase/analytics')
  : undefined;

type Client = Awaited<ReturnType<NonNullable<typeof load>>>;

function made(loadClient: NonNullable<typeof load>): BackendAnalytics {
  /** A build that lacks the project's own files has no native side to call. */
  async function send(call: (client: Client, analytics: ReturnType<Client['getAnalytics']>) => unknown) {
    try {
      const client = await loadClient();
      await call(client, client.getAnalytics());
    } catch (error) {
      log('[ANALYTICS]', 'Nothing was sent', error);
    }
  }
  return {
    logEvent: (name, parameters) => send(({ logEvent }, analytics) => logEvent(analytics, name, parameters)),
    setUserId: (userId) => send(({ setUserId }, analytics) => setUserId(analytics, userId)),
    setUserProperty: (name, value) =>
      send(({ setUserProperty }, analytics) => setUserProperty(analytics, name, value)),
  };
}

export const backendAnalytics = load ? made(load) : recordedBackendAnalytics;
