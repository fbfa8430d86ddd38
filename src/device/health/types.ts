export type FinishedSession = { id: string; title: string; start: Date; end: Date };

/** The phone's health store. Where there is none, nothing is ever connected. */
export type HealthStore = {
  /** As reports on members call it. */
  name: 'googleFit' | 'appleHealth';
  /** A browser has none. */
  isThere: boolean;
  isConnected: () => Promise<boolean>;
  /** Shows the system's question; true when writing is allowed. */
  connect: () => Promise<boolean>;
  /** Writes a finished session as a meditation. */
  save: (session: FinishedSession) => Promise<unknown>;
};
