/*
 * Turns connection reports into a buffering tier in two steps: the first hook follows the network
 * at once, and the second takes a new tier over only after it has held for a while.
 */
import { useEffect, useState } from 'react';

import { getConnection, watchConnection } from '@/device/network';
import { BUFFER_CONFIGS, NetworkQualityTier, tierOf, type NetworkTier } from './buffering';

const UPGRADE_MS = 3000;
const DOWNGRADE_MS = 5000;

export function useNetworkQuality() {
  const [currentTier, setCurrentTier] = useState<NetworkTier>(NetworkQualityTier.GOOD);
  useEffect(() => {
    // The first reading can't be cancelled, so this keeps it from setting state after the unmount.
    let isShown = true;
    void getConnection().then((connection) => isShown && setCurrentTier(tierOf(connection)));
    const release = watchConnection((connection) => setCurrentTier(tierOf(connection)));
    return () => {
      isShown = false;
      release();
    };
  }, []);
  return { currentTier };
}

/** How a video is to buffer on this network. A short dip or peak changes nothing. */
export function useAdaptiveBuffer() {
  const { currentTier } = useNetworkQuality();
  const [applied, setApplied] = useState<NetworkTier>(NetworkQualityTier.GOOD);

  useEffect(() => {
    if (currentTier === applied) return undefined;
    const isBest = currentTier === NetworkQualityTier.EXCELLENT;
    const delay = currentTier < applied ? DOWNGRADE_MS : isBest ? 0 : UPGRADE_MS;
    const timer = setTimeout(() => setApplied(currentTier), delay);
    // A change of tier clears the wait: a fall to FAIR that returns to GOOD within 5000 ms leaves
    // no timer, and one that goes on to a third tier starts counting anew.
    return () => clearTimeout(timer);
  }, [currentTier, applied]);

  return { currentBufferConfig: BUFFER_CONFIGS[applied], currentNetworkTier: applied };
}
