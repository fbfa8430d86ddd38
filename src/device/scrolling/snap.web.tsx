import { View, type ViewStyle } from 'react-native';

import type { Snap } from './snap';

// The toolkit's snapping does nothing here; the browser's own does, and feels right for wheel, finger and keys.
export const snap: Snap = {
  list: (_, inset, vertical) => ({
    style: {
      scrollSnapType: vertical ? 'y mandatory' : 'x mandatory',
      [vertical ? 'scrollPaddingTop' : 'scrollPaddingLeft']: inset,
    } as ViewStyle,
  }),
  Cell: ({ style, ...cell }) => (
    <View {...cell} style={[style, { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle]} />
  ),
};
