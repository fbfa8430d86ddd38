/** What Facebook learns of its advertising (Facebook SDK). */
export type FacebookEvents = {
  /** Starts the service without automatic events; `mayTrack` is the member's consent. */
  start: (mayTrack: boolean) => Promise<void>;
  /** Null: nobody. */
  setUserId: (userId: string | null) => Promise<void>;
  setUserEmail: (email: string) => Promise<void>;
  logCompletedRegistration: (method: string) => Promise<void>;
  /** The link that led to the installation, if any. */
  fetchInstallLink: () => Promise<string | null | undefined>;
};
