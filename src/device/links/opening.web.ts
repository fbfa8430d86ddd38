import type { WatchOpeningLinks } from './types';

// Read at once: the page's own address soon takes its place.
let query = window.location.search;

/** A page can't be opened by the application's scheme, so what such a link asks for stands in the page's query. */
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
