import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { clock } from '@/utils/clock';

const HALF_MS = 10_000;

const looks = {
  dark: ['#0a1420', '#12283f', '#0c1c2e', '#163150', '#0a1420'],
  light: ['#ffffff', '#e8f1fb', '#f4f9fe', '#e2edf8', '#ffffff'],
} as const;

function Moving({ isDark, width }: Props) {
  // The clock gives the place in the animation. So the header's gradient and the drawer's move in step, whenever each
  // was drawn.
  const [animationDelay] = useState(() => -(clock.now() % (2 * HALF_MS)));
  return (
    <Animated.View
      style={[
        styles.band,
        {
          width: 3 * width,
          ...moving({
            animationName: {
              from: { transform: [{ translateX: 0 }] },
              to: { transform: [{ translateX: -width }] },
            },
            animationDuration: HALF_MS,
            animationDelay,
            animationDirection: 'alternate',
            animationIterationCount: 'infinite',
            animationTimingFunction: 'ease-in-out',
          }),
        },
      ]}
    >
      <LinearGradient
        colors={looks[isDark ? 'dark' : 'light']}
        locations={[0, 0.3, 0.52, 0.76, 1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

type Props = { isDark: boolean; width: number };

/** The slowly moving background of the streak drawer, and of the header while it is open. */
export function StreakDrawerGradient(props: Props) {
  // If the system gives the colours (high contrast), browsers leave out the gradient. Without a plain colour one would
  // see through the drawer.
  const [backgroundColor] = looks[props.isDark ? 'dark' : 'light'];
  return (
    <View style={[styles.clip, { backgroundColor }]}>
      <Moving key={props.width} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0 },
});
