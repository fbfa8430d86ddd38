import type { addressBar as phone } from './addressBar';

/** Only the text in the bar changes: going back belongs to `useSystemBack`. */
export const addressBar = {
  read: () => window.location.pathname,
  write: (address) => {
    if (window.location.pathname !== address) window.history.replaceState(window.history.state, '', address);
  },
} satisfies typeof phone;
