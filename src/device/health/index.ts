import { Platform } from 'react-native';

import type { HealthStore } from '@/device/health/types';

/** This build carries no health store's library, so every device counts as one without a store. */
export const healthStore: HealthStore = {
  name: Platform.OS === 'ios' ? 'appleHealth' : 'googleFit',
  isAvailable: false,
  isConnected: async () => false,
  connect: async () => false,
  save: async () => {},
};
