/*
 * Draws an icon as a row of SVG strokes, each of which can draw itself from its start to its end.
 * The icon works out one start delay per shape, and each stroke then runs its own animation from 0
 * to 1. That progress moves the dash offset of the path.
 */
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { startDelays, strokeDuration } from './strokeTiming';
import type { TabIcon } from './tabIcons';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const easeOut = Easing.bezier(0, 0, 0.58, 1);

type StrokeProps = {
  d: string;
  length: number;
  delaySeconds: number;
  strokeWidth: number;
  color: string;
  playDraw: boolean;
};

function StrokeShape({ d, length, delaySeconds, strokeWidth, color, playDraw }: StrokeProps) {
  // Without a drawing the stroke starts complete, at 1.
  const progress = useSharedValue(playDraw ? 0 : 1);

  // Turning false lets a running drawing finish.
  useEffect(() => {
    if (!playDraw) return;
    // Back to empty before the delay, so that a stroke drawn earlier stays out of sight until its
    // turn comes.
    progress.set(0);
    const draw = withTiming(1, { duration: strokeDuration(length) * 1000, easing: easeOut });
    progress.set(withDelay(delaySeconds * 1000, draw));
  }, [progress, playDraw, d, length, delaySeconds]);

  // Dash and gap are both as long as the stroke, so the offset is the part still hidden. With a
  // length of 40 and a progress of 0.25 the offset is 30, and the first 10 show.
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - progress.get()) }));
  return (
    <AnimatedPath
      d={d}
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeDasharray={[length, length]}
      animatedProps={animatedProps}
    />
  );
}

type Props = { icon: TabIcon; size: number; color: string; playDraw: boolean };

/** A tab's icon, which draws itself stroke by stroke when its tab is chosen. */
export function SelfDrawingTabIcon({ icon, size, color, playDraw }: Props) {
  // In the order of the shapes: a stroke finds its delay by its index.
  const delays = startDelays(icon.shapes);
  return (
    <Svg width={size} height={size} viewBox={icon.viewBox} fill="none">
      {icon.shapes.map(({ d, length }, index) => (
        <StrokeShape
          key={index}
          d={d}
          length={length}
          delaySeconds={delays[index]}
          strokeWidth={icon.strokeWidth}
          color={color}
          playDraw={playDraw}
        />
      ))}
    </Svg>
  );
}
