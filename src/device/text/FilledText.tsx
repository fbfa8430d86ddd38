import { Text, type TextProps } from 'react-native';

/**
 * For messages and other sentences: each line is filled, and none is left with a single word. In browsers all texts
 * are laid out so, by a rule in `public/index.html`.
 */
export const FilledText = (text: TextProps) => <Text lineBreakStrategyIOS="push-out" {...text} />;
