/*
 * Scales its children down from 1.07 to 1 once after mounting, and stops the animation when it is
 * unmounted.
 */
import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { NATIVE_DRIVER } from '@/device/animation';

const DURATION_MS = 14_000;

/** A full-screen picture that settles very slowly, as if one came to rest before it. */
export function SlowApproach({ children }: PropsWithChildren) {
  const isStill = useReducedMotion();
  // With reduced motion the value already starts at its goal: the timing runs from 1 to 1 and
  // nothing moves.
  const [scale] = useState(() => new Animated.Value(isStill ? 1 : 1.07));
  useEffect(() => {
    const settling = Animated.timing(scale, {
      toValue: 1,
      duration: DURATION_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    settling.start();
    return () => settling.stop();
  }, [scale]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ scale }] }]}>{children}</Animated.View>
  );
}
