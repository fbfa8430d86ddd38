/*
 * Lets paper fall over its parent in an endless loop until it unmounts. The layer measures its own
 * height, and each particle gets that as the distance to fall. A particle moves by one shared
 * value, from which the animated style derives everything else. With reduced motion the layer
 * stays empty.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { buildParticles, type Particle } from './particles';

/** Paper that falls over a finished card. Touches go through it. */
export function ConfettiOverlay({ cardWidth }: { cardWidth: number }) {
  // No paper is drawn at 0, as the distance to fall isn't known before the first layout.
  const [height, setHeight] = useState(0);
  const [particles] = useState(() => buildParticles(cardWidth));
  const isStill = useReducedMotion();
  return (
    <View
      aria-hidden
      style={styles.layer}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {!isStill &&
        height > 0 &&
        particles.map((particle, index) => <Paper key={index} {...particle} fall={height} />)}
    </View>
  );
}

const FADE_IN_MS = 80;
const FADE_OUT_MS = 220;

/** One clock a particle: fall, drift, turn and fading all follow from it. */
function Paper({ color, shape, x, size, delay, duration, drift, turn, fall }: Particle & { fall: number }) {
  // Below 0 means not falling yet, and the style hides the paper then, as during its delay.
  const time = useSharedValue(-1);
  useEffect(() => {
    const run = withTiming(1, { duration, easing: Easing.linear });
    time.set(withDelay(delay, withRepeat(run, -1)));
    // The repeat has no end of its own, so it must be cancelled here.
    return () => cancelAnimation(time);
  }, [time, delay, duration]);

  const style = useAnimatedStyle(() => {
    const share = Math.max(0, time.get());
    // Fast at first, then slower: at half the share, 0.75 of the way is done. The path runs from
    // just above the layer to just below it.
    const fallen = 1 - (1 - share) ** 2;
    const drifted = (1 - Math.cos(Math.PI * share)) / 2;
    const passed = share * duration;
    // The smallest of the three wins. With a duration of 2000 and a share of 0.95, 100 remain,
    // which gives 100 / 220, or about 0.45.
    const opacity = Math.min(1, passed / FADE_IN_MS, (duration - passed) / FADE_OUT_MS);
    return {
      opacity: time.get() < 0 ? 0 : opacity,
      transform: [
        { translateX: drift * drifted },
        { translateY: -size + fallen * (fall + 2 * size) },
        { rotate: `${turn * 360 * share}deg` },
      ],
    };
  });
  const width = shape === 'rect' ? 1.8 * size : size;
  const borderRadius = { circle: size / 2, square: 3, rect: 2 }[shape];
  return (
    <Animated.View
      style={[
        styles.paper,
        { left: x - size / 2, width, height: size, borderRadius, backgroundColor: color },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  paper: { position: 'absolute', top: 0 },
});
