import { Platform } from 'react-native';

import { ProjectConfig } from '@/projectConfig';
import { recordedAttribution } from './recorded';
import type { Attribution, ListenForLinks } from './types';

const { devKey } = ProjectConfig.appsFlyer;
const client = async () => (await import('react-native-appsflyer')).default;

export const attribution: Attribution = devKey
  ? {
      start: async () => {
        // Spread into the options on iOS only; elsewhere the condition is false, and spreading
        // false adds nothing.
        const ios = { appId: ProjectConfig.app.ios.appStoreId, timeToWaitForATTUserAuthorization: 10 };
        await (
          await client()
        ).initSdk({
          devKey,
          isDebug: false,
          onInstallConversionDataListener: true,
          onDeepLinkListener: true,
          ...(Platform.OS === 'ios' && ios),
        });
      },
      logEvent: async (name, values) => {
        await (await client()).logEvent(name, values);
      },
      setCustomerUserId: async (userId) => (await client()).setCustomerUserId(userId),
    }
  : recordedAttribution;

export const listenForAttributionLinks: ListenForLinks = (listener) => {
  if (!devKey) return () => {};
  // The client loads asynchronously, so the caller may end the listening before `onDeepLink` has
  // run. `released` then keeps it from subscribing at all; later, `release` ends the subscription.
  let released = false;
  let release: (() => void) | undefined;
  void client().then((appsFlyer) => {
    if (!released)
      release = appsFlyer.onDeepLink(({ deepLinkStatus, data }) =>
        listener({ status: deepLinkStatus, data }),
      );
  });
  return () => {
    released = true;
    release?.();
  };
};
