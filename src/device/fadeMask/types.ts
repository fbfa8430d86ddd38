import type { ComponentType, PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type FadeMaskProps = PropsWithChildren<{
  /** Over how many points the content fades out towards an edge. */
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  style?: StyleProp<ViewStyle>;
}>;

export type FadeMaskComponent = ComponentType<FadeMaskProps>;
