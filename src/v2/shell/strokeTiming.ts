import type { IconShape } from './tabIcons';

/** Seconds that a shape takes to draw itself: longer lines take longer, within reason. */
export const strokeDuration = (length: number) => Math.min(0.42, Math.max(0.1, length * 0.006));

/** Each shape starts when the one before it has ended. */
export function startDelays(shapes: readonly IconShape[]) {
  let delay = 0;
  return shapes.map(({ length }) => {
    const start = delay;
    delay += strokeDuration(length);
    return start;
  });
}
