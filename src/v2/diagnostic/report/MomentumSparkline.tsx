/*
 * Draws the score series as a line with a dot for each quarter, the newest dot larger and ringed.
 * With fewer than two scores there is no line to draw, so a dashed rising one stands in its place
 * with a single dot at its start.
 */
import Svg, { Circle, Line, Polyline } from 'react-native-svg';

import { pointsText } from '@/v2/growth/pointsText';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { sparklinePoints } from './sparkline';

const LINE = '#2EA6F0';
/**
 * Colours the dots before the newest one, and also the dashed line.
 */
const EARLIER = '#6B8296';

/** The overall score of each quarter, oldest first. A single one shows where the line may go. */
export function MomentumSparkline({ series }: { series: readonly number[] }) {
  const { palette } = useV2Theme();
  const isFirst = series.length < 2;
  // The lone point has the same coordinates as the start of the dashed line, so the two must
  // change together. Being the last of the points as well, it gets the large dot.
  const points = isFirst ? [{ x: 12, y: 70 }] : sparklinePoints(series);
  return (
    <Svg style={{ width: '100%', aspectRatio: 340 / 92 }} viewBox="0 0 340 92" fill="none">
      {isFirst ? (
        <Line
          x1={12}
          y1={70}
          x2={328}
          y2={22}
          stroke={EARLIER}
          strokeWidth={3}
          strokeDasharray="2 8"
          strokeLinecap="round"
        />
      ) : (
        <Polyline
          points={pointsText(points)}
          stroke={LINE}
          strokeWidth={3.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
      {points.map(({ x, y }, index) =>
        index < points.length - 1 ? (
          <Circle key={index} cx={x} cy={y} r={4} fill={EARLIER} />
        ) : (
          <Circle
            key={index}
            cx={x}
            cy={y}
            r={6.5}
            fill={LINE}
            stroke={palette.rpRadarDotring}
            strokeWidth={2}
          />
        ),
      )}
    </Svg>
  );
}
