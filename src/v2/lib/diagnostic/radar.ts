import type { DiagnosticScores } from './pillars';
import { diagEntries } from './scores';

/** So that the shape never falls into its centre. */
const LEAST = 0.08;

/** The first corner stands straight above the centre, the others follow clockwise. */
export function diagRadarPoint(index: number, radius: number, cx = 115, cy = 108) {
  const angle = ((72 * index - 90) * Math.PI) / 180;
  return { x: cx + radius * Math.cos(angle), y: cy + radius * Math.sin(angle) };
}

export const diagRadarPolygon = (scores: DiagnosticScores, radius = 82, cx?: number, cy?: number) =>
  diagEntries(scores).map(({ v }, index) => diagRadarPoint(index, radius * Math.max(v, LEAST), cx, cy));
