import { createContext } from 'react';

/** Sends the card away as a swipe does; nothing where it can't be swiped. */
export const DismissContext = createContext<(() => void) | undefined>(undefined);
