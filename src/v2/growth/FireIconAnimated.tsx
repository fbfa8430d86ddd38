/*
 * Shows the flame with a glow behind it and plays one flare whenever igniteKey changes to a new
 * non-zero value. The key is part of both React keys, so a change mounts both layers afresh and
 * their CSS-style animations start from the beginning. Glow and flame share IGNITE_MS and so end
 * together.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';

import { moving } from '@/device/animation/moving';
import { curves } from '@/v2/theme/motion';
import { FireIcon } from './FireIcon';

const IGNITE_MS = 900;

type Props = {
  size?: number;
  /** Each new one lets the flame flare up; 0 leaves it still. */
  igniteKey: number;
};

export function FireIconAnimated({ size = 64, igniteKey }: Props) {
  const disc = size * 1.33;
  // The glow is wider than the icon and centred a little below its middle. For size 64 the disc is
  // 85.12 wide, with left -10.56 and top 33.28 - 42.56 = -9.28, so it reaches out of the box
  // without changing the layout.
  const place = { width: disc, height: disc, left: (size - disc) / 2, top: size * 0.52 - disc / 2 };
  const isLit = igniteKey !== 0;
  return (
    <View style={{ width: size, height: size }}>
      <Animated.View key={`glow${igniteKey}`} style={[styles.glow, place, isLit && flash]}>
        <Svg width="100%" height="100%" viewBox="0 0 2 2">
          <Defs>
            <RadialGradient id="fireGlow" cx="50%" cy="50%" r="50%">
              <Stop offset={0} stopColor="#FF9634" stopOpacity={0.6} />
              <Stop offset={0.42} stopColor="#E26E1E" stopOpacity={0.28} />
              <Stop offset={0.7} stopColor="#E0A85A" stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Circle cx={1} cy={1} r={1} fill="url(#fireGlow)" />
        </Svg>
      </Animated.View>
      <Animated.View key={`flame${igniteKey}`} style={isLit && flicker}>
        <FireIcon size={size} />
      </Animated.View>
    </View>
  );
}

const leaning = (degrees: number, scale: number) => ({
  transform: [{ rotate: `${degrees}deg` }, { scale }],
});

/**
 * Ends at opacity 0, the same as the resting style, so the glow doesn't jump when the animation is
 * over.
 */
const flash = moving({
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.6 }] },
    '22%': { opacity: 1, transform: [{ scale: 1.18 }] },
    to: { opacity: 0, transform: [{ scale: 1.02 }] },
  },
  animationDuration: IGNITE_MS,
  animationTimingFunction: curves.easeOut,
});

/**
 * Swings to alternate sides by ever smaller angles, from 10 degrees down to 2, and ends upright at
 * scale 1, where the still flame stands.
 */
const flicker = moving({
  animationName: {
    from: leaning(0, 1),
    '15%': leaning(-10, 1.06),
    '30%': leaning(9, 1.04),
    '45%': leaning(-7, 1.05),
    '60%': leaning(6, 1.03),
    '78%': leaning(-2, 1.01),
    to: leaning(0, 1),
  },
  animationDuration: IGNITE_MS,
  animationTimingFunction: cubicBezier(0.36, 0.07, 0.19, 0.97),
});

const styles = StyleSheet.create({
  glow: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});
