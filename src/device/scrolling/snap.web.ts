import type { ViewStyle } from 'react-native';

import type { Snap } from './snap';

// react-native-web ignores `snapToInterval` and its like; the browser's own snapping works with wheel, finger and keys.
export const snap: Snap = {
  list: ({ stops, inset, vertical }) => ({
    style: {
      scrollSnapType: vertical ? 'y mandatory' : 'x mandatory',
      [vertical ? 'scrollPaddingTop' : 'scrollPaddingLeft']: stops ? 0 : inset,
    } as ViewStyle,
  }),
  item: (isCentred) =>
    ({ scrollSnapAlign: isCentred ? 'center' : 'start', scrollSnapStop: 'always' }) as ViewStyle,
};
