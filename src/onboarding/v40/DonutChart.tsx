/*
 * Draws a donut from segments, with `donutPieces` supplying the geometry: its paths fill the SVG,
 * and its figures become ordinary Text laid on top.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { DONUT_SIZE, donutPieces } from './donut';
import type { Segment } from './proofSlides';

/**
 * Box of a percentage, needed to centre it on its point: for a point at 60, 30 the box starts at
 * left 40, top 22.
 */
const FIGURE = { width: 40, height: 16 };

export function DonutChart({ segments }: { segments: readonly Segment[] }) {
  // The viewBox equals the rendered size, so `figure` can be used unscaled as a position in the
  // View. A piece without a `figure` gets no percentage.
  const pieces = donutPieces(segments);
  return (
    <View aria-hidden style={styles.chart}>
      <Svg width={DONUT_SIZE} height={DONUT_SIZE} viewBox={`0 0 ${DONUT_SIZE} ${DONUT_SIZE}`}>
        {pieces.map(({ label, path, color }) => (
          <Path key={label} d={path} fill={color} />
        ))}
      </Svg>
      {pieces.map(
        ({ label, value, figure }) =>
          figure && (
            <Text
              key={label}
              style={[
                styles.figure,
                { left: figure.x - FIGURE.width / 2, top: figure.y - FIGURE.height / 2 },
              ]}
            >{`${value}%`}</Text>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { width: DONUT_SIZE, height: DONUT_SIZE },
  figure: {
    ...font.smallBoldAlternative,
    position: 'absolute',
    width: FIGURE.width,
    lineHeight: FIGURE.height,
    textAlign: 'center',
    color: COLORS.blues.veryDark,
  },
});
