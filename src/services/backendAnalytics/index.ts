import { createSender } from './createSender';
import { recordedBackendAnalytics } from './recorded';
import type { BackendAnalytics } from './types';

// Asked by its whole name, so that a build without the setting leaves the client out.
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
