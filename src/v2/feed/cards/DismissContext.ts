import { createContext } from 'react';

import type { offering } from '@/utils/offering';

/** What a card's play buttons offer besides: to send the card away. Nothing where it can't be swiped. */
export const DismissContext = createContext<ReturnType<typeof offering> | undefined>(undefined);
