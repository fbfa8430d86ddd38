/** For controls at the edge of a frame that cuts off what stands out: the keyboard's ring is drawn within them. */
export const RING_INSIDE = { outlineOffset: -3 } as const;

/** For a row that scrolls: room for the ring around what it holds. The row stands where it would without. */
export const RING_ROOM = { paddingVertical: 4, marginVertical: -4 } as const;
