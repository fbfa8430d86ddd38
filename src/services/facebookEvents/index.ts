/*
 * Passes app events to Facebook's SDK when an app ID is configured, and otherwise to the recorded
 * events. The choice is made once, when the module loads.
 */
import { ProjectConfig } from '@/projectConfig';
import { recordedFacebookEvents } from './recorded';
import type { FacebookEvents } from './types';

/**
 * The SDK is imported at the first call, so a setup without an app ID doesn't load it.
 */
const client = () => import('react-native-fbsdk-next');

export const facebookEvents: FacebookEvents = ProjectConfig.fb.appID
  ? {
      start: async (mayTrack) => {
        const { Settings } = await client();
        Settings.initializeSDK();
        Settings.setAutoLogAppEventsEnabled(false);
        // Awaited, so `start` ends only once the consent has been handed over.
        await Settings.setAdvertiserTrackingEnabled(mayTrack);
      },
      setUserId: async (userId) => (await client()).AppEventsLogger.setUserID(userId),
      setUserEmail: async (email) => (await client()).AppEventsLogger.setUserData({ email }),
      logCompletedRegistration: async (method) => {
        const { AppEventsLogger } = await client();
        const { AppEventParams, AppEvents } = AppEventsLogger;
        AppEventsLogger.logEvent(AppEvents.CompletedRegistration, {
          [AppEventParams.RegistrationMethod]: method,
        });
      },
      fetchInstallLink: async () => (await client()).AppLink.fetchDeferredAppLink(),
    }
  : recordedFacebookEvents;
