import { recordedAttribution } from './recorded';
import type { ListenForLinks } from './types';

export const attribution = recordedAttribution;

// Read while this file loads: the first screen soon writes its own address into the address bar.
const query = new URLSearchParams(globalThis.location?.search);

/** In a browser the link opens this page itself. Its query holds what AppsFlyer would report on a phone. */
export const listenForAttributionLinks: ListenForLinks = (listener) => {
  const data = Object.fromEntries(query);
  if (data.deep_link_value) queueMicrotask(() => listener({ status: 'FOUND', data }));
  return () => {};
};
