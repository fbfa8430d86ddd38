import { createContext } from 'react';

/** What "Back" does on a screen whose code is still being loaded. */
export const WayBack = createContext<(() => void) | undefined>(undefined);
