import { Text, type TextProps, type TextStyle } from 'react-native';

import type { BalancedTextComponent } from './types';

/** For headings of a few lines: none is left with a single word. */
export const BalancedText = ({ style, ...text }: TextProps) => <Text {...text} style={[balanced, style]} />;

BalancedText satisfies BalancedTextComponent;

// A centred line is laid out without its "…", which then stands a little out of the text's box.
const balanced = { textWrap: 'balance', overflowX: 'visible' } as TextStyle;
