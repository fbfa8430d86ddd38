import { SCREEN_WIDTH } from '@/theme/layout';

export const SIZE = SCREEN_WIDTH;
const CENTRE = SIZE / 2;
/** Leaves room for the labels. */
const RADIUS = CENTRE - 68;
const BEYOND_RING = 16;

/** A point on an axis; the first one points up. */
function at(axis: number, distance: number) {
  const angle = -Math.PI / 2 - (axis * 2 * Math.PI) / 5;
  return { x: CENTRE + distance * Math.cos(angle), y: CENTRE + distance * Math.sin(angle) };
}

export const pointFor = (axis: number, value: number) => at(axis, (value / 100) * RADIUS);
export const labelPoint = (axis: number) => at(axis, RADIUS + BEYOND_RING);

export const outline = (values: readonly number[]) =>
  values
    .map((value, axis) => pointFor(axis, value))
    .map(({ x, y }) => `${x},${y}`)
    .join(' ');

export const ring = (value: number) => outline(Array(5).fill(value));

/**
 * Where a label's two texts stand, measured from the end of their axis: a text begins at `start` or ends at `end`, and
 * `down` moves both. At the sides the name stands next to the radar, and the figure outside of it.
 */
export const labelPlaces = [
  { name: { end: -2.5 }, value: { start: 2.5 }, down: 0 },
  { name: { start: -21 }, value: { end: -26 }, down: 4.5 },
  { name: { end: -2 }, value: { start: 2 }, down: 4 },
  { name: { end: -2 }, value: { start: 2 }, down: 4 },
  { name: { end: 21 }, value: { start: 26 }, down: 6 },
] as const;
