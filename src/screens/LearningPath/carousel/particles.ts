/**
 * Makes 36 particles for a card: colours and shapes take turns by index, giving twelve of each
 * shape, and the rest is random on every call.
 */
const COLOURS = ['#00ADF1', '#FFD700', '#FF6B6B', '#6BCB77', '#FF9F43', '#A29BFE', '#FD79A8', '#FDCB6E'];
const SHAPES = ['square', 'circle', 'rect'] as const;
const COUNT = 36;

export type Particle = {
  color: string;
  shape: (typeof SHAPES)[number];
  x: number;
  size: number;
  delay: number;
  duration: number;
  drift: number;
  turn: 1 | -1;
};

/**
 * `x` lies from 0 up to `cardWidth`; `drift` lies between -20 and 20, so it goes either way.
 */
export const buildParticles = (cardWidth: number): Particle[] =>
  Array.from({ length: COUNT }, (_, index) => ({
    color: COLOURS[index % COLOURS.length],
    shape: SHAPES[index % SHAPES.length],
    x: Math.random() * cardWidth,
    size: 6 + Math.random() * 6,
    delay: Math.random() * 600,
    duration: 1400 + Math.random() * 800,
    drift: (Math.random() - 0.5) * 40,
    turn: Math.random() < 0.5 ? 1 : -1,
  }));
