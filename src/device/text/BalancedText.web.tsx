import { Text, type TextProps, type TextStyle } from 'react-native';

import type { BalancedTextComponent } from './types';

/** For headings of a few lines: none is left with a single word. */
export const BalancedText = ({ style, numberOfLines = 0, ...text }: TextProps) => (
  <Text {...text} numberOfLines={numberOfLines} style={[balanced, numberOfLines > 1 && cut, style]} />
);

BalancedText satisfies BalancedTextComponent;

const balanced = { textWrap: 'balance' } as TextStyle;
// A centred line is laid out without its "…", which then stands a little out of the text's box.
const cut = { overflowX: 'visible' } as unknown as TextStyle;
