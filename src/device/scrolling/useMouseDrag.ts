import type { RefObject } from 'react';

type Scrollable = { getScrollableNode: () => unknown };

/**
 * With a mouse one can't swipe, so a mouse drags the row. The row then comes to rest at a whole step, or at one of the
 * given places; a step of 1 lets it rest anywhere. Where there is a mouse, the row also fades out at the sides where it
 * goes on.
 */
export const useMouseDrag = (
  _row: RefObject<Scrollable | null>,
  _rest: number | readonly number[],
  _enabled: boolean,
) => {};
