/*
 * Draws the text as usual and lays a second copy over it as a mask, through which a moving
 * gradient shows. The width measured on the lower text scales both the band and its path, so the
 * upper layer is left out until `onLayout` has reported one. A single animated value from 0 to 1
 * drives each run.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import MaskedView from '@react-native-masked-view/masked-view';

import { Gradient } from '@/device/gradient/Gradient';
import type { TextSweepComponent, TextSweepProps } from './types';

const easing = Easing.bezier(0.25, 0.1, 0.25, 1);

/** A text with a band of light that runs across its letters. */
export function TextSweep({
  text,
  style,
  maxFontSizeMultiplier,
  colors,
  locations,
  angle,
  bandWidth,
  from,
  to,
  delay,
  duration,
  playKey,
}: TextSweepProps) {
  const [width, setWidth] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // A new key or width runs the effect again: the cleanup stops the old sweep and another one
    // begins.
    if (playKey === undefined || !width) return;
    // After a full run the value stays at 1; without this the next sweep would have no way to go.
    progress.setValue(0);
    const sweep = Animated.timing(progress, { toValue: 1, delay, duration, easing, useNativeDriver: true });
    sweep.start();
    return () => sweep.stop();
  }, [progress, playKey, width, delay, duration]);

  // With `from` -0.5, `to` 1 and a width of 200, the band's left edge moves from -100 to 200.
  const place = progress.interpolate({ inputRange: [0, 1], outputRange: [from * width, to * width] });
  return (
    <View>
      <Text
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={style}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {text}
      </Text>
      {playKey !== undefined && width > 0 && (
        <MaskedView
          style={styles.over}
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          maskElement={
            <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={style}>
              {text}
            </Text>
          }
        >
          <Animated.View
            style={[styles.band, { width: bandWidth * width, transform: [{ translateX: place }] }]}
          >
            <Gradient colors={colors} locations={locations} angle={angle} style={StyleSheet.absoluteFill} />
          </Animated.View>
        </MaskedView>
      )}
    </View>
  );
}

TextSweep satisfies TextSweepComponent;

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  band: { height: '100%' },
});
