import type { SocialClient, SocialSettings } from 'social-client/Client';
import type { SocialError } from 'social-client/SocialError';
import type { One } from 'social-client/types';

import { useAuth } from '../session/AuthContextProvider';
import { useOne } from './useOne';

/** Read anew for every profile that is opened. */
function getSettings(client: Partial<SocialClient>, callback: One<SocialSettings | undefined>) {
  let isWanted = true;
  const tell: typeof callback = (delivery) => isWanted && callback(delivery);
  Promise.resolve(client.getSocialSettings?.()).then(
    (data) => tell({ data, loading: false }),
    (error: SocialError) => tell({ loading: false, error }),
  );
  return () => {
    isWanted = false;
  };
}

/**
 * Whether only followers see what somebody posts. Undefined until it is known. If it can't be read, nothing is hidden.
 */
export function useIsPrivateNetwork() {
  const { state, data } = useOne(getSettings, useAuth().client);
  return state === 'loading' ? undefined : data?.userPrivacySetting === 'private';
}
