import type { Segment } from './proofSlides';

export const DONUT_SIZE = 160;
const CENTRE = DONUT_SIZE / 2;
const OUTER = 80;
const INNER = 52;
const MIDDLE = (OUTER + INNER) / 2;
/** Degrees that stay free on either side of a piece. */
const MARGIN = 1;
/** The smallest share with room for its figure. */
const LEAST_WITH_FIGURE = 0.08;

/** 0 is at twelve o'clock, and angles grow clockwise. */
function pointAt(angle: number, radius: number) {
  const radians = ((angle - 90) * Math.PI) / 180;
  return { x: CENTRE + radius * Math.cos(radians), y: CENTRE + radius * Math.sin(radians) };
}

const written = ({ x, y }: { x: number; y: number }) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/** The pieces of the ring, each with where its figure stands. */
export function donutPieces(segments: readonly Segment[]) {
  const total = segments.reduce((sum, { value }) => sum + value, 0);
  let before = 0;
  return segments.map((segment) => {
    const share = segment.value / total;
    const sweep = share * 360 - 2 * MARGIN;
    const start = (before / total) * 360 + MARGIN;
    const end = start + sweep;
    before += segment.value;
    const large = sweep > 180 ? 1 : 0;
    return {
      ...segment,
      start,
      end,
      path: [
        `M${written(pointAt(start, OUTER))}`,
        `A${OUTER} ${OUTER} 0 ${large} 1 ${written(pointAt(end, OUTER))}`,
        `L${written(pointAt(end, INNER))}`,
        `A${INNER} ${INNER} 0 ${large} 0 ${written(pointAt(start, INNER))}Z`,
      ].join(''),
      figure: share >= LEAST_WITH_FIGURE ? pointAt(start + sweep / 2, MIDDLE) : undefined,
    };
  });
}
