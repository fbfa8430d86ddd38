import type { ComponentType } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

export type TextSweepProps = {
  text: string;
  /** The text's look, with its colour. */
  style?: StyleProp<TextStyle>;
  /** How far phones may enlarge the text, as a factor. */
  maxFontSizeMultiplier: number;
  /** The band's colours; the outer ones are transparent. */
  colors: readonly string[];
  locations: readonly number[];
  /** In degrees, as a gradient's. */
  angle: number;
  /** In widths of the text: how wide the band is, and where its left edge starts and ends. */
  bandWidth: number;
  from: number;
  to: number;
  delay: number;
  duration: number;
  /** Each new value sends the band across once. Undefined: there is no band. */
  playKey?: number;
};

export type TextSweepComponent = ComponentType<TextSweepProps>;
