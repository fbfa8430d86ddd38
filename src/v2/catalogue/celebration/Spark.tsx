/*
 * Draws one small square that shoots out from its holder's origin, drifts on a little and goes
 * out. Its looks and timing are drawn at random once, and a single progress from 0 to 1 then
 * drives opacity, place, size and turn together.
 */
import { useEffect, useState } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

const COLORS = ['#F5C518', '#E0A85A', '#5BBDF8', '#FFFFFF'];
/** From here on a spark drifts and goes out. */
const FADES_AT = 0.7;

const between = (least: number, most: number) => least + Math.random() * (most - least);

const drawSpark = () => ({
  size: between(6, 12),
  color: COLORS[Math.floor(Math.random() * COLORS.length)],
  delay: between(0, 60),
  duration: between(720, 960),
  distance: between(42, 82),
});

type Props = {
  /** In radians, clockwise from the right. */
  angle: number;
  playKey: number;
};

export function Spark({ angle, playKey }: Props) {
  // Kept in state so that a new render doesn't change the spark in mid-flight; a replay uses the
  // same draw.
  const [{ size, color, delay, duration, distance }] = useState(drawSpark);
  const progress = useSharedValue(0);

  useEffect(() => {
    // Back to 0 first, where the scale is 0: the spark stays unseen during its delay.
    progress.set(0);
    progress.set(withDelay(delay, withTiming(1, { duration, easing: Easing.out(Easing.cubic) })));
  }, [playKey, progress, delay, duration]);

  const style = useAnimatedStyle(() => {
    // At a progress of 0.85, `flown` is 1, `faded` 0.15 and `left` 0.5: the spark is at 1.09 times
    // its distance, half as large and half as opaque.
    const flown = Math.min(1, progress.get() / FADES_AT);
    const faded = Math.max(0, progress.get() - FADES_AT);
    const left = 1 - faded / (1 - FADES_AT);
    const way = distance * (flown + 0.18 * (1 - left));
    return {
      opacity: left,
      transform: [
        { translateX: way * Math.cos(angle) },
        { translateY: way * Math.sin(angle) },
        { scale: flown * left },
        { rotate: `${140 + 176 * faded ** 2}deg` },
      ],
    };
  });

  const place = { position: 'absolute', left: -size / 2, top: -size / 2, borderRadius: 3 } as const;
  return <Animated.View style={[place, { width: size, height: size, backgroundColor: color }, style]} />;
}
