import { app } from '@/services/firebase';
import { createSender } from './createSender';
import { recordedBackendAnalytics } from './recorded';
import type { BackendAnalytics } from './types';

// Expo's build replaces `process.env.…` by its value only where the whole name is written out. Without the setting the
// build then leaves Firebase's client out.
const load = process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID
  ? async () => {
      // The client needs it, but takes nothing from it by name, and a release leaves out what is asked for like that.
      const [client] = await Promise.all([import('firebase/analytics'), import('firebase/installations')]);
      return { ...client, analytics: client.getAnalytics(app()) };
    }
  : undefined;

function made(loadClient: NonNullable<typeof load>): BackendAnalytics {
  const send = createSender(loadClient);
  return {
    logEvent: (name, parameters) => send(({ analytics, logEvent }) => logEvent(analytics, name, parameters)),
    setUserId: (userId) => send(({ analytics, setUserId }) => setUserId(analytics, userId)),
    setUserProperty: (name, value) =>
      send(({ analytics, setUserProperties }) => setUserProperties(analytics, { [name]: value })),
  };
}

export const backendAnalytics = load ? made(load) : recordedBackendAnalytics;
