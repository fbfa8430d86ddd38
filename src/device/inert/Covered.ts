import { createContext } from 'react';

/** Something lies over what reads this, so that it is out of reach. What can be heard of it falls silent. */
export const Covered = createContext(false);
