import type { ViewStyle } from 'react-native';

import type { SnapPages } from './snapPages';

// The browser's own snapping. Unless it is strict, whoever reads through a tall page is left alone.
export const snapPages: SnapPages = {
  column: (_, enabled, { isStrict, cover } = {}) => ({
    style: {
      scrollPaddingTop: cover,
      scrollSnapType: enabled ? `y ${isStrict ? 'mandatory' : 'proximity'}` : 'none',
    } as ViewStyle,
  }),
  page: { scrollSnapAlign: 'start' } as ViewStyle,
};
