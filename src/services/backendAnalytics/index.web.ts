import { app } from '@/services/firebase';
import { recordedBackendAnalytics } from './recorded';
import type { BackendAnalytics } from './types';

// Asked by its whole name, so that a build without the setting leaves the client out.
const load = process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID ? () => import('firebase/analytics') : undefined;

async function start(loading: ReturnType<NonNullable<typeof load>>) {
  const client = await loading;
  return { ...client, analytics: client.getAnalytics(app()) };
}
let started: ReturnType<typeof start> | undefined;

function made(loadClient: NonNullable<typeof load>): BackendAnalytics {
  const client = () => (started ??= start(loadClient()));
  return {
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
  };
}

export const backendAnalytics = load ? made(load) : recordedBackendAnalytics;
