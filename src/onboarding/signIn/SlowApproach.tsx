import { useEffect, useState, type PropsWithChildren } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native';

import { NATIVE_DRIVER } from '@/device/animation';

const DURATION_MS = 14_000;

/** A full-screen picture that settles very slowly, as if one came to rest before it. */
export function SlowApproach({ children }: PropsWithChildren) {
  const [scale] = useState(() => new Animated.Value(1.07));
  useEffect(() => {
    const settling = Animated.timing(scale, {
      toValue: 1,
      duration: DURATION_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    });
    let isGone = false;
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
      if (isGone) return;
      if (isReduced) scale.setValue(1);
      else settling.start();
    });
    return () => {
      isGone = true;
      settling.stop();
    };
  }, [scale]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ scale }] }]}>{children}</Animated.View>
  );
}
