/*
 * Draws the overall score as an arc on a round track, with the number and the band's name centred
 * inside it.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * With half of the 10 wide stroke the ring reaches 59 from the centre at 64, so it stays inside
 * the 128 wide drawing.
 */
const RADIUS = 54;
/**
 * The circumference, about 339.3. The arc is a single dash of the score's share of it, about 244.3
 * for 72, and the gap after it is a full circle long so that no second dash appears.
 */
const LENGTH = 2 * Math.PI * RADIUS;

/** The overall score on its ring. */
export function Gauge({ overall, band }: { overall: number; band: string }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Shared by track and arc, so they lie exactly on each other. A circle's stroke begins at the
  // right, and the arc's turn by -90 degrees moves its start to the top.
  const ring = { cx: 64, cy: 64, r: RADIUS, strokeWidth: 10, fill: 'none' };
  return (
    <View style={styles.gauge}>
      <Svg width={184} height={184} viewBox="0 0 128 128" style={StyleSheet.absoluteFill}>
        <Circle {...ring} stroke={palette.rpGaugeTrack} />
        <Circle
          {...ring}
          stroke={palette.rpGaugeFill}
          strokeLinecap="round"
          strokeDasharray={[(overall / 100) * LENGTH, LENGTH]}
          transform="rotate(-90 64 64)"
        />
      </Svg>
      <Text style={styles.value}>
        {overall}
        <Text style={styles.of}>/100</Text>
      </Text>
      <Text style={styles.band}>{band}</Text>
    </View>
  );
}

/**
 * The box has the same 184 as the drawing, which lies absolutely behind the texts and leaves the
 * centring to them.
 */
const useStyles = themed(({ palette, tokens }) => ({
  gauge: { width: 184, height: 184, alignItems: 'center', justifyContent: 'center' },
  value: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpDisplay,
    lineHeight: tokens.rpDisplay + 6,
    color: palette.rpGaugeV,
  },
  of: { fontFamily: FONT_FAMILY_V2.medium, fontSize: tokens.rpLead, color: '#7d94a6' },
  band: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: tokens.rpMicro,
    letterSpacing: 0.6,
    color: palette.rpGaugeBand,
  },
}));
