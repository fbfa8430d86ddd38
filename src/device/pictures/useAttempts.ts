import { useEffect, useState } from 'react';

import { onReconnect } from '@/device/network/onReconnect';

/**
 * Which of a picture's addresses is tried: the next one when one fails. What failed may have failed for want of a
 * connection, so all are tried again when that is back.
 */
export function useAttempts(count: number, onError?: () => void) {
  const [tried, setTried] = useState(0);
  const hasFailed = tried > 0;
  useEffect(() => (hasFailed ? onReconnect(() => setTried(0)) : undefined), [hasFailed]);

  function fail() {
    setTried(tried + 1);
    if (tried + 1 === count) onError?.();
  }
  return { tried, fail };
}
