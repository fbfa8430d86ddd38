import type { RefObject } from 'react';

type Scrollable = { getScrollableNode: () => unknown };

/**
 * A mouse can't swipe: where there is one, it drags the row, which then comes to rest on a whole step or at one of
 * the given places. A step of 1 lets it rest anywhere. There a row also shows on which sides it goes on.
 */
export const useMouseDrag = (
  _row: RefObject<Scrollable | null>,
  _rest: number | readonly number[],
  _enabled: boolean,
) => {};
