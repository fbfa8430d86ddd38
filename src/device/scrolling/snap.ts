import type { ScrollViewProps, ViewStyle } from 'react-native';

type Rail = {
  step: number;
  /** The resting places, where they are no whole steps. */
  stops?: number[];
  inset: number;
  vertical: boolean;
};

export type Snap = {
  /** Properties of the list that comes to rest at its items. */
  list: (
    rail: Rail,
  ) => Pick<
    ScrollViewProps,
    'snapToInterval' | 'snapToOffsets' | 'decelerationRate' | 'disableIntervalMomentum' | 'style'
  >;
  /** The style of an item, where the item itself has to say that the list snaps to it. */
  item?: (isCentred: boolean) => ViewStyle;
};

export const snap: Snap = {
  list: ({ step, stops }) => ({
    ...(stops ? { snapToOffsets: stops } : { snapToInterval: step }),
    decelerationRate: 'fast',
    disableIntervalMomentum: true,
  }),
};
