/*
 * Draws a bell and swings it once after mounting. A single shared angle is driven through a
 * delayed sequence of short turns, and an animated style applies it to the view around the static
 * drawing, so the glow turns along with the bell.
 */
import { useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

/**
 * Degrees, to alternating sides and ever smaller. The last must be 0, or the bell would come to
 * rest tilted.
 */
const SWINGS = [14, -11, 8, -5, 3, 0];

/** A bell at dusk that rings once. */
export function BellDrawing({ size }: { size: number }) {
  const angle = useSharedValue(0);
  useEffect(() => {
    const swings = SWINGS.map((degrees) => withTiming(degrees, { duration: 170 }));
    // Six swings of 170 ms follow the pause of 700 ms, so the bell is still again after about 1.7
    // seconds.
    angle.set(withDelay(700, withSequence(...swings)));
  }, [angle]);
  const swinging = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  // The pivot at 22% of the height is y 44 in the drawing, near the bell's top at 40, so it swings
  // as if hung there.
  return (
    <Animated.View aria-hidden style={[{ width: size, height: size, transformOrigin: '50% 22%' }, swinging]}>
      <Svg width={size} height={size} viewBox="0 0 200 200">
        <Defs>
          <RadialGradient id="bellGlow" cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor="#FEA194" stopOpacity={0.5} />
            <Stop offset={0.6} stopColor="#7A4A9A" stopOpacity={0.2} />
            <Stop offset={1} stopColor="#3A3A8A" stopOpacity={0} />
          </RadialGradient>
          <LinearGradient id="bellBody" x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor="#FFF3D6" />
            <Stop offset={0.55} stopColor="#FFCB95" />
            <Stop offset={1} stopColor="#F08F85" />
          </LinearGradient>
        </Defs>
        <Circle cx={100} cy={100} r={100} fill="url(#bellGlow)" />
        <Path d="M86 142a14 14 0 0 0 28 0z" fill="#EE964B" />
        <Path
          d="M100 40a7 7 0 0 1 7 7v3.5c17.5 3.3 28 17.5 28 36.5 0 24 6 34 12.5 40.5 3 3 1 8.5-3.5 8.5H56c-4.5 0-6.5-5.5-3.5-8.5C59 121 65 111 65 87c0-19 10.5-33.2 28-36.5V47a7 7 0 0 1 7-7z"
          fill="url(#bellBody)"
        />
        <Path
          d="M79 84c1-11 6-18 14-21"
          stroke="#FFFFFF"
          strokeOpacity={0.75}
          strokeWidth={5}
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
    </Animated.View>
  );
}
