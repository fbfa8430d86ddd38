import { StyleSheet, View, type ViewStyle } from 'react-native';

import { SHIMMER_COLORS, SHIMMER_MS, type ShimmerComponent, type ShimmerProps } from './types';

/** A bar in the place of something that is on its way. Screen readers pass over it. */
export function Shimmer({ style, colors = SHIMMER_COLORS }: ShimmerProps) {
  const backgroundImage = `linear-gradient(90deg, ${colors.join(', ')})`;
  return <View aria-hidden style={[styles.bar, { backgroundImage } as ViewStyle, style]} />;
}

Shimmer satisfies ShimmerComponent;

// react-native-web turns these styles into a CSS animation, which needs no JavaScript while it runs.
const styles = StyleSheet.create({
  bar: {
    borderRadius: 8,
    backgroundSize: '200% 100%',
    animationDuration: `${SHIMMER_MS}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
    animationKeyframes: [
      { '0%': { backgroundPosition: '150% 0' }, '100%': { backgroundPosition: '-50% 0' } },
    ],
  } as ViewStyle,
});
