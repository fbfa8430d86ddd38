import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import { log } from '@/utils/log';
import type { Connection, Network } from './types';

function connectionOf(state: NetInfoState): Connection {
  if (state.isConnected === false) return { kind: 'none' };
  switch (state.type) {
    case 'wifi':
    case 'none':
    case 'unknown':
      return { kind: state.type };
    case 'cellular':
      return { kind: 'cellular', generation: state.details.cellularGeneration ?? undefined };
    default:
      return { kind: 'other' };
  }
}

export const getConnection = (async () => {
  try {
    return connectionOf(await NetInfo.fetch());
  } catch (error) {
    log('[NETWORK]', 'The connection could not be read', error);
    return { kind: 'unknown' };
  }
}) satisfies Network['getConnection'];

export const watchConnection = ((listener) =>
  NetInfo.addEventListener((state) => listener(connectionOf(state)))) satisfies Network['watchConnection'];
