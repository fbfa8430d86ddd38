/*
 * Shows a turning ring and a few changing lines for a fixed time, then calls onDone. Two timers
 * start on mount: one moves the text on, the other ends the screen. Unmounting clears both, so
 * onDone isn't called after the screen has gone.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { LiveText } from '@/device/text/LiveText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const LINES = [
  'Analysing your answers…',
  'Mapping your five pillars…',
  'Locating your leverage…',
  'Writing your diagnosis…',
];
const LINE_MS = 850;
/**
 * The fourth line appears after 3 × 850 = 2550 ms, which leaves it about a second before the end.
 * A further line needs a longer time here.
 */
const DONE_MS = 3600;

const RADIUS = 25;
/**
 * The ring's circumference, about 157, from which the dash of the arc is measured.
 */
const LENGTH = 2 * Math.PI * RADIUS;

/** The moment between the last answer and the report. If the member leaves it, the report doesn't open. */
export function AnalyzingScreen({ onDone }: { onDone: () => void }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const [line, setLine] = useState(0);
  // Lets the timer call the latest onDone without making it a dependency; otherwise a new function
  // from the parent would restart the wait.
  const done = useEffectEvent(onDone);

  useEffect(() => {
    // Stops at the last line, as the interval ticks once more, at 3400 ms, before the end.
    const lines = setInterval(() => setLine((shown) => Math.min(shown + 1, LINES.length - 1)), LINE_MS);
    const end = setTimeout(() => done(), DONE_MS);
    return () => {
      clearInterval(lines);
      clearTimeout(end);
    };
  }, []);

  // Radius 25 plus half the stroke makes 27, so the ring fits the 56 box around its centre of 28
  // uncut.
  const ring = { cx: 28, cy: 28, r: RADIUS, strokeWidth: 4, fill: 'none' };
  return (
    <View style={styles.page}>
      <View role="progressbar" aria-hidden style={styles.ring}>
        <Svg width={56} height={56}>
          <Circle {...ring} stroke={palette.diagAnalyzeRingTrack} />
        </Svg>
        <Animated.View style={[StyleSheet.absoluteFill, turning]}>
          <Svg width={56} height={56}>
            <Circle
              {...ring}
              stroke="#2EA6F0"
              strokeLinecap="round"
              strokeDasharray={[LENGTH / 4, LENGTH]}
              transform="rotate(-135 28 28)"
            />
          </Svg>
        </Animated.View>
      </View>
      <LiveText role="status" style={styles.line}>
        {LINES[line]}
      </LiveText>
    </View>
  );
}

/**
 * A full turn at even speed ends where it began, so the repeat shows no jump.
 */
const turning = {
  // eslint-disable-next-line house/still-on-request -- a ring says that something is on its way
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

const useStyles = themed(({ palette }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 26, paddingBottom: 60 },
  ring: { width: 56, height: 56 },
  line: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 17, color: palette.diagAnalyzeText },
}));
