import { app } from '../firebase';
import { recordedBackendAnalytics } from './recorded';
import type { BackendAnalytics } from './types';

async function start() {
  const client = await import('firebase/analytics');
  return { ...client, analytics: client.getAnalytics(app()) };
}
let started: ReturnType<typeof start> | undefined;
const client = () => (started ??= start());

export const backendAnalytics: BackendAnalytics = process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID
  ? {
      logEvent: async (name, parameters) => {
        const { analytics, logEvent } = await client();
        logEvent(analytics, name, parameters);
      },
      setUserId: async (userId) => {
        const { analytics, setUserId } = await client();
        setUserId(analytics, userId);
      },
      setUserProperty: async (name, value) => {
        const { analytics, setUserProperties } = await client();
        setUserProperties(analytics, { [name]: value });
      },
    }
  : recordedBackendAnalytics;
