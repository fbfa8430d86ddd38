import type { HealthStore } from './types';

// For the browser, which has no health store. Phones have `index.ios.ts` and `index.android.ts`.
export const healthStore: HealthStore = {
  name: 'googleFit',
  isThere: false,
  isConnected: async () => false,
  connect: async () => false,
  save: async () => {},
};
