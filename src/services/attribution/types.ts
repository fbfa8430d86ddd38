/** A link that the attribution service has resolved; `status` is "FOUND" when there is one. */
export type AttributionLink = { status?: string; data?: Record<string, unknown> };

/** Where members come from (AppsFlyer). */
export type Attribution = {
  /** Call `listenForAttributionLinks` before this: a link may be reported as soon as AppsFlyer has started. */
  start: () => Promise<void>;
  logEvent: (name: string, values: Record<string, unknown>) => Promise<void>;
  setCustomerUserId: (userId: string) => Promise<void>;
};

/** Returns a function that ends it. */
export type ListenForLinks = (listener: (link: AttributionLink) => void) => () => void;
