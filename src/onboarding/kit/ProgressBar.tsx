/*
 * Shows a step count as a bar whose width runs on the animation side, from a shared value between
 * 0 and 1.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { COLORS } from '@/theme/colors';

type Props = { currentStep: number; totalSteps?: number };

/** How far the flow has come. A new step's bar grows on from where the step before it stood. */
export function ProgressBar({ currentStep, totalSteps = 10 }: Props) {
  const share = Math.min(currentStep / totalSteps, 1);
  // Read on mount only, one step behind the target: step 3 of 10 starts at 0.2 and grows to 0.3.
  // The lower bound keeps step 0 from starting at -0.1.
  const shown = useSharedValue(Math.max(0, share - 1 / totalSteps));
  // If the bar stays mounted while the step changes, it moves on from its present width, not from
  // one step back.
  useEffect(() => shown.set(withTiming(share, { duration: 500 })), [shown, share]);
  const filled = useAnimatedStyle(() => ({ width: `${shown.get() * 100}%` }));
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Progress"
      aria-valuemin={0}
      aria-valuemax={totalSteps}
      aria-valuenow={Math.min(currentStep, totalSteps)}
      style={styles.track}
    >
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: '100%', height: 6, backgroundColor: COLORS.greys.prettyDark },
  fill: {
    height: '100%',
    borderTopRightRadius: 3,
    borderBottomRightRadius: 3,
    backgroundColor: COLORS.white,
  },
});
