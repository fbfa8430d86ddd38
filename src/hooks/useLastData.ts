import { useState } from 'react';

/**
 * Keeps showing the last data while new data is being read, for reads whose key changes with every small edit. With
 * another `owner`, such as another member, it begins with nothing.
 */
export function useLastData<T>(data: T | undefined, owner?: string): T | undefined {
  const [held, setHeld] = useState({ data, owner });
  if (data !== undefined && (held.data !== data || held.owner !== owner)) setHeld({ data, owner });
  return data ?? (held.owner === owner ? held.data : undefined);
}
