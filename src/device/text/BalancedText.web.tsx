import { Text, type TextProps, type TextStyle } from 'react-native';

import type { BalancedTextComponent } from './types';

/** For headings of a few lines: none is left with a single word. */
export const BalancedText = (text: TextProps) => (
  <Text {...text} style={[balanced, (text.numberOfLines ?? 0) > 1 && cut, text.style]} />
);

BalancedText satisfies BalancedTextComponent;

const balanced = { textWrap: 'balance' } as TextStyle;
// The browser centres a cut line without its "…", which then stands a little outside the text's box.
const cut = { overflowX: 'visible' } as unknown as TextStyle;
