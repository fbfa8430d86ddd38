import { createContext } from 'react';

export type Scheme = 'dark' | 'light';

/** The appearance that dialogs, and the fields in them, are drawn in. */
export const DialogScheme = createContext<Scheme>('dark');
