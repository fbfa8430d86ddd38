import { createSender } from './createSender';
import { recordedBackendAnalytics } from './recorded';
import type { BackendAnalytics } from './types';

// Expo's build replaces `process.env.…` by its value only where the whole name is written out. Without the setting the
// build then leaves Firebase's client out.
const load = process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID
  ? () => import('@react-native-firebase/analytics')
  : undefined;

function made(loadClient: NonNullable<typeof load>): BackendAnalytics {
  const send = createSender(loadClient);
  return {
    logEvent: (name, parameters) =>
      send(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, parameters)),
    setUserId: (userId) => send(({ getAnalytics, setUserId }) => setUserId(getAnalytics(), userId)),
    setUserProperty: (name, value) =>
      send(({ getAnalytics, setUserProperty }) => setUserProperty(getAnalytics(), name, value)),
  };
}

export const backendAnalytics = load ? made(load) : recordedBackendAnalytics;
