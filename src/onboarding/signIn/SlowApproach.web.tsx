import type { PropsWithChildren } from 'react';
import { View, type ViewStyle } from 'react-native';

// A CSS animation, which needs no JavaScript while it runs.
const approach = {
  position: 'absolute',
  inset: 0,
  animationKeyframes: [{ from: { transform: 'scale(1.07)' }, to: { transform: 'scale(1)' } }],
  animationDuration: '14s',
  animationTimingFunction: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
} as ViewStyle;

export const SlowApproach = ({ children }: PropsWithChildren) => <View style={approach}>{children}</View>;
