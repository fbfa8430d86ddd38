import { createContext } from 'react';

/** Leads away from a screen that does not come. */
export const WayBack = createContext<(() => void) | undefined>(undefined);
