type Properties = Record<string, unknown>;

/** What members do, for those who build the application (Mixpanel). Calls reject when the service fails. */
export type ProductAnalytics = {
  identify: (userId: string) => Promise<void>;
  track: (name: string, properties: Properties) => Promise<void>;
  setPerson: (properties: Properties) => Promise<void>;
  /** Adds values to a person's list that it doesn't hold yet. */
  addToPersonList: (name: string, values: unknown[]) => Promise<void>;
  /** Forgets who it was. */
  reset: () => Promise<void>;
};
