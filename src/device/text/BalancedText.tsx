import { Text, type TextProps } from 'react-native';

import type { BalancedTextComponent } from './types';

/** For headings of a few lines: none is left with a single word. */
export const BalancedText = (text: TextProps) => (
  <Text lineBreakStrategyIOS="push-out" textBreakStrategy="balanced" {...text} />
);

BalancedText satisfies BalancedTextComponent;
