export type Point = { x: number; y: number };

/** Points as a drawing takes them. */
export const pointsText = (points: readonly Point[]) =>
  points.map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' ');
