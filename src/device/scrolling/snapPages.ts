import type { ScrollViewProps, ViewProps, ViewStyle } from 'react-native';

export type SnapPages = {
  /** Properties of a column whose pages have different heights; it comes to rest at one of the offsets. */
  column: (
    offsets: number[],
    enabled: boolean,
    browser?: {
      /** The column never rests between two pages. On phones that is always so. */
      isStrict?: boolean;
      /** Height of what covers the column's upper edge. The offsets leave room for it already. */
      cover?: number;
    },
  ) => Pick<ScrollViewProps, 'snapToOffsets' | 'snapToEnd' | 'decelerationRate' | 'style'>;
  /** The style of a page, where the page itself has to say that the column snaps to it. */
  page?: ViewStyle;
  /** For a page: brings all of it into view when the member reaches it with the keyboard. */
  onFocus?: ViewProps['onFocus'];
};

export const snapPages: SnapPages = {
  column: (offsets, enabled) => ({
    snapToOffsets: enabled ? offsets : undefined,
    snapToEnd: false,
    decelerationRate: enabled ? 'fast' : 'normal',
  }),
};
