import { useEffect, useState } from 'react';

import { getConnection, watchConnection } from '@/device/network';

/**
 * Which of a picture's addresses is tried: the next one when one fails. What failed without a connection is tried
 * again when that is back.
 */
export function useAttempts(count: number, onError?: () => void) {
  const [tried, setTried] = useState(0);
  const [isDue, setDue] = useState(false);

  useEffect(() => {
    if (!isDue) return undefined;
    return watchConnection(({ kind }) => {
      if (kind === 'none') return;
      setDue(false);
      setTried(0);
    });
  }, [isDue]);

  async function fail() {
    setTried(tried + 1);
    if (tried + 1 === count) onError?.();
    if ((await getConnection()).kind === 'none') setDue(true);
  }
  return { tried, fail };
}
