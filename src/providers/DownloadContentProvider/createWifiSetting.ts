/*
 * Keeps the Wi-Fi setting in step in three places: the download state, the analytics user property
 * and the device's storage. `set` serves the first two, and `read` and the toggle see to the
 * storage themselves.
 */
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import { STORAGE_KEYS } from '@/defines';
import { processBoolean } from '@/device/storage/storedValues';
import type { ProjectStore } from '@/device/storage/types';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import type { DownloadState } from './createDownloadState';

export type SettingStore = Pick<ProjectStore, 'getObject' | 'setObject'>;

/** Whether queued downloads go on over Wi-Fi only. On until the member turns it off. */
export function createWifiSetting(
  storage: SettingStore,
  { store, publish }: DownloadState,
  setUserProperty: AnalyticsContextValue['setUserProperty'],
) {
  function set(downloadOnlyOnWifi: boolean) {
    publish({ downloadOnlyOnWifi });
    setUserProperty(TRAITS.wifi_on_trait(downloadOnlyOnWifi));
  }

  return {
    // A stored `false` stays, since `??` replaces only a missing value. With nothing stored,
    // `true` is published and then written, so the next read finds it.
    async read() {
      const isOn = await storage.getObject(STORAGE_KEYS.downloadWifiOnly, processBoolean);
      set(isOn ?? true);
      if (isOn === undefined) await storage.setObject(STORAGE_KEYS.downloadWifiOnly, true);
    },
    // The state changes before the write is awaited, so its readers needn't wait for the storage.
    async toggleDownloadOnWifiStatus() {
      const isOn = !store.get().downloadOnlyOnWifi;
      set(isOn);
      await storage.setObject(STORAGE_KEYS.downloadWifiOnly, isOn);
    },
  };
}
