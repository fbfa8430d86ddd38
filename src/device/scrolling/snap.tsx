import type { ComponentType } from 'react';
import type { CellRendererProps, ScrollViewProps } from 'react-native';

export type Snap = {
  /** Properties of the list that snaps every `step` points. */
  list: (
    step: number,
    inset: number,
    vertical: boolean,
  ) => Pick<ScrollViewProps, 'snapToInterval' | 'decelerationRate' | 'disableIntervalMomentum' | 'style'>;
  /** Wraps each item where the item itself has to say that the list snaps to it. */
  Cell?: ComponentType<CellRendererProps<unknown>>;
};

export const snap: Snap = {
  list: (step) => ({ snapToInterval: step, decelerationRate: 'fast', disableIntervalMomentum: true }),
};
