/*
 * Draws a bar in its resting colour and runs a band of light across it from left to right, over
 * and over. One animated value going from 0 to 1 drives the band, and the measured width of the
 * bar sets how far it travels. With reduced motion the loop isn't started.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { Gradient } from '@/device/gradient/Gradient';
import { SHIMMER_COLORS, SHIMMER_MS, type ShimmerComponent, type ShimmerProps } from './types';

/** A bar in the place of something that is on its way. Screen readers pass over it. */
export function Shimmer({ style, colors = SHIMMER_COLORS }: ShimmerProps) {
  const [width, setWidth] = useState(0);
  const [run] = useState(() => new Animated.Value(0));
  const isStill = useReducedMotion();

  useEffect(() => {
    if (isStill) return;
    const loop = Animated.loop(
      Animated.timing(run, {
        toValue: 1,
        duration: SHIMMER_MS,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [run, isStill]);

  // In a bar 200 wide the band goes from -200 to 200, so it starts and ends outside the bar, where
  // `overflow: 'hidden'` cuts it off. If the loop never starts, the value stays 0 and the light
  // stays out of sight.
  const translateX = run.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return (
    <View
      aria-hidden
      style={[styles.bar, { backgroundColor: colors[0] }, style]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
        <Gradient colors={['transparent', colors[1], 'transparent']} angle={90} style={styles.light} />
      </Animated.View>
    </View>
  );
}

Shimmer satisfies ShimmerComponent;

const styles = StyleSheet.create({ bar: { overflow: 'hidden', borderRadius: 8 }, light: { flex: 1 } });
