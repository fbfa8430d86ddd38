import { Linking } from 'react-native';

import { log } from '@/utils/log';
import type { WatchOpeningLinks } from './types';

let isStartTaken = false;

async function takeStart(listener: (address: string) => void) {
  if (isStartTaken) return;
  isStartTaken = true;
  const address = await Linking.getInitialURL();
  if (address) listener(address);
}

export const watchOpeningLinks = ((_scheme, listener) => {
  takeStart(listener).catch((error) => log('[LINKING]', 'The opening link is out of reach', error));
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}) satisfies WatchOpeningLinks;
