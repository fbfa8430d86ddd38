import type { WatchOpeningLinks } from './types';

// Read while this file loads: the first screen soon writes its own address into the address bar.
let query = window.location.search;

/**
 * On phones such a link begins with the application's scheme. It can't open a page in the browser, so there the page's
 * query holds what the link asks for.
 */
export const watchOpeningLinks = ((scheme, listener) => {
  if (query) {
    const { pathname, hash, search } = window.location;
    // Reloading the page, or passing its address on, must not repeat what the link did.
    if (search) window.history.replaceState(window.history.state, '', pathname + hash);
    listener(`${scheme}${query}`);
    query = '';
  }
  return () => {};
}) satisfies WatchOpeningLinks;
