import type { TextStyle } from 'react-native';

/** The older typeface's words run together at small sizes. */
export const WIDER_WORDS = { wordSpacing: '0.07em' } as TextStyle;
