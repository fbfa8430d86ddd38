/*
 * Lays a faint radial light over its parent and cross-fades when the colour changes. The colour is
 * the React key, so a new one mounts a new layer that fades in while the old one fades out.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

const FADE_MS = 550;

/** A soft light from the right in a pillar's colour. Another colour fades in over it. */
export function PillarGlow({ color }: { color: string }) {
  // Both layers exist during the fade, so each gradient needs its own id. The # is removed because
  // the id is used inside url(#...).
  const id = `dsGlow-${color.replace('#', '')}`;
  return (
    <Animated.View
      key={color}
      entering={FadeIn.duration(FADE_MS)}
      exiting={FadeOut.duration(FADE_MS)}
      style={styles.layer}
    >
      <Svg width="100%" height="100%" viewBox="0 0 1 1" preserveAspectRatio="none">
        <Defs>
          <RadialGradient
            id={id}
            gradientUnits="userSpaceOnUse"
            cx={0}
            cy={0}
            fx={0}
            fy={0}
            r={1}
            gradientTransform="translate(1 0.5) scale(0.75 0.55)"
          >
            <Stop offset={0} stopColor={color} stopOpacity={0.14} />
            <Stop offset={0.72} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Rect width={1} height={1} fill={`url(#${id})`} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
