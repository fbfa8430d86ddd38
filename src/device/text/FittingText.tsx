import { Text } from 'react-native';

import type { FittingTextComponent, FittingTextProps } from './types';

/** Shrinks until all of it fits its lines, which are about equally long. */
export const FittingText = (text: FittingTextProps) => (
  <Text adjustsFontSizeToFit lineBreakStrategyIOS="push-out" textBreakStrategy="balanced" {...text} />
);

FittingText satisfies FittingTextComponent;
