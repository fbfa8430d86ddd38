/*
 * Plots the scores on a five-cornered grid, with an earlier result as an optional dashed outline.
 * Points come from the shared radar helpers and are drawn back to front: grid, spokes, comparison,
 * current shape, dots. The current result is thus never covered by the older one.
 */
import Svg, { Circle, Line, Polygon } from 'react-native-svg';

import { DIAG_PILLARS, type DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { diagRadarPoint, diagRadarPolygon } from '@/v2/lib/diagnostic/radar';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { pointsText } from './pointsText';

const RADIUS = 82;
/**
 * Named x1 and y1 to be spread straight into Line. The corners are computed without passing a
 * centre, so this must match the default of diagRadarPoint, or the spokes would miss the middle of
 * the grid.
 */
const CENTRE = { x1: 115, y1: 108 };

const compared = {
  quarter: { stroke: '#6B8296', strokeDasharray: '4 4' },
  year: { stroke: '#8A7048', strokeDasharray: '2 3' },
} as const;

type Props = {
  scores: DiagnosticScores;
  /** An earlier result, drawn as a dashed line. */
  compareScores?: DiagnosticScores;
  /**
   * Picks the colour and dashes of the comparison, and has no effect without compareScores.
   */
  compareVariant?: keyof typeof compared;
  height?: number | '100%';
};

const corners = (share: number) => DIAG_PILLARS.map((_, index) => diagRadarPoint(index, RADIUS * share));

/** The five pillars as a pentagon. */
export function RadarChart({ scores, compareScores, compareVariant = 'quarter', height = 200 }: Props) {
  const { palette } = useV2Theme();
  // Used for both the outline and the dots. Its points must keep the order of DIAG_PILLARS, since
  // each dot takes its colour by index.
  const shape = diagRadarPolygon(scores);
  return (
    <Svg width="100%" height={height} viewBox="0 0 230 200" fill="none">
      {[0.25, 0.5, 0.75, 1].map((share) => (
        <Polygon key={share} points={pointsText(corners(share))} stroke={palette.rpRadarGrid} />
      ))}
      {corners(1).map(({ x, y }, index) => (
        <Line key={index} {...CENTRE} x2={x} y2={y} stroke={palette.rpRadarGrid} />
      ))}
      {compareScores && (
        <Polygon
          points={pointsText(diagRadarPolygon(compareScores))}
          strokeWidth={1.8}
          strokeLinejoin="round"
          {...compared[compareVariant]}
        />
      )}
      <Polygon
        points={pointsText(shape)}
        fill={palette.rpRadarFill}
        stroke="#2EA6F0"
        strokeWidth={2.5}
        strokeLinejoin="round"
      />
      {shape.map(({ x, y }, index) => (
        <Circle
          key={index}
          cx={x}
          cy={y}
          r={4.5}
          fill={DIAG_PILLARS[index].c}
          stroke={palette.rpRadarDotring}
          strokeWidth={2}
        />
      ))}
    </Svg>
  );
}
