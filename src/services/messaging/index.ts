/*
 * Hands messaging calls to Customer.io when the project has a cdpApiKey, and to the recorder
 * otherwise. The choice falls once, when the module is loaded.
 */
import { ProjectConfig } from '@/projectConfig';
import { recordedMessaging } from './recorded';
import type { Messaging } from './types';

const { cdpApiKey, siteId } = ProjectConfig.customerIo;
/**
 * Loaded on the first call, so a project without a key never runs the native library. Later calls
 * get the same module, and with it the CustomerIO that start() initialized.
 */
const client = () => import('customerio-reactnative');

export const messaging: Messaging = cdpApiKey
  ? {
      start: async () => {
        const { CioLogLevel, CioRegion, CustomerIO, PushClickBehaviorAndroid } = await client();
        await CustomerIO.initialize({
          cdpApiKey,
          migrationSiteId: siteId,
          region: CioRegion.US,
          logLevel: CioLogLevel.None,
          autoTrackDeviceAttributes: true,
          inApp: { siteId },
          push: {
            android: { pushClickBehavior: PushClickBehaviorAndroid.ActivityPreventRestart },
          },
        });
      },
      identify: async (userId) => (await client()).CustomerIO.identify({ userId }),
      clearIdentity: async () => (await client()).CustomerIO.clearIdentify(),
      track: async (name, properties) => (await client()).CustomerIO.track(name, properties),
      setAttributes: async (attributes) => (await client()).CustomerIO.setProfileAttributes(attributes),
      registerDevice: async (pushToken) => (await client()).CustomerIO.registerDeviceToken(pushToken),
    }
  : recordedMessaging;
