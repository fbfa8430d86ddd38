import type { RefObject } from 'react';

type Scrollable = { getScrollableNode: () => unknown };

/** A mouse can't swipe: where there is one, it drags the row, which then comes to rest on a whole `step`. */
export const useMouseDrag = (_row: RefObject<Scrollable | null>, _step: number, _enabled: boolean) => {};
