/*
 * Draws two nested pentagons, spokes from the centre and a coloured dot on each outer corner.
 * Corners follow the order of DIAG_PILLARS, so a dot's index also finds its colour.
 */
import Svg, { Circle, Line, Polygon } from 'react-native-svg';

import { DIAG_PILLARS } from '@/v2/lib/diagnostic/pillars';
import { diagRadarPoint } from '@/v2/lib/diagnostic/radar';
import { pointsText } from './pointsText';

/**
 * Measured in the 120-wide viewBox around 60, 60: corners stay within 14 and 106, and the dots'
 * radius of 6 still fits.
 */
const RADIUS = 46;

const pentagonPoint = (index: number, radius: number) => diagRadarPoint(index, radius, 60, 60);
const corners = (share: number) => DIAG_PILLARS.map((_, index) => pentagonPoint(index, RADIUS * share));

/** The diagnostic's emblem, where there is no result yet. */
export function PentagonGlyph({ size = 88 }: { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 120 120" fill="none">
      {[0.5, 1].map((share) => (
        <Polygon
          key={share}
          points={pointsText(corners(share))}
          stroke="rgba(46,166,240,0.28)"
          strokeWidth={1.4}
        />
      ))}
      {corners(1).map(({ x, y }, index) => (
        <Line key={index} x1={60} y1={60} x2={x} y2={y} stroke="rgba(46,166,240,0.22)" strokeWidth={1.2} />
      ))}
      {corners(1).map(({ x, y }, index) => (
        <Circle key={index} cx={x} cy={y} r={6} fill={DIAG_PILLARS[index].c} />
      ))}
    </Svg>
  );
}
