/*
 * Draws a ring of coloured lines that fly outwards once after mounting. Rays runs a single shared
 * value from 0 to 1, and each Ray derives its end points from it without a React render.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Line } from 'react-native-svg';

import { COLORS } from '@/theme/colors';

const AnimatedLine = Animated.createAnimatedComponent(Line);
const COUNT = 12;
/**
 * Half of the 180 canvas; change both together.
 */
const CENTRE = 90;
const COLOURS = [COLORS.gold, COLORS.blues.primary2, COLORS.pink];

/** Shoots out once around the emblem. */
export function Rays() {
  const progress = useSharedValue(0);
  // Starts after 250 ms and ends at 1350 ms.
  useEffect(() => {
    const run = withTiming(1, { duration: 1100, easing: Easing.out(Easing.cubic) });
    progress.set(withDelay(250, run));
  }, [progress]);
  return (
    <Svg width={180} height={180} style={StyleSheet.absoluteFill}>
      {Array.from({ length: COUNT }, (_, index) => (
        <Ray key={index} index={index} progress={progress} />
      ))}
    </Svg>
  );
}

function Ray({ index, progress }: { index: number; progress: { get: () => number } }) {
  // Index 3 gives a quarter turn, which points down, as y grows downwards.
  const angle = (index / COUNT) * 2 * Math.PI;
  const x = Math.cos(angle);
  const y = Math.sin(angle);
  const ends = useAnimatedProps(() => {
    const outer = 54 + 32 * progress.get();
    // The inner end sets off later, at 0.25, and stops at 79.2 while the outer one reaches 86.
    const inner = 54 + 32 * Math.max(0, progress.get() - 0.25) * 1.05;
    return {
      x1: CENTRE + x * inner,
      y1: CENTRE + y * inner,
      x2: CENTRE + x * outer,
      y2: CENTRE + y * outer,
      opacity: progress.get() === 0 ? 0 : 1,
    };
  });
  return (
    <AnimatedLine
      stroke={COLOURS[index % COLOURS.length]}
      strokeWidth={4}
      strokeLinecap="round"
      animatedProps={ends}
    />
  );
}
