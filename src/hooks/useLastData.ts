import { useState } from 'react';

/**
 * Keeps what was shown while a new read is under way, for reads whose key changes with every small edit. Another
 * owner, a member for one, starts with nothing.
 */
export function useLastData<T>(data: T | undefined, owner?: string): T | undefined {
  const [held, setHeld] = useState({ data, owner });
  if (data !== undefined && (held.data !== data || held.owner !== owner)) setHeld({ data, owner });
  return data ?? (held.owner === owner ? held.data : undefined);
}
