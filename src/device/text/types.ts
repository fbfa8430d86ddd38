import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

export type BalancedTextComponent = ComponentType<TextProps>;

export type FittingTextProps = TextProps & {
  numberOfLines: number;
  /** The least share of its size that the text may shrink to. */
  minimumFontScale: number;
};

export type FittingTextComponent = ComponentType<FittingTextProps>;
