/*
 * Lays two gold lights over its parent, one in the middle and one along the edge, which rise and
 * fade once. The caller starts them by passing a new playKey. Nothing has to be stopped or
 * reported back, as the layers end at opacity 0 and let touches through.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { Light } from '@/v2/components/Light';

const GOLD = '#E0A85A';

/** A gold glow over the journal's card. It plays once for each new key other than 0. */
export function JournalSuccessGlow({ playKey }: { playKey: number }) {
  // With 0 nothing is mounted. Otherwise playKey is the key of the outer view: going from 1 to 2
  // replaces the layers, and mounting is what starts their animations again.
  if (!playKey) return null;
  return (
    <View key={playKey} style={styles.layer}>
      <Animated.View style={[styles.whole, centreGlow]}>
        <Light
          id="centerGlow"
          color={GOLD}
          transform="translate(0.5 0.46) scale(0.6 0.52)"
          opacity={0.08}
          end={1}
        />
      </Animated.View>
      <Animated.View style={[styles.whole, styles.edge, edgeGlow]}>
        <Light
          id="topGlow"
          color={GOLD}
          transform="translate(0.5 0) scale(1.3 0.9)"
          opacity={0.12}
          end={0.66}
        />
      </Animated.View>
    </View>
  );
}

const out = 'ease-out';

/**
 * Rises for 25% of 1600 ms, which is 400 ms, and fades for the other 1200.
 */
const centreGlow = moving({
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.94 }], animationTimingFunction: out },
    '25%': { opacity: 1, transform: [{ scale: 1 }], animationTimingFunction: 'ease-in' },
    to: { opacity: 0, transform: [{ scale: 1.05 }] },
  },
  animationDuration: 1600,
});

/**
 * Peaks at 21% of 1400 ms, about 294 ms, and so comes and goes a little before the light in the
 * middle.
 */
const edgeGlow = {
  animationName: {
    from: { opacity: 0, animationTimingFunction: out },
    '21%': { opacity: 1, animationTimingFunction: 'ease-in' },
    to: { opacity: 0 },
  },
  animationDuration: 1400,
} as const;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, borderRadius: 18, overflow: 'hidden', pointerEvents: 'none' },
  // Seen only while the animation runs.
  whole: { ...StyleSheet.absoluteFill, opacity: 0 },
  edge: { borderWidth: 1.5, borderRadius: 18, borderColor: GOLD, overflow: 'hidden' },
});
