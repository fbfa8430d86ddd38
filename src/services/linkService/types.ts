/** One report of the link service: a link with its parameters, or an error's text. */
export type LinkReport = { params?: Record<string, unknown>; error?: string | null; uri?: string };

/** Links that survive an installation (Branch). */
export type LinkService = {
  setIdentity: (userId: string) => Promise<void>;
  logOut: () => Promise<void>;
  /** Treats the address like a link that was tapped. */
  open: (address: string) => Promise<void>;
  /** `permission` is the system's answer to the tracking question. */
  setConsent: (permission: string, isGiven: boolean) => Promise<void>;
  logEvent: (name: string) => Promise<void>;
};

/** Returns a function that ends it. */
export type ListenForServiceLinks = (listener: (report: LinkReport) => void) => () => void;
