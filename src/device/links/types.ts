/**
 * Opens a web or mail address outside the application. Everything else is refused: addresses also come from
 * posts, pushes and links. False when nothing was opened.
 */
export type OpenAddress = (address: string) => Promise<boolean>;

export type Shared = { message: string; title?: string };

/** "copied": this browser can't share, so the text is ready to be pasted. "failed": neither worked. */
export type Share = (content: Shared) => Promise<'shared' | 'copied' | 'dismissed' | 'failed'>;

/** The application's page in the system settings. False where there is none, as in a browser. */
export type OpenSettings = () => Promise<boolean>;

/** The application's page in each store. */
export type StorePages = { ios: string; android: string };

/** Where a newer version is to be had. In a browser that is the page itself, loaded again. */
export type OpenStorePage = (pages: StorePages) => Promise<boolean>;

/**
 * Hands over the addresses that open the application: first the one that started it, once a run, then those that
 * reach it while it runs. `scheme` is what its own addresses begin with. Returns a function that ends it.
 */
export type WatchOpeningLinks = (scheme: string, listener: (address: string) => void) => () => void;
