import { recordedAttribution } from './recorded';
import type { ListenForLinks } from './types';

export const attribution = recordedAttribution;

// Read at once: the page's own address soon takes its place.
const query = new URLSearchParams(globalThis.location?.search);

/** A page is opened by the link itself, whose query carries what the service reports on phones. */
export const listenForAttributionLinks: ListenForLinks = (listener) => {
  const data = Object.fromEntries(query);
  if (data.deep_link_value) queueMicrotask(() => listener({ status: 'FOUND', data }));
  return () => {};
};
