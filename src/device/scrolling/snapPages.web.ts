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
  // The upper edge of the next page is in view already: the browser would leave it there, beneath the bars.
  onFocus: ({ currentTarget, target }) => {
    const page = currentTarget as unknown as HTMLElement;
    const isByKey = (target as unknown as HTMLElement).matches(':focus-visible');
    if (isByKey && page.getBoundingClientRect().top > window.innerHeight / 2) page.scrollIntoView();
  },
};
