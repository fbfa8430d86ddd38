import type { ComponentType, PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** In points, or as a share of the whole. */
type Length = number | `${number}%`;

export type FadeMaskProps = PropsWithChildren<{
  /** Over how much the content fades out towards an edge. */
  top?: Length;
  bottom?: Length;
  style?: StyleProp<ViewStyle>;
}>;

export type FadeMaskComponent = ComponentType<FadeMaskProps>;
