import { useSyncExternalStore } from 'react';

import type { Profile } from '@/api/profile/types';
import { fastStore } from '@/device/storage';

const store = fastStore('v2-autoplay');
const KEY = 'enabled';

const isEnabled = () => store.getBoolean(KEY) ?? true;

/** Whether the next lesson starts by itself. The member changes it through the profile. */
export const useAutoplayEnabled = () => useSyncExternalStore(store.subscribe, isEnabled, isEnabled);

export function syncAutoplayFromProfile(profile?: Pick<Profile, 'settings'>) {
  if (!profile) return;
  const enabled = profile.settings?.autoplay ?? true;
  if (enabled !== isEnabled()) store.set(KEY, enabled);
}
