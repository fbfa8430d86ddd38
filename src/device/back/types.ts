/**
 * Takes the system's back action while `enabled`: Android's key, the browser's back button, Escape. Whatever was
 * opened last is closed first, and only the screen in front is asked.
 */
export type UseSystemBack = (handler: () => void, enabled?: boolean) => void;

/**
 * Takes Android's back key alone, for what has no entry in the browser's history. The handler tells whether it closed
 * anything; if not, the key closes what lies beneath.
 */
export type UseBackKey = (handler: () => boolean, enabled: boolean) => void;

/** The screen can't be left by the system's back action. With nothing beneath it the browser's button still leaves the page. */
export type UseNoWayBack = (enabled?: boolean) => void;

/** The navigation container, as far as going back is concerned. */
export type Screens = {
  /** How many times `goBack` has something to close. */
  depth: () => number;
  goBack: () => void;
  /** Calls the listener after every change of what is open; returns a function that ends it. */
  subscribe: (listener: () => void) => () => void;
  /** The browser shows another of its entries now: write the address of what is open. */
  writeAddress: () => void;
};

/** Lets the browser's back button close screens too. Phones know by themselves. Returns a function that ends it. */
export type FollowScreens = (screens: Screens) => () => void;
