import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type ShimmerProps = {
  style?: StyleProp<ViewStyle>;
  /** The resting colour, the light that runs through, the resting colour again. */
  colors?: readonly [string, string, string];
};

export type ShimmerComponent = ComponentType<ShimmerProps>;

export const SHIMMER_COLORS = ['#8A97AD24', '#8A97AD4D', '#8A97AD24'] as const;
export const SHIMMER_MS = 1400;
