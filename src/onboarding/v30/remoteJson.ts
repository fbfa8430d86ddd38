import { DEFAULT_REMOTE_CONFIG, type RemoteConfigKey } from '@/providers/RemoteConfigProvider/constants';
import { log } from '@/utils/log';

type Read = (key: RemoteConfigKey) => string;

/** A remote value that holds JSON. One that can't be read, or says nothing, gives way to the built-in one. */
export function remoteJson<T>(getValue: Read, key: RemoteConfigKey, isUseful: (value: T) => boolean): T {
  try {
    const value = JSON.parse(getValue(key)) as T;
    if (isUseful(value)) return value;
  } catch (error) {
    log('[ONBOARDING]', `The remote value of ${key} can't be read`, error);
  }
  return JSON.parse(DEFAULT_REMOTE_CONFIG[key]) as T;
}
