import { useState } from 'react';
import { LinearGradient } from 'expo-linear-gradient';

import { gradientLine } from './line';
import type { GradientComponent, GradientProps } from './types';

const CORNERS = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

/** A box filled with a linear gradient. */
export function Gradient({ colors, locations, angle, onLayout, ...view }: GradientProps) {
  const [size, setSize] = useState({ width: 1, height: 1 });
  const { start, end } = angle === undefined ? CORNERS : gradientLine(angle, size.width, size.height);
  return (
    <LinearGradient
      {...view}
      colors={colors as [string, string, ...string[]]}
      locations={locations as [number, number, ...number[]] | undefined}
      start={start}
      end={end}
      onLayout={(event) => {
        // The size of the box changes the gradient only where its line is slanted.
        if (angle !== undefined && angle % 90 !== 0) setSize(event.nativeEvent.layout);
        onLayout?.(event);
      }}
    />
  );
}

Gradient satisfies GradientComponent;
