import { createContext } from 'react';

import type { offering } from '@/utils/offering';

/**
 * An action that the play buttons of a card offer to screen readers besides playing: to send the card away. Undefined
 * where the card can't be swiped.
 */
export const DismissContext = createContext<ReturnType<typeof offering> | undefined>(undefined);
