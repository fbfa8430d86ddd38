import type { ViewStyle } from 'react-native';

import type { SnapPages } from './snapPages';

// The browser's own snapping. Unless `isStrict` is set, it leaves alone whoever is in the middle of a tall page.
export const snapPages: SnapPages = {
  column: (_, enabled, { isStrict, cover } = {}) => ({
    style: {
      scrollPaddingTop: cover,
      scrollSnapType: enabled ? `y ${isStrict ? 'mandatory' : 'proximity'}` : 'none',
    } as ViewStyle,
  }),
  page: { scrollSnapAlign: 'start' } as ViewStyle,
  // The browser doesn't scroll to a focused element that is in view already. But the next page's upper edge may be all
  // that is seen of it, behind the bars.
  onFocus: ({ currentTarget, target }) => {
    const page = currentTarget as unknown as HTMLElement;
    const isByKey = (target as unknown as HTMLElement).matches(':focus-visible');
    if (isByKey && page.getBoundingClientRect().top > window.innerHeight / 2) page.scrollIntoView();
  },
};
