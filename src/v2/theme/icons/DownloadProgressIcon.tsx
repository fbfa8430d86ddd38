import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Rect } from 'react-native-svg';

import { Drawing, type IconProps } from '@/theme/icons/Drawing';

type Props = IconProps & { progress?: number; indeterminate?: boolean };

const RADIUS = 10.75;
const LENGTH = 2 * Math.PI * RADIUS;
const TURN_MS = 900;
/**
 * The ring turns even if the device asks for less motion: if it stood still, it would say that nothing is being loaded.
 */
const EVEN_IF_ASKED = ReduceMotion.Never;

/** A ring around a stop square. Until the download moves, a quarter of the ring turns. */
export function DownloadProgressIcon({
  size = 20,
  color = 'currentColor',
  progress = 0,
  indeterminate = false,
}: Props) {
  const angle = useSharedValue(0);
  const shown = indeterminate ? 0.25 : Math.max(0.04, Math.min(1, progress));

  useEffect(() => {
    if (!indeterminate) return;
    const turn = withTiming(360, { duration: TURN_MS, easing: Easing.linear, reduceMotion: EVEN_IF_ASKED });
    angle.set(withRepeat(turn, -1, false, undefined, EVEN_IF_ASKED));
    return () => {
      cancelAnimation(angle);
      angle.set(0);
    };
  }, [angle, indeterminate]);

  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  const ring = { cx: 12, cy: 12, r: RADIUS, stroke: color, strokeWidth: 2.5 };

  return (
    <View style={{ width: size, height: size }}>
      <Drawing size={size}>
        <Circle {...ring} strokeOpacity={0.3} />
        <Rect x={8.5} y={8.5} width={7} height={7} rx={1.5} fill={color} />
      </Drawing>
      <Animated.View style={[StyleSheet.absoluteFill, turned]}>
        <Drawing size={size}>
          <Circle
            {...ring}
            strokeLinecap="round"
            strokeDasharray={[shown * LENGTH, LENGTH]}
            transform="rotate(-90 12 12)"
          />
        </Drawing>
      </Animated.View>
    </View>
  );
}
