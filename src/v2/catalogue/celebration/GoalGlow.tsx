/*
 * Lays a gold gradient over a row in two nested views. The outer one takes its place from the
 * caller and fades in and out; the inner one grows in width and carries the gradient along.
 * Nothing is timed here: both animated styles come from the `celebration` that the caller passes
 * in.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { Gradient } from '@/device/gradient/Gradient';
import type { useGoalCelebration } from './useGoalCelebration';

type Props = {
  celebration: ReturnType<typeof useGoalCelebration>;
  /** Its place and its corners. */
  style: StyleProp<ViewStyle>;
};

/** Gold that runs over a goal's row while it celebrates. */
export const GoalGlow = ({ celebration, style }: Props) => (
  <Animated.View style={[styles.glow, style, celebration.glowWrapStyle]}>
    <Animated.View style={[styles.fill, celebration.glowFillStyle]}>
      <Gradient
        colors={['rgba(245,197,24,0.24)', 'rgba(224,168,90,0.07)', 'rgba(224,168,90,0)']}
        locations={[0, 0.68, 1]}
        angle={90}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  </Animated.View>
);

/**
 * The clipping keeps the fill inside the caller's rounded corners. Without `pointerEvents: 'none'`
 * the glow would take the touches meant for the row, even while it is transparent.
 */
const styles = StyleSheet.create({
  glow: { position: 'absolute', overflow: 'hidden', pointerEvents: 'none' },
  fill: { height: '100%' },
});
