import { recordedAttribution } from './recorded';
import type { ListenForLinks } from './types';

export const attribution = recordedAttribution;

/** A page is opened by the link itself: its query carries what the service reports on phones. */
export const listenForAttributionLinks: ListenForLinks = (listener) => {
  const data = Object.fromEntries(new URLSearchParams(globalThis.location?.search));
  if (data.deep_link_value) queueMicrotask(() => listener({ status: 'FOUND', data }));
  return () => {};
};
