import { View, type ViewStyle } from 'react-native';

import type { FadeMaskComponent, FadeMaskProps } from './types';

const css = (length: number | string) => (typeof length === 'number' ? `${length}px` : length);

/** Its content fades out towards its upper and lower edge, whatever lies behind it. */
export function FadeMask({ top = 0, bottom = 0, style, children }: FadeMaskProps) {
  // The first and the last colour only show where there is a length to fade over.
  const maskImage = `linear-gradient(transparent, black ${css(top)}, black calc(100% - ${css(bottom)}), transparent)`;
  return <View style={[{ maskImage, WebkitMaskImage: maskImage } as ViewStyle, style]}>{children}</View>;
}

FadeMask satisfies FadeMaskComponent;
