type Properties = Record<string, unknown>;

/** Mails, pushes and messages in the application (Customer.io). */
export type Messaging = {
  /** Before anything else. */
  start: () => Promise<void>;
  identify: (userId: string) => Promise<void>;
  clearIdentity: () => Promise<void>;
  track: (name: string, properties: Properties) => Promise<void>;
  setAttributes: (attributes: Properties) => Promise<void>;
  registerDevice: (pushToken: string) => Promise<void>;
};
