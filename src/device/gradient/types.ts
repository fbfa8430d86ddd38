import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

export type GradientProps = ViewProps & {
  colors: readonly string[];
  /** From 0 to 1, one for each colour. Without them the colours are spread evenly. */
  locations?: readonly number[];
  /** In degrees: 180 runs from top to bottom, 90 from left to right. Without it: from corner to corner. */
  angle?: number;
};

export type GradientComponent = ComponentType<GradientProps>;
