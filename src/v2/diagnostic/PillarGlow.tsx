import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { Light } from '@/v2/components/Light';

const FADE_MS = 550;

/** A soft light from the right in a pillar's colour. Another colour fades in over it. */
export function PillarGlow({ color }: { color: string }) {
  return (
    <Animated.View
      key={color}
      entering={FadeIn.duration(FADE_MS)}
      exiting={FadeOut.duration(FADE_MS)}
      style={styles.layer}
    >
      <Light
        id={`dsGlow-${color.replace('#', '')}`}
        color={color}
        transform="translate(1 0.5) scale(0.75 0.55)"
        opacity={0.14}
        end={0.72}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
