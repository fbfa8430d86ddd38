import type { TextStyle } from 'react-native';

/** React Native has no style for the space between words. */
export const WIDER_WORDS: TextStyle = {};
