import { SocialError } from './SocialError';
import type { One, Release } from './types';

/** The first answer of a live query. It waits for a connection and a session, and rejects with any other error. */
export function firstDelivery<T>(open: (callback: One<T>) => Release, limitMs = 8000): Promise<T> {
  return new Promise((resolve, reject) => {
    let reason = new SocialError('offline', 'No answer in time');
    const end = (settle: () => void) => {
      clearTimeout(limit);
      release();
      settle();
    };
    const release = open(({ data, loading, error }) => {
      if (loading) return;
      if (!error) end(() => resolve(data as T));
      else if (error.kind === 'offline' || error.kind === 'notSignedIn') reason = error;
      else end(() => reject(error));
    });
    const limit = setTimeout(() => end(() => reject(reason)), limitMs);
  });
}
