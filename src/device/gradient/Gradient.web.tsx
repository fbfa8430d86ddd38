/*
 * Draws the gradient as a CSS background image, so the browser fits its line to the box and
 * nothing is measured here.
 */
import { View, type ViewStyle } from 'react-native';

import type { GradientComponent, GradientProps } from './types';

/** A box filled with a linear gradient. */
export function Gradient({ colors, locations, angle, style, ...view }: GradientProps) {
  // Shares become percentages: 0.25 gives 25%, and a colour without a location lands at 100%.
  const stops = colors.map((color, index) =>
    locations ? `${color} ${(locations[index] ?? 1) * 100}%` : color,
  );
  const direction = angle === undefined ? 'to bottom right' : `${angle}deg`;
  const fill = { backgroundImage: `linear-gradient(${direction}, ${stops.join(', ')})` } as ViewStyle;
  return <View {...view} style={[fill, style]} />;
}

Gradient satisfies GradientComponent;
