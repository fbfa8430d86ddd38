/** Google Analytics for Firebase. */
export type BackendAnalytics = {
  logEvent: (name: string, parameters?: Record<string, unknown>) => Promise<void>;
  /** Null: nobody. */
  setUserId: (userId: string | null) => Promise<void>;
  setUserProperty: (name: string, value: string) => Promise<void>;
};
