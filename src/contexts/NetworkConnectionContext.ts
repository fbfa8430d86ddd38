import { createContext } from 'react';

import type { ConnectionKind } from '@/device/network/types';

export type ConnectionType = ConnectionKind;

export type NetworkConnectionContextValue = {
  /** A fresh reading at each call. "unknown" is neither Wi-Fi nor offline. */
  getInternetConnectionType: () => Promise<ConnectionType>;
};

export const networkConnectionDefaults: NetworkConnectionContextValue = {
  getInternetConnectionType: async () => 'unknown',
};

export const NetworkConnectionContext = createContext(networkConnectionDefaults);
