/*
 * Declares the analytics calls that components reach through React context, and the defaults they
 * get when no provider stands above them. Identifying a user, sending events and registering a
 * device return promises, while setting user properties and logging out give the caller nothing to
 * await.
 */
import { createContext } from 'react';

import type { Profile } from '@/api/profile/types';
import { later, nothing } from './defaults';

/**
 * Extra properties are typed `unknown`: `{ name: 'x', count: 3 }` compiles, but code that reads
 * `count` has to narrow it first.
 */
export type AnalyticsEvent = { name: string; sendToFirebase?: boolean; [property: string]: unknown };
export type UserProperty = { name: string; value: unknown };

export type AnalyticsContextValue = {
  identifyUser: (userId: string) => Promise<void>;
  setUserProperty: (property: UserProperty) => void;
  setUserEmail: (email: string) => void;
  setUserFirstLastAndFullName: (names: { firstName: string; lastName: string }) => void;
  sendEvent: (event: AnalyticsEvent) => Promise<void>;
  sendFirebaseEvent: (event: AnalyticsEvent) => Promise<void>;
  updateFirstInteractionProperties: (profile: Profile, campaign?: string) => Promise<void>;
  registerCustomerIoDevice: (token: string) => Promise<void>;
  logOutAnalytics: () => void;
};

export const analyticsDefaults: AnalyticsContextValue = {
  identifyUser: later,
  setUserProperty: nothing,
  setUserEmail: nothing,
  setUserFirstLastAndFullName: nothing,
  sendEvent: later,
  sendFirebaseEvent: later,
  updateFirstInteractionProperties: later,
  registerCustomerIoDevice: later,
  logOutAnalytics: nothing,
};

export const AnalyticsContext = createContext(analyticsDefaults);
