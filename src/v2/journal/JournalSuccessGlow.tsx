import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

const GOLD = '#E0A85A';

type LightProps = { id: string; transform: string; opacity: number; end: number };

/** A light that fades out from its centre, stretched to the card's shape. */
function Light({ id, transform, opacity, end }: LightProps) {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 1 1" preserveAspectRatio="none">
      <Defs>
        <RadialGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          cx={0}
          cy={0}
          fx={0}
          fy={0}
          r={1}
          gradientTransform={transform}
        >
          <Stop offset={0} stopColor={GOLD} stopOpacity={opacity} />
          <Stop offset={end} stopColor={GOLD} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width={1} height={1} fill={`url(#${id})`} />
    </Svg>
  );
}

/** A gold glow over the journal's card. It plays once for each new key other than 0. */
export function JournalSuccessGlow({ playKey }: { playKey: number }) {
  if (!playKey) return null;
  return (
    <View key={playKey} style={styles.layer}>
      <Animated.View style={[styles.whole, centreGlow]}>
        <Light id="centerGlow" transform="translate(0.5 0.46) scale(0.6 0.52)" opacity={0.08} end={1} />
      </Animated.View>
      <Animated.View style={[styles.whole, styles.edge, edgeGlow]}>
        <Light id="topGlow" transform="translate(0.5 0) scale(1.3 0.9)" opacity={0.12} end={0.66} />
      </Animated.View>
    </View>
  );
}

const out = 'ease-out';

const centreGlow = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.94 }], animationTimingFunction: out },
    '25%': { opacity: 1, transform: [{ scale: 1 }], animationTimingFunction: 'ease-in' },
    to: { opacity: 0, transform: [{ scale: 1.05 }] },
  },
  animationDuration: 1600,
} as const;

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
