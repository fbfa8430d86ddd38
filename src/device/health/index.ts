import type { HealthStore } from './types';

// Phones have files of their own; a browser knows no health store.
export const healthStore: HealthStore = {
  name: 'googleFit',
  isThere: false,
  isConnected: async () => false,
  connect: async () => false,
  save: async () => {},
};
