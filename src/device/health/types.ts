export type FinishedSession = { id: string; title: string; start: Date; end: Date };

/** The phone's health store, as far as this build has one. Nothing here fails: without a store nothing happens. */
export type HealthStore = {
  /** As reports on members call it. */
  name: 'googleFit' | 'appleHealth';
  isAvailable: boolean;
  isConnected: () => Promise<boolean>;
  /** Shows the system's question; true when writing is allowed. */
  connect: () => Promise<boolean>;
  /** Writes a finished session as a meditation. */
  save: (session: FinishedSession) => Promise<void>;
};
