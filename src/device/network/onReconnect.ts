import { getConnection, watchConnection } from './index';
import type { Connection } from './types';

/** Tells that there is a connection again after there was none. Returns a function that ends it. */
export function onReconnect(listener: () => void) {
  let isOffline = false;
  const hear = ({ kind }: Connection) => {
    const isBack = isOffline && kind !== 'none';
    isOffline = kind === 'none';
    if (isBack) listener();
  };
  // Browsers report changes only, so the present state has to be asked for.
  void getConnection().then(hear);
  return watchConnection(hear);
}
