export type TrackingConsent = {
  /** Whether attribution services may follow this device across applications. */
  isGiven: () => Promise<boolean>;
  /** Shows the system's question where there is one and it was never answered; tells the outcome. */
  ask: () => Promise<boolean>;
};
