import type { SocialClient } from 'social-client/Client';

import { useAuth } from '../session/AuthContextProvider';
import { readOnce } from './readOnce';
import { useOne } from './useOne';

const readSetting = readOnce(
  async (client: Partial<SocialClient>) => (await client.getSocialSettings?.())?.userPrivacySetting,
);

/** Whether only followers see what somebody posts. Undefined until it is known; what can't be read hides nothing. */
export function useIsPrivateNetwork() {
  const { state, data } = useOne(readSetting, useAuth().client);
  return state === 'loading' ? undefined : data === 'private';
}
