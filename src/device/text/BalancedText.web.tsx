import { Text, type TextProps, type TextStyle } from 'react-native';

import type { BalancedTextComponent } from './types';

/** For headings of a few lines: none is left with a single word. */
export const BalancedText = ({ style, ...text }: TextProps) => <Text {...text} style={[balanced, style]} />;

BalancedText satisfies BalancedTextComponent;

const balanced = { textWrap: 'balance' } as TextStyle;
