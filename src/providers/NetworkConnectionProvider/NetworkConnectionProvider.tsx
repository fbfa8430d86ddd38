/*
 * Lets screens ask for the kind of connection through a context; each call asks the device anew.
 */
import type { PropsWithChildren } from 'react';

import {
  NetworkConnectionContext,
  type NetworkConnectionContextValue,
} from '@/contexts/NetworkConnectionContext';
import { getConnection } from '@/device/network';

/**
 * Built once, so consumers aren't drawn again with the provider.
 */
const value: NetworkConnectionContextValue = {
  getInternetConnectionType: async () => (await getConnection()).kind,
};

export function NetworkConnectionProvider({ children }: PropsWithChildren) {
  return <NetworkConnectionContext value={value}>{children}</NetworkConnectionContext>;
}
