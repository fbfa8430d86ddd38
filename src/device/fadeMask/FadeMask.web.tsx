import { View, type ViewStyle } from 'react-native';

import type { FadeMaskComponent, FadeMaskProps } from './types';

const css = (length: number | string) => (typeof length === 'number' ? `${length}px` : length);

/** Its content fades out towards the edges that are given, whatever lies behind it. One direction at a time. */
export function FadeMask({ top = 0, bottom = 0, left = 0, right = 0, style, children }: FadeMaskProps) {
  const sideways = !!left || !!right;
  const [direction, before, after] = sideways ? ['to right', left, right] : ['to bottom', top, bottom];
  const maskImage = `linear-gradient(${direction}, transparent, black ${css(before)}, black calc(100% - ${css(after)}), transparent)`;
  // The first and the last colour only show where there is a length to fade over.
  return <View style={[{ maskImage, WebkitMaskImage: maskImage } as ViewStyle, style]}>{children}</View>;
}

FadeMask satisfies FadeMaskComponent;
