import { Text } from 'react-native';

import type { FittingTextComponent, FittingTextProps } from './types';

/** Shrinks until all of it fits its lines. */
export const FittingText = (text: FittingTextProps) => <Text adjustsFontSizeToFit {...text} />;

FittingText satisfies FittingTextComponent;
