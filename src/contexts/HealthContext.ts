/*
 * Gives components the health permission checks and session saving through React context, with
 * defaults for a tree without a provider.
 */
import { createContext } from 'react';

import { later } from './defaults';

/**
 * Async because the three questions it answers return promises; a caller without a provider awaits
 * false from each.
 */
const notConnected = async () => false;

/** The phone's health store. */
export type HealthContextValue = {
  areHealthPermissionsRequested: () => Promise<boolean>;
  isHealthConnected: () => Promise<boolean>;
  requestHealthPermission: () => Promise<boolean>;
  /** Notes a session that ends now and lasted `seconds`. */
  saveDataToHealth: (identifier: string, sessionName: string, seconds: number) => Promise<void>;
};

export const healthDefaults: HealthContextValue = {
  areHealthPermissionsRequested: notConnected,
  isHealthConnected: notConnected,
  requestHealthPermission: notConnected,
  saveDataToHealth: later,
};

export const HealthContext = createContext(healthDefaults);
