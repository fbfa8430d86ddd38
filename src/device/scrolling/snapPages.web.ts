import type { ViewStyle } from 'react-native';

import type { SnapPages } from '@/device/scrolling/snapPages';

// The browser's own snapping, and only near the start of a page: whoever reads through a tall one is left alone.
export const snapPages: SnapPages = {
  column: (_, enabled) => ({
    style: { scrollSnapType: enabled ? 'y proximity' : 'none' } as ViewStyle,
  }),
  page: { scrollSnapAlign: 'start' } as ViewStyle,
};
